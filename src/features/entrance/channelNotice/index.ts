export { ScsmCtrl } from './ScsmCtrl.ts';
