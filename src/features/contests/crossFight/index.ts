export { CFightCtrl } from './CFightCtrl.ts';
