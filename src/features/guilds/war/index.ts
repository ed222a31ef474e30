export { GldWrCtrl } from './GldWrCtrl.ts';
