export { TaxLyCtrl } from './TaxLyCtrl.ts';
