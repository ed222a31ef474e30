export { GuideCtrl } from './GuideCtrl.ts';
