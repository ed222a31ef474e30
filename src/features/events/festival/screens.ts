export { MidAutumnActivityMainUi } from './MidAutumnActivityMainUi.ts';
