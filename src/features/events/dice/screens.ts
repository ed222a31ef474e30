export { DAwardIt } from './DAwardIt.ts';
export { DBuyUi } from './DBuyUi.ts';
export { DiceTabUi } from './DiceTabUi.ts';
export { DLumpIt } from './DLumpIt.ts';
export { DRwardUi } from './DRwardUi.ts';
