export { BagDbTipsUi } from './DebrisTips.ts';
export { BagNorTips } from './ItemTips.ts';
export { BagGWayBRen, BagNorGetWayItem, BagNorGetWayTips, BagSupplyItem } from './SourceTips.ts';
