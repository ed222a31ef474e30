export { KfLolCtrl } from './KfLolCtrl.ts';
