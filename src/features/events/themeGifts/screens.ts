export { DailyUpStarUi } from './DailyUpStarUi.ts';
export { DiscountPackCell, LimitDtUi } from './LimitDtUi.ts';
export { ThemeGiftTabItem, ThemeGiftUi } from './ThemeGiftUi.ts';
