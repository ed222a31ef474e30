export { BagGAwTips } from './AwardPopup.ts';
