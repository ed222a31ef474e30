export { MarketCtrl } from './market/MarketCtrl.ts';
export { ShopCtrl } from './ShopCtrl.ts';
