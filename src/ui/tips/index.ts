export { TipsCtrl } from './TipsCtrl.ts';
