export { BackpackCtrl } from './BackpackCtrl.ts';
