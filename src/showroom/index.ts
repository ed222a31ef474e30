export { GateUi } from './GateUi.ts';
export { KitUi } from './KitUi.ts';
export { LetterRow, ListsUi } from './ListsUi.ts';
export { YardUi } from './YardUi.ts';
