export { YsEctCtrl } from './YsEctCtrl.ts';
