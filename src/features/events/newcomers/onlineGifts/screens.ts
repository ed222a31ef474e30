export { CGItem, CGRndr, CGUi } from './CGUi.ts';
