export { RechargeCtrl } from './RechargeCtrl.ts';
export { VipCtrl } from './VipCtrl.ts';
