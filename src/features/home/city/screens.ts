export { HBUi } from './popups/HBUi.ts';
export { SFGiftUi } from './popups/SFGiftUi.ts';
