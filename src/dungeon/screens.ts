export { DailyCopyGoodsItem, DailyCopyGoodsRewardItem } from './copies/DailyCopyGoodsItem.ts';
export { DailyCopyAwardItem, DailyCopyItem } from './copies/DailyCopyItem.ts';
export { DailyCopyUi } from './copies/DailyCopyUi.ts';
export { DailyCopySDAllTips, DailyCopySDTips } from './copies/sweepQuestions.ts';
