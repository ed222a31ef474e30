export { FightBuffIcon } from './FightBuffIcon.ts';
