export { ElrMain } from './ElrMain.ts';
export { ElrMainRd } from './ElrMainRd.ts';
export { RelAdvItem, RelicsAdvUi } from './hub/RelicsAdvUi.ts';
export { ElrAttr, ElrFight, ElrFns, ElrReset } from './popups.ts';
export { ElrRank, ElrRankRd } from './rankScreens.ts';
export { ElrShop, ElrShopBuy, ElrShopItem } from './shopScreens.ts';
