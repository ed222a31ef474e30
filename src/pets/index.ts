export { SpiritAnimalCtrl } from './animals/SpiritAnimalCtrl.ts';
export { GACtrl } from './GACtrl.ts';
