export { EmlGdsRndr, EmlInfoUi } from './EmlInfoUi.ts';
export { EmlLsRndr, EmlUi } from './EmlUi.ts';
