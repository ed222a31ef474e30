export { GodVipSignUi } from './GodVipSignUi.ts';
export { RcgXFZG } from './RcgXFZG.ts';
export { RechargeHallUi } from './RechargeHallUi.ts';
export { XianYuanReturnUi } from './XianYuanReturnUi.ts';
