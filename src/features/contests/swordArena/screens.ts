export { SwdFight } from './SwdFight.ts';
export { SwdInfo, SwdInfoRoleUi } from './SwdInfo.ts';
export { SwdMain, SwdRoleUi } from './SwdMain.ts';
export { SwdRank, SwdRankRd } from './SwdRank.ts';
export { SwdVdo, SwdVdoRd } from './SwdVdo.ts';
