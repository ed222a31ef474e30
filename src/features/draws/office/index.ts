export { GnrlCtrl } from './GnrlCtrl.ts';
