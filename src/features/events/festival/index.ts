export { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl.ts';
