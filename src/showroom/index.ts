export { GateUi } from './GateUi.ts';
