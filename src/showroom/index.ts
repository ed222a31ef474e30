export { GateUi } from './GateUi.ts';
export { KitUi } from './KitUi.ts';
export { YardUi } from './YardUi.ts';
