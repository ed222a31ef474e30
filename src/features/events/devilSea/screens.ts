export { DevilSeaHeroItemRndr, DevilSeaRankItem1Rndr } from './boss/DevilSeaFightUi.ts';
export { DSGiftListItem } from './offers/DevilSeaGiftUi.ts';
export { DevilSeaHallUi } from './DevilSeaHallUi.ts';
export { DevilSeaRankAwardItemRndr, DevilSeaRankInfoItemRndr, DevilSeaRankUi } from './boss/DevilSeaRankUi.ts';
export { DSSoulListItem } from './offers/DevilSeaSoulUi.ts';
export { DevilSeaTreasureExchangeUi } from './board/DevilSeaTreasureExchangeUi.ts';
export { DevilSeaTreasureRewardPreviewUI } from './board/DevilSeaTreasureRewardPreviewUI.ts';
export { DevilSeaTrialUi, DSTrialListItem } from './pass/DevilSeaTrialUi.ts';
