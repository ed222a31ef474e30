export { SwingGiftCtrl } from './SwingGiftCtrl.ts';
