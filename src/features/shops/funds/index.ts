export { FundsCtrl } from './FundsCtrl.ts';
