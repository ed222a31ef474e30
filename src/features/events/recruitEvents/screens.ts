export { LjxfActUi, SwingGiftAmassChargeDaysUi } from './LjxfActUi.ts';
export { SwingGiftEffectUi } from './SwingGiftEffectUi.ts';
export { SwingGiftHeroRecruitAwardInfoUi, SwingGiftHeroRecruitAwardUi } from './SwingGiftHeroRecruitAwardUi.ts';
export { SwingGiftHeroRecruitUi } from './SwingGiftHeroRecruitUi.ts';
export { SwingGiftMainUi } from './SwingGiftMainUi.ts';
