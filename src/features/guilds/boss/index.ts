export { GldBsCtrl } from './GldBsCtrl.ts';
