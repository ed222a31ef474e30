export { GmCtrl } from './GmCtrl.ts';
