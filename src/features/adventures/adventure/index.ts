export { AdvCtrl } from './AdvCtrl.ts';
