export { DzrHItem } from './hall/DzrHItem.ts';
export { DzrRank, DzrRankRd } from './hall/DzrRank.ts';
export { DzrSysUi } from './hall/DzrSysUi.ts';
export { DzrFrUi } from './matches/DzrFrUi.ts';
export { DzrRItem, DzrRUi } from './matches/DzrRUi.ts';
export { DzrTzItem, DzrTzUi } from './matches/DzrTzUi.ts';
export { DzrCbItem, DzrCbUi } from './records/DzrCbUi.ts';
export { DzrVdItem, DzrVdUi } from './records/DzrVdUi.ts';
export { DzrFsItem, DzrFsUi } from './teams/DzrFsUi.ts';
