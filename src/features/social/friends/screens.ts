export { FrAddFriUi } from './FrAddFriUi.ts';
export { FrSystemUi } from './FrSystemUi.ts';
export { FrAddIRdr, FrAppListIRdr, FrEneListIRdr, FrListIRdr } from './rows.ts';
