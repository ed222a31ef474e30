/** Operations of the dungeons' controller: how each kind stands, as the server tells it. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { campTowers, dailyDungeonType as kinds, DUNGEON_STATE_EVT, opens } from './DailyDungeonConst.ts';
import type { KindRow, KnownDungeon, PriceRow } from './DailyDungeonModel.ts';
import type { FairylandState } from './fairyland/FairylandConst.ts';

type Told = Answer<11004>;
/** A dungeon that was passed. */
export type Clear = Told['his_list'][number];
/** Attempts of the day: used, bought, and how many can be bought at most. */
export type Attempts = Pick<Told, 'enter_count' | 'buy_count' | 'total_buy_count'>;

/** A dungeon as the screens show it. */
export interface ListedDungeon {
  /** Those of the fairyland only know their id. */
  dungeon_baseVo: KnownDungeon | { dungeon_id: number };
  dungeon_id: number;
  buy_count: number;
  enter_count: number;
  type_config?: KindRow;
  /** What the next purchase costs. */
  cost_config?: PriceRow;
  is_active: number;
  is_pass: boolean;
  /** The reward for passing it: -1 not passed, -2 to be taken, 1 taken. */
  get_pass: number;
  /** What the next attempt costs; none where no more can be bought. */
  cost_money?: number;
  /** Its place, from 1 on. */
  index: number;
}

/** How a kind stands; the fairyland has more to tell. */
export interface DungeonState extends Omit<Told, 'dungeon_list'>, Partial<FairylandState> {
  maxPassDungeonId: number;
  /** Free attempts a day. */
  day_count: number;
  dungeon_data_list: ListedDungeon[];
}

const { runningMan, fairyland } = kinds;

export function send11004(type: number): void {
  g.DailyDungeonCtrl.snMsg(11004, { type });
}

/** How a kind stands has come: it replaces all that was known of it. */
export function recvState(answer: Told): void {
  const { DailyDungeonCtrl: dungeons } = g;
  const { dungeon_list, ...told } = answer;
  const { type: kind, his_list } = told;
  for (const one of his_list) dungeons.clears.set(one.dungeon_id, one);
  const state: DungeonState = {
    ...told, ...kind === fairyland ? dungeons.faState(gDgnTypeCfg(kind)?.privilege_count) : {},
    maxPassDungeonId: Math.max(0, ...his_list.map(one => one.dungeon_id)), day_count: gDgnTypeCfg(kind)?.count ?? 0, dungeon_data_list: [],
  };
  dungeons.states.set(kind, state);
  const rows = kind === fairyland ? dungeon_list : gDgnBaseTypeArr(kind);
  state.dungeon_data_list = getDungeonDataList(kind, rows);
  const isRewardRed = state.dungeon_data_list.some(one => one.get_pass === -2) || his_list.some(one => !one.is_stage_award);
  dungeons.reds.set(kind, { isRed: isRewardRed || canTry(state), isRewardRed });
  dungeons.sendEvent(DUNGEON_STATE_EVT, state);
  // That looks at the badges of the hub too.
  if (campTowers.includes(kind)) dungeons.sScHelpRed(dungeons.getScHelpRed());
  else g.EpncCtrl.chkEpncRed();
}

/** Something of a kind can be fought for now. */
function canTry(state: DungeonState): boolean {
  const { type: kind, his_list, dungeon_data_list } = state;
  const isReached = g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(opens(kind));
  return dungeon_data_list.length > 0 && attemptsLeft(state) > 0 && isReached
    && (!campTowers.includes(kind) || g.DailyDungeonCtrl.canClimb(kind, his_list.length));
}

/** For the badge: attempts that were bought only count in the tower of heaven. */
const attemptsLeft = ({ type, day_count, enter_count, buy_count }: DungeonState) => day_count - enter_count + (type === runningMan ? buy_count : 0);

/** Rows as the screens show them, by how their kind stands. */
export function getDungeonDataList(kind: number, rows: readonly (KnownDungeon | { dungeon_id: number })[]): ListedDungeon[] {
  const state = getDungeonData(kind);
  if (!state) return [];
  const { buy_count, enter_count } = state;
  const cost_config = gDgnCostCfg2(kind, buy_count + 1);
  const shared = {
    buy_count, enter_count, type_config: gDgnTypeCfg(kind), cost_config, is_active: g.DailyDungeonCtrl.isActive,
    cost_money: priceOfNext(state, cost_config),
  };
  return rows.map((row, place) => {
    const { dungeon_id } = row;
    return { ...shared, dungeon_baseVo: row, dungeon_id, is_pass: isPassDgn(dungeon_id), get_pass: iGPassAwa(dungeon_id), index: place + 1 };
  });
}

function priceOfNext(state: DungeonState, price: PriceRow | undefined): number | undefined {
  const { type, day_count, enter_count, buy_count } = state;
  const isCampTower = type >= kinds.singCamp_wei;
  if (attemptsLeft(state) > 0 && type !== runningMan) return isCampTower && price ? price.gold : 0;
  return price && (type !== runningMan && buy_count + day_count > enter_count ? 0 : price.gold);
}

// ---- what is known

export const getDungeonData = (kind: number): DungeonState | undefined => g.DailyDungeonCtrl.states.get(kind);
export const getdungeonHisMap = (dungeon: number): Clear | undefined => g.DailyDungeonCtrl.clears.get(dungeon);
const isPassDgn = (dungeon: number): boolean => g.DailyDungeonCtrl.clears.has(dungeon);

/** The reward for passing a dungeon: -1 not passed, -2 to be taken, 1 taken. */
export function iGPassAwa(dungeon: number): number {
  const clear = getdungeonHisMap(dungeon);
  return clear ? clear.is_pass_award || -2 : -1;
}

/** The attempts of a kind, once one of its dungeons is passed; until then all three are -1. */
export function getBuyCountTypeObj(kind: number): Attempts | undefined {
  const state = getDungeonData(kind);
  return state && !state.his_list.length ? { enter_count: -1, buy_count: -1, total_buy_count: -1 } : state;
}

export const gBaseCfg = (dungeon: number): KnownDungeon | undefined => g.DailyDungeonCtrl.m_curModel.getDungeonBaseConfigVo(dungeon);
export const gDgnBaseTypeArr = (kind: number): KnownDungeon[] => g.DailyDungeonCtrl.m_curModel.getDungeonBaseCofTypeArr(kind) ?? [];
export const gDgnTypeCfg = (kind: number): KindRow | undefined => g.DailyDungeonCtrl.m_curModel.getDungeonTypeConfig()[kind];
/** What the n-th purchase of a day costs. */
export const gDgnCostCfg2 = (kind: number, number: number): PriceRow | undefined => g.DailyDungeonCtrl.m_curModel.priceOf(kind, number);

/** The highest dungeon of a kind that was passed; 0 for none. */
export const gLastDgnId = (kind: number): number => getDungeonData(kind)?.maxPassDungeonId ?? 0;

/** The dungeon that is to be fought next; 0 after the last one. */
export function gCurDgnId(kind: number): number {
  const state = getDungeonData(kind);
  if (!state) return 0;
  return state.his_list.length ? gBaseCfg(state.maxPassDungeonId)?.next_id ?? 0 : gDgnBaseTypeArr(kind)[0]?.id ?? 0;
}

/** Who waits there. */
export const getCurUnitId = (kind: number): number => gBaseCfg(gCurDgnId(kind))?.unit_id ?? 0;

/** The dungeon that is to be fought next, or the last one. */
export function getChallengeId(kind: number): number {
  const { his_list, dungeon_data_list: list } = getDungeonData(kind) ?? { his_list: [], dungeon_data_list: [] };
  return list[Math.min(his_list.length, list.length - 1)]?.dungeon_id ?? 0;
}

/** The dungeon that is swept: the highest that was passed. */
export const getMopUp = gLastDgnId;

// ---- badges

/** Something can be done about a kind. */
export function gRedSta(kind: number): boolean {
  const needsLevel = kind === kinds.hero || kind === kinds.coin || kind === kinds.exp;
  return !!g.DailyDungeonCtrl.reds.get(kind)?.isRed && (!needsLevel || g.FunOpenCtrl.check(opens(kind), false));
}

/** A reward of it waits. */
export const gRedSta2 = (kind: number): boolean => !!g.DailyDungeonCtrl.reds.get(kind)?.isRewardRed;

