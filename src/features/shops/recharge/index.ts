export { RechargeCtrl } from './RechargeCtrl.ts';
export { VipCtrl } from './VipCtrl.ts';
export { WelfareCtrl } from './WelfareCtrl.ts';
