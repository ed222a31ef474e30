export { ChargerUi } from './draws/ChargerUi.ts';
export { GodAnimalLottoShootUpAwardInfoUi, GodAnimalLottoShootUpUi } from './draws/GodAnimalLottoShootUpUi.ts';
export { PjSetsUi, PjSetsWishUi } from './draws/PjSetsUi.ts';
export { TgysActUi, TgysActWishUi, TgysWishItem } from './draws/TgysActUi.ts';
export { WishCell } from './draws/WishCell.ts';
export { DesenoActivityUi, NewActivityMainUI } from './DesenoActivityUi.ts';
export { ChargerAwardUi, PjSetsAwardUi, TgysAwardUi } from './drawInfos.ts';
export { CycleExchangeShopMainUi, CycleExchangeShopUi } from './exchange/CycleExchangeShopMainUi.ts';
export { CycleExchangeShopBatchBuyUi, CycleExchangeUi, NewCycleExchangeShopUi } from './exchange/CycleExchangeUi.ts';
export { GiftBagSnapUpUi } from './gifts/GiftBagSnapUpUi.ts';
export {
  FireActivityUi, MaoXianActivityUi, QuickActivityUi, RankFireUi, RankMaoXianUi, RankQuickUi, RankTaxesViewUi, RankTravelUi, TaxesActivityUi, TravelActivityUi,
} from './gifts/RankPages.ts';
export { AmassChargeUi, ZzlcActUi } from './gifts/RechargePages.ts';
export { UplevelGiftUi } from './gifts/UplevelGiftUi.ts';
export { WeekendActivityUi } from './gifts/WeekendActivityUi.ts';
export { DsoSkin, SFResetUi, XsFsn } from './gifts/XsFsn.ts';
