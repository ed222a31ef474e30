export { BnqdUi } from './BnqdUi.ts';
