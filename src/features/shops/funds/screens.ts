export { FundsAwardItem } from './FundsAwardItem.ts';
export { FundsAwardListItem, FundsAwardUi } from './FundsAwardUi.ts';
export { FundsMianUi } from './FundsMianUi.ts';
