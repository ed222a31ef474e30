export { CbAuEqUi } from './CbAuEqUi.ts';
export { CbSilkCUi } from './CbSilkCUi.ts';
export { CbSysUi } from './CbSysUi.ts';
export { Embers } from './Embers.ts';
