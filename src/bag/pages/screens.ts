export { BagSysUi } from './BagSysUi.ts';
