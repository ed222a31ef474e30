/** Operations of the dungeons' controller: sweeps, attempts that are bought, and rewards that wait. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { buyType, dailyDungeonType, dailyDungeonTypeArr, getFunId, TOWER_REWARD_TAKEN_EVT } from './DailyDungeonConst.ts';
import type { BoxRow } from './DailyDungeonModel.ts';
import { gDgnTypeCfg, getBuyCountTypeObj, getDungeonData, getdungeonHisMap, send11004 } from './states.ts';

// ---- how many are left

const isOpen = (kind: number) => g.FunOpenCtrl.check(getFunId(kind), false);

/** Free sweeps of a daily dungeon that are left today; `isPassed`: only where something can be swept. */
export function getMianFeiNum(kind: number, isPassed = false): number {
  const state = getDungeonData(kind);
  if (!isOpen(kind) || isPassed && !state?.his_list.length) return 0;
  return Math.max(0, (gDgnTypeCfg(kind)?.count ?? 0) - (state?.enter_count ?? 0));
}

export const getAllMianFeiNum = (isPassed = false): number => dailyDungeonTypeArr.reduce((sum, kind) => sum + getMianFeiNum(kind, isPassed), 0);

/** How many more can be bought of one kind, and of all daily ones. */
export function purchasesLeft(kind: number): number {
  const { total_buy_count, buy_count } = getBuyCountTypeObj(kind) ?? { total_buy_count: 0, buy_count: 0 };
  return total_buy_count - buy_count;
}
export const getAllTotalBuyCount = (): number => Math.max(0, dailyDungeonTypeArr.filter(isOpen).reduce((sum, kind) => sum + purchasesLeft(kind), 0));

// ---- sweeps

/** Sweeps all daily dungeons: 0 with the free attempts, 1 with all that can still be bought. */
export function send11002(type: number): void {
  if (g.FightCtrl.gCanFight()) g.DailyDungeonCtrl.snMsg(11002, { type });
}

export function send11005(dungeon_id: number): void {
  g.DailyDungeonCtrl.snMsg(11005, { dungeon_id });
}

// ---- purchases

/** Buys an attempt; `type` (a `buyType`) says what follows. */
export function send11007(dungeon_id: number, dungeon_type: number, type: number): void {
  g.DailyDungeonCtrl.snMsg(11007, { dungeon_type, dungeon_id, type });
}

export function recvPurchase(answer: Answer<11007>): void {
  if (!g.DailyDungeonCtrl.isGranted(answer)) return;
  const { type, dungeon_id, dungeon_type } = answer;
  if (type === buyType.tiaozhan) return g.DailyDungeonCtrl.send11001(dungeon_id);
  if (type === buyType.saodang) return send11005(dungeon_id);
  if (type !== buyType.nothing) return;
  g.GlobalCtrl.showErrorMsg('购买成功');
  send11004(dungeon_type);
  if (dungeon_type === dailyDungeonType.fairyland) g.DailyDungeonCtrl.lineUpFor(dungeon_id);
}

// ---- rewards

/** Takes the reward for passing a tower's floor. */
export function send11006(dungeon_id: number): void {
  g.DailyDungeonCtrl.snMsg(11006, { dungeon_id });
}

export function recvFloorReward(answer: Answer<11006>): void {
  if (!g.DailyDungeonCtrl.isGranted(answer)) return;
  const { dungeon_id } = answer;
  const clear = getdungeonHisMap(dungeon_id);
  if (clear) clear.is_pass_award = 1;
  askFor(dungeon_id);
  g.DailyDungeonCtrl.sendEvent(TOWER_REWARD_TAKEN_EVT, dungeon_id);
}

/** Opens the box of a daily dungeon. */
export function send11009(dungeon_id: number): void {
  g.DailyDungeonCtrl.snMsg(11009, { dungeon_id });
}

export function recvBox(answer: Answer<11009>): void {
  if (g.DailyDungeonCtrl.isGranted(answer)) askFor(answer.dungeon_id);
}

/** How the kind of a dungeon stands now. */
function askFor(dungeon: number) {
  const row = g.DailyDungeonCtrl.gBaseCfg(dungeon);
  if (row) send11004(row.type);
}

/** The boxes that show: the first group in which one is left, or the last one. */
export function getFourCostAwardCfgCrtArr(kind: number): BoxRow[] {
  const groups = g.DailyDungeonCtrl.m_curModel.getDungeonCostAwardConfigVoTypeDic(kind);
  return groups.find(boxes => boxes.some(({ id }) => !getdungeonHisMap(id)?.is_stage_award)) ?? groups.at(-1) ?? [];
}
