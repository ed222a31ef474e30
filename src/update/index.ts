export { UpdateCtrl } from './UpdateCtrl.ts';
