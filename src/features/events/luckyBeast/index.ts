export { PropitiousActivityCtrl } from './PropitiousActivityCtrl.ts';
