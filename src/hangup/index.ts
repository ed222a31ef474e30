export { HangupCtrl } from './HangupCtrl.ts';
export { HangupUi } from './HangupUi.ts';
