export { BagSysUi } from './BagSysUi.ts';
export { BagYsBkRd, BagYsBkUi } from './JadeBook.ts';
export { BagLIRen2, BagSbRen } from './rows.ts';
