export { MxActUi } from './MxActUi.ts';
