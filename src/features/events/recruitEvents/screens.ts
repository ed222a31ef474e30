export { LjxfActUi, SwingGiftAmassChargeDaysUi } from './LjxfActUi.ts';
export { SwingGiftMainUi } from './SwingGiftMainUi.ts';
export { SwingGiftArrowUi } from './archery/SwingGiftArrowUi.ts';
export { SwingGiftEffectNewUi, SwingGiftEffectUi } from './heroDraws/SwingGiftEffectUi.ts';
export {
  SwingGiftHeroRecruitAwardInfoNewUi, SwingGiftHeroRecruitAwardInfoUi, SwingGiftHeroRecruitAwardNewUi, SwingGiftHeroRecruitAwardUi,
} from './heroDraws/SwingGiftHeroRecruitAwardUi.ts';
export { SwingGiftHeroRecruitNewUi, SwingGiftHeroRecruitUi } from './heroDraws/SwingGiftHeroRecruitUi.ts';
export { TjhyActUi, TjhyItem } from './numberDraw/TjhyActUi.ts';
export { SdgcActItem, SdgcActUi } from './treasureDig/SdgcActUi.ts';
export { SdgcActRewItem, SdgcActRewUi, SdgcActTipUi, SdgcSeItem, SdgcSeRdr, SdgcSeSureUi, SdgcSeUi, SdgzBuyUi } from './treasureDig/SdgcPopups.ts';
