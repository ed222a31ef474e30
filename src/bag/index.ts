export { BackpackCtrl } from './BackpackCtrl.ts';
export { BagDbTipsUi } from './DebrisTips.ts';
export { GetWayCtrl } from './GetWayCtrl.ts';
export { BagNorTips } from './ItemTips.ts';
