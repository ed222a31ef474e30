export { BagDbTipsUi } from './DebrisTips.ts';
export { BagNorTips } from './ItemTips.ts';
export { BagGWayBRen, BagNorGetWayItem, BagNorGetWayTips } from './SourceTips.ts';
