export { VdoCtrl } from './VdoCtrl.ts';
