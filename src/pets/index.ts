export { GACtrl } from './GACtrl.ts';
