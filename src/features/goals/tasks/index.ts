export { AcvCtrl } from './AcvCtrl.ts';
