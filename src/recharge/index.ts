export { RechargeCtrl } from './RechargeCtrl.ts';
export { SongliGifCtrl } from './SongliGifCtrl.ts';
export { VipCtrl } from './VipCtrl.ts';
export { WelfareCtrl } from './WelfareCtrl.ts';
