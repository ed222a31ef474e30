export { EntityMgr } from './EntityMgr.ts';
export { FightCtrl } from './FightCtrl.ts';
