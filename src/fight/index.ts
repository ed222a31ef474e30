export { FightCtrl } from './FightCtrl.ts';
