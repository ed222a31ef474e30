export { MainCtrl } from './MainCtrl.ts';
