export { MidAutumnActivityPage5, SwingGiftLimitTimeMarketUi, SwingGiftRisingStarUi } from './markets.ts';
export { JadeDrawLimitTimeGiftUi, MidAutumnActivityPage2, SwingGiftFashionGiftUi, SwingGiftLimitTimeGiftUi } from './PackPage.ts';
