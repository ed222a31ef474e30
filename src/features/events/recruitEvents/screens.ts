export { LjxfActUi, SwingGiftAmassChargeDaysUi } from './LjxfActUi.ts';
export { SwingGiftMainUi } from './SwingGiftMainUi.ts';
export { SwingGiftArrowUi } from './archery/SwingGiftArrowUi.ts';
export { SwingGiftEffectNewUi, SwingGiftEffectUi } from './heroDraws/SwingGiftEffectUi.ts';
export {
  SwingGiftHeroRecruitAwardInfoNewUi, SwingGiftHeroRecruitAwardInfoUi, SwingGiftHeroRecruitAwardNewUi, SwingGiftHeroRecruitAwardUi, XjRecruitAwardUi,
  SwingGiftRecruitProbabilityUi, XjRecruitInfoUi,
} from './heroDraws/SwingGiftHeroRecruitAwardUi.ts';
export { SwingGiftHeroRecruitNewUi, SwingGiftHeroRecruitUi } from './heroDraws/SwingGiftHeroRecruitUi.ts';
export { YbSBItem, YbShopBuy } from './pawnshop/YbShopBuy.ts';
export { YbShop, YbShopItem } from './pawnshop/YbShop.ts';
export { XjHeroSeUi, XjRecruitUi } from './heroDraws/XjRecruitUi.ts';
export { TjhyActUi, TjhyItem } from './numberDraw/TjhyActUi.ts';
export { SdgcActItem, SdgcActUi } from './treasureDig/SdgcActUi.ts';
export { SdgcActRewItem, SdgcActRewUi, SdgcActTipUi, SdgcSeItem, SdgcSeRdr, SdgcSeSureUi, SdgcSeUi, SdgzBuyUi } from './treasureDig/SdgcPopups.ts';
export { XrscActUi } from './XrscActUi.ts';
