export { CFightItemRdr, CFightUi } from './CFightUi.ts';
