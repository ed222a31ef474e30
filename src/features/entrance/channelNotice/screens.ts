export { ScsmDescItemRenderer, ScsmUi } from './ScsmUi.ts';
