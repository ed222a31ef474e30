export { BackDayRwdUi, BdRwdIRdr } from './BackDayRwdUi.ts';
export { BackRwdIRdr, BackRwdUi } from './BackRwdUi.ts';
