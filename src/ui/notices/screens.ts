export { SpecialGiftBuyUi } from './SpecialGiftBuyUi.ts';
