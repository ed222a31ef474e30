export { SeTgtCtrl } from './SeTgtCtrl.ts';
