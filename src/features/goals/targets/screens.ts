export { SevenTargetMainUi } from './SevenTargetMainUi.ts';
