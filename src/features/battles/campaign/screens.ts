export { HangupUi } from './HangupUi.ts';
