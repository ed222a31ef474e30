export { HyBossProgressUi } from './HyBossProgressUi.ts';
export { HyBossShopBatchBuyUi, HyBossShopItemUi, HyBossShopMainUi, HyBossShopUi } from './HyBossShopUi.ts';
export { HyBossUi } from './HyBossUi.ts';
