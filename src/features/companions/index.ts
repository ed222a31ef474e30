export { SpiritAnimalCtrl } from './spiritAnimals/SpiritAnimalCtrl.ts';
export { GACtrl } from './godAnimals/GACtrl.ts';
