export { HangupHaoLiItem } from './HangupHaoLiUI.ts';
export { HangupLoginItem } from './HangupLogin.ts';
export { HangUpMain } from './HangUpMain.ts';
