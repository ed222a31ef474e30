export { DevilSeaCtrl } from './DevilSeaCtrl.ts';
