export { GMTxt, GmUi } from './GmUi.ts';
export { HgModelTest } from './HgModelTest.ts';
export { SystemExample } from './SystemExample.ts';
export { SystemPage1 } from './SystemPage1.ts';
export { LetterRow, SystemPage2 } from './SystemPage2.ts';
