export { MzCtrl } from './MzCtrl.ts';
