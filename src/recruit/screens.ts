export { RecruitDesUi } from './hub/RecruitDesUi.ts';
export { RecruitGoldTips } from './hub/RecruitGoldTips.ts';
export { RecruitMainUi } from './hub/RecruitMainUi.ts';
export { RecruitPointItem, RecruitPointUi } from './hub/RecruitPointUi.ts';
export { RecruitEffectUi } from './result/RecruitEffectUi.ts';
export { TmqcEffectUi } from './result/TmqcEffectUi.ts';
