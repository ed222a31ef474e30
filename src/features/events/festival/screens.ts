export { MidAutumnActivityAwardPreviewUi } from './MidAutumnActivityAwardPreviewUi.ts';
export { MidAutumnActivityMainUi } from './MidAutumnActivityMainUi.ts';
export { MidAutumnActivityPage1, MidAutumnActivityPageItem1 } from './MidAutumnActivityPage1.ts';
export { MidAutumnActivityPage4, MidAutumnActivityPageItem4 } from './MidAutumnActivityPage4.ts';
export { MidAutumnActivityPage6 } from './MidAutumnActivityPage6.ts';
export { MidAutumnActivityPage7, SignInLantern } from './MidAutumnActivityPage7.ts';
export { MidAutumnActivityPage3 } from './treasures/MidAutumnActivityPage3.ts';
export { MidAutumnActivityShopBatchBuyUi, MidAutumnActivityShopMainUi, MidAutumnActivityShopUi } from './treasures/MidAutumnActivityShopUi.ts';
export { MidAutumnKitRecruitAwardInfoUi, MidAutumnKitRecruitAwardUi } from './treasures/treasurePopups.ts';
