export { RankListPop, RankListPop2 } from './RankListPop.ts';
export { RankListUi } from './RankListUi.ts';
export { RankRechargeListItem, RankRechargeListUi } from './RankRechargeListUi.ts';
export { RankRechargeRewardUi } from './RankRechargeRewardUi.ts';
export { RankRewardItem, RankRewardUi } from './RankRewardUi.ts';
export { RankRwItem, RankRwUi } from './RankRwUi.ts';
export { RankStand } from './RankStand.ts';
export { RankUi, RankUiItem } from './RankUi.ts';
export { RankListItem, RankRechargeListItem2 } from './rows.ts';
