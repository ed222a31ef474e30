export { GuideCtrl } from './GuideCtrl.ts';
export { GuideUi } from './GuideUi.ts';
