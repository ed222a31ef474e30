export { DevilSeaHeroItemRndr, DevilSeaRankItem1Rndr } from './DevilSeaFightUi.ts';
export { DSGiftListItem } from './DevilSeaGiftUi.ts';
export { DevilSeaHallUi } from './DevilSeaHallUi.ts';
export { DevilSeaRankAwardItemRndr, DevilSeaRankInfoItemRndr, DevilSeaRankUi } from './DevilSeaRankUi.ts';
export { DSSoulListItem } from './DevilSeaSoulUi.ts';
export { DevilSeaTreasureExchangeUi } from './DevilSeaTreasureExchangeUi.ts';
export { DevilSeaTreasureRewardPreviewUI } from './DevilSeaTreasureRewardPreviewUI.ts';
export { DevilSeaTrialUi, DSTrialListItem } from './DevilSeaTrialUi.ts';
