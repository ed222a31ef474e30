export { DesenoActivityUi, NewActivityMainUI } from './DesenoActivityUi.ts';
export { ChargerAwardUi, PjSetsAwardUi, TgysAwardUi } from './drawInfos.ts';
