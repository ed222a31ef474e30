export { LjxfActUi, SwingGiftAmassChargeDaysUi } from './LjxfActUi.ts';
export { SwingGiftEffectUi } from './SwingGiftEffectUi.ts';
export { SwingGiftHeroRecruitAwardInfoUi, SwingGiftHeroRecruitAwardUi } from './SwingGiftHeroRecruitAwardUi.ts';
export { SwingGiftHeroRecruitUi } from './SwingGiftHeroRecruitUi.ts';
export { SwingGiftMainUi } from './SwingGiftMainUi.ts';
export { SwingGiftArrowUi } from './archery/SwingGiftArrowUi.ts';
export { TjhyActUi, TjhyItem } from './numberDraw/TjhyActUi.ts';
export { SdgcActItem, SdgcActUi } from './treasureDig/SdgcActUi.ts';
export { SdgcActRewItem, SdgcActRewUi, SdgcActTipUi, SdgcSeItem, SdgcSeRdr, SdgcSeSureUi, SdgcSeUi, SdgzBuyUi } from './treasureDig/SdgcPopups.ts';
