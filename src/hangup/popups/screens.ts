export { ChapterEffUi } from './ChapterEffUi.ts';
export { HangupRecommend } from './HangupRecommend.ts';
export { HgBossAwardUi, HgBossItemRender } from './HgBossAwardUi.ts';
export { HgChapterItem, HgChapterUi } from './HgChapterUi.ts';
export { HgQuickUi } from './HgQuickUi.ts';
export { HgRevenueInfoItem, HgRevenueInfoUi } from './HgRevenueInfoUi.ts';
export { HgRevenueJiaChengInfoUi } from './HgRevenueJiaChengInfoUi.ts';
export { HgRevenueItem, HgRevenueUi } from './HgRevenueUi.ts';
export { RewardCell } from './RewardCell.ts';
