export { ActBsCtrl } from './ActBsCtrl.ts';
