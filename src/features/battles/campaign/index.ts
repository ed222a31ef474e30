export { HangupCtrl } from './HangupCtrl.ts';
