export { BackpackCtrl } from './BackpackCtrl.ts';
export { GetWayCtrl } from './GetWayCtrl.ts';
