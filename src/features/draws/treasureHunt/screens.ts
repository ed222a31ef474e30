export { XunBUi } from './XunBUi.ts';
export { XunbProUi } from './XunbProUi.ts';
