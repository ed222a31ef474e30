export { DiceCtrl } from './DiceCtrl.ts';
