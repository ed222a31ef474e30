export { GiftSlot } from './GiftSlot.ts';
export { LuckyBeast } from './LuckyBeast.ts';
export { PropitiousActivityLevelAwardItem, PropitiousActivityLevelAwardUi } from './PropitiousActivityLevelAwardUi.ts';
export { PropitiousActivityLuckyBagUi } from './PropitiousActivityLuckyBagUi.ts';
export { PropitiousActivityMainUi } from './PropitiousActivityMainUi.ts';
export { PropitiousActivityPage1 } from './PropitiousActivityPage1.ts';
export { PropitiousActivityShopBatchBuyUi, PropitiousActivityShopMainUi, PropitiousActivityShopUi } from './PropitiousActivityShopUi.ts';
export { PropitiousActivityRankAwardUi, TaxesActivityRankAwardItemRender } from './PropitiousActivityRankAwardUi.ts';
