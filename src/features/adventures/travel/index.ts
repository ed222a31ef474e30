export { TravelCtrl } from './TravelCtrl.ts';
