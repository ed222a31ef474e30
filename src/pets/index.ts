export { GACtrl } from './GACtrl.ts';
export { SpiritAnimalCtrl } from './SpiritAnimalCtrl.ts';
