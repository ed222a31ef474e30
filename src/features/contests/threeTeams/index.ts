export { DzrCtrl } from './DzrCtrl.ts';
