export { DgnCtrl } from './DgnCtrl.ts';
