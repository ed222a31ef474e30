export { XunBCtrl } from './XunBCtrl.ts';
