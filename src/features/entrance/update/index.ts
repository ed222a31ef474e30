export { UpdateCtrl } from './UpdateCtrl.ts';
export { UpdateUi } from './UpdateUi.ts';
