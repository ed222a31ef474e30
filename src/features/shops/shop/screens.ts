export { ShopKfUi } from './contests/ShopKfUi.ts';
export { ShopBatchBuyUi } from './goods/ShopBatchBuyUi.ts';
export { MarketUi } from './market/MarketUi.ts';
export { ShopFront } from './pages/ShopFront.ts';
export { ShopTabUi } from './pages/ShopTabUi.ts';
export { ShopExchangeTypeUi } from './ShopExchangeTypeUi.ts';
