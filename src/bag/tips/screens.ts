export { BagDbTipsUi } from './DebrisTips.ts';
export { BagNorTips } from './ItemTips.ts';
export { BagNorGetWayItem, BagNorGetWayTips } from './SourceTips.ts';
