export { DbGiftUi } from './DbGiftUi.ts';
export { FirstChargeDay, NewFirstChargeUi } from './NewFirstChargeUi.ts';
export { OneGifUi } from './OneGifUi.ts';
export { RechargeFirstUi } from './RechargeFirstUi.ts';
export { RfmGifUi } from './RfmGifUi.ts';
export { SongliGifUi } from './SongliGifUi.ts';
export { SuperVipPopUi } from './SuperVipPopUi.ts';
