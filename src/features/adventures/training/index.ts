export { EpncCtrl } from './EpncCtrl.ts';
