export { ElrCtrl } from './ElrCtrl.ts';
export { RelicsAdvCtrl } from './hub/RelicsAdvCtrl.ts';
