/** Operations of the dungeons' controller: battles begin, and find their way back. */
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { dailyDungeonType as kinds, towers } from './DailyDungeonConst.ts';

/** The dungeon that the next line-up is set for. */
export function sRMFightData(dungeon: number): void {
  g.DailyDungeonCtrl.chosen = dungeon;
}

/** The line-up is set. */
export function inRManFight(): void {
  g.DailyDungeonCtrl.send11001(g.DailyDungeonCtrl.chosen);
}

export function send11001(dungeon_id: number): void {
  if (!g.FightCtrl.gCanFight()) return;
  markFight(dungeon_id);
  g.DailyDungeonCtrl.snMsg(11001, { dungeon_id });
}

/** From here on a battle counts as one of this dungeon: its end leads back to where that was chosen. */
export function markFight(dungeon: number): void {
  const { DailyDungeonCtrl } = g;
  DailyDungeonCtrl.fightId = dungeon;
  const kind = DailyDungeonCtrl.gBaseCfg(dungeon)?.type;
  if (!kind) return;
  if (towers.includes(kind)) {
    DailyDungeonCtrl.rMFightSta = true;
  } else if (kind !== kinds.fairyland) {
    DailyDungeonCtrl.dunFightSta = true;
  }
  DailyDungeonCtrl.fightFungeonType = kind;
}

export function recvFight(answer: Answer<11001>): void {
  const { DailyDungeonCtrl, MainCtrl, ViewMgr } = g;
  if (!g.DailyDungeonCtrl.isGranted(answer)) return clearDungeonFightId();
  // The next battle follows from the last one's result.
  if (ViewMgr.viewIsVisible(ViewConst.fightSuccessUi) || ViewMgr.viewIsVisible(ViewConst.fightFailUi)) return;
  markFight(DailyDungeonCtrl.fightId);
  MainCtrl.selectMainFunc(funcGroup.fight);
  DailyDungeonCtrl.fightId = 0;
}

/** No battle comes: nothing leads to one. */
export function clearDungeonFightId(): void {
  Object.assign(g.DailyDungeonCtrl, { fightId: 0, fightFungeonType: 0, dunFightSta: false, rMFightSta: false });
}

/** A refusal that belongs to no answer. */
export function recvRefusal(answer: Answer<11099>): void {
  if (!g.DailyDungeonCtrl.isGranted(answer)) clearDungeonFightId();
}
