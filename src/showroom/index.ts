export { GateUi } from './GateUi.ts';
export { YardUi } from './YardUi.ts';
