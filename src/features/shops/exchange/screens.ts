export { TaxLyUi } from './TaxLyUi.ts';
