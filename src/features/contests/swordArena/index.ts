export { SwdCtrl } from './SwdCtrl.ts';
