/** Operations of the dungeons' controller: floors of the towers are chosen and fought for, their rewards, and records of who passed them. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { int64 } from '../../../../net/int64.ts';
import { shareToken } from '../../../social/chat/tokens.ts';
import type { KnownDungeon } from '../DailyDungeonModel.ts';
import { markFight } from '../fights.ts';
import { gBaseCfg, gCurDgnId, gDgnBaseTypeArr, getDungeonData, iGPassAwa, type ListedDungeon } from '../states.ts';
import { type ClearRecord, TOWER_CLEAR_RECORD_EVT, TOWER_FLOOR_CHOSEN_EVT } from './TowerConst.ts';

/** A constant: so many new floors can be passed in a faction's tower each day. */
const dailyFloors = 2;
/** The text for who has done so. */
const enoughToday = 8804;

// ---- fights

/** A floor was tapped: what waits there shows, if the player is let in. */
export function clickFight({ dungeon_id: id, is_pass }: ListedDungeon): void {
  const { DailyDungeonCtrl, GlobalCtrl } = g;
  const row = gBaseCfg(id);
  if (!row) return;
  const next = gCurDgnId(row.type);
  if (next && id > next) return GlobalCtrl.showErrorMsg('通关上一关卡解锁');
  const isTired = (getDungeonData(row.type)?.today_pass ?? 0) >= GlobalCtrl.gConstVByK(dailyFloors);
  if (DailyDungeonCtrl.RmType && id === next && isTired) return GlobalCtrl.showErrorMsg(DailyDungeonCtrl.gLang(enoughToday));
  DailyDungeonCtrl.campFloor = id;
  DailyDungeonCtrl.showViewThen(ViewConst.runningManChallengeUi, () => DailyDungeonCtrl.sendEvent(TOWER_FLOOR_CHOSEN_EVT, id, is_pass));
}

/** Another player's hero, and his place in the line-up. */
interface Helper {
  role_id: int64;
  pos: number;
}

/** The line-up is set. */
export function intoScFight(helper?: Helper): void {
  send11020(g.DailyDungeonCtrl.campFloor, helper);
}

function send11020(id: number, helper?: Helper): void {
  if (!g.FightCtrl.gCanFight()) return;
  markFight(id);
  g.DailyDungeonCtrl.snMsg(11020, { id, assist_role_id: helper?.role_id ?? new int64(0, 0), assist_pos: helper?.pos ?? 0 });
}

// ---- rewards for floors

/** The floors of a kind that reward who passes them, and whether the player has taken that. */
export const gDgnPassAwaCfg = (kind: number): (KnownDungeon & { get_pass: number })[] =>
  gDgnBaseTypeArr(kind).filter(({ pass_award }) => pass_award).map(row => ({ ...row, get_pass: iGPassAwa(row.id) }));

/** The next of them from a floor on; beyond the last one the first. */
export function getDgnPassRewardCfgByTypeAndId(kind: number, dungeon: number): KnownDungeon | undefined {
  const rows = gDgnPassAwaCfg(kind);
  return rows.find(({ id }) => id >= dungeon) ?? rows[0];
}

/** How many floors are still to pass for it; 0 beyond the last one. */
export function gDgnPassNext(kind: number, dungeon: number): number {
  const next = gDgnPassAwaCfg(kind).find(({ id }) => id >= dungeon);
  return next ? next.id - dungeon + 1 : 0;
}

// ---- records

/** Asks who was the weakest to pass a floor. */
export function send11015(dungeon_id: number): void {
  g.DailyDungeonCtrl.snMsg(11015, { dungeon_id });
}

/** The same without his heroes. */
export function sd11022(dungeon_id: number): void {
  g.DailyDungeonCtrl.snMsg(11022, { dungeon_id });
}

export function rv11015(record: ClearRecord): void {
  g.DailyDungeonCtrl.sendEvent(TOWER_CLEAR_RECORD_EVT, record);
}

/** By tower. */
const shares = ['share_running', 'share_singcamp_wei', 'share_singcamp_shu', 'share_singcamp_wu', 'share_singcamp_qun'] as const;

/** Shows the player's own victory on a floor to others, in a channel of the chat. */
export function shareVideo({ dungeon_id, self_record_id }: ClearRecord, channel: number): void {
  const floor = gBaseCfg(dungeon_id);
  const role = g.RoleCtrl.getRoleInfo();
  if (floor && role) g.ChatCtrl.Send10400(channel, shareToken(shares[g.DailyDungeonCtrl.RmType]!, role.name, floor.pass ?? 0, self_record_id.dataStr));
}
