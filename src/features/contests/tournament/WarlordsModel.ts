import { g } from '../../../core/g.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { Edition } from './editions.ts';
import { firstDay, nextStart } from './evenings.ts';
import type { BetMatch, Champions, Contestant, ContestState, Honours, OwnMatch, Side } from './records.ts';
import {
  contestStatus, tabType, TOURNAMENT_BET_BADGE_EVT, TOURNAMENT_BET_FIGHT_EVT, TOURNAMENT_BET_MATCH_EVT, TOURNAMENT_BET_PLACED_EVT,
  TOURNAMENT_HONOURS_EVT, TOURNAMENT_OWN_FIGHT_EVT, TOURNAMENT_OWN_MATCH_EVT, TOURNAMENT_STATE_EVT, TOURNAMENT_WORSHIPPED_EVT,
} from './WarlordsConst.ts';

/** What ranks from `low` to `up` bring: all of it, and the same without titles. */
export interface PrizeRow {
  id: number;
  low: number;
  up: number;
  show_award: string[];
  award: string[];
}

/** One of the lists in which players give their support: to a player, or to a zone. */
export type Support = Answer<14285> | Answer<14286> | Answer<14287>;

/** What a tournament has told; of each answer the last one. */
export class WarlordsModel extends ModelBase {
  /** The page that the window shows, or showed last. */
  select_tab_index: number = tabType.tabIndex_1;
  state?: ContestState;
  ownMatch?: OwnMatch;
  betMatch?: BetMatch;
  honours?: Honours;
  champions?: Champions;
  readonly supports: (Support | undefined)[] = [];

  constructor(readonly edition: Edition) {
    super();
  }

  /** Play has ended. */
  clear(): void {
    this.select_tab_index = tabType.tabIndex_1;
    this.state = this.ownMatch = this.betMatch = this.honours = this.champions = undefined;
    this.supports.length = 0;
  }

  get isRunning(): boolean {
    return this.state?.status === contestStatus.runs;
  }

  // ---- what the server tells

  setState(state: ContestState): void {
    this.state = state;
    if (state.status === contestStatus.over) this.ownMatch = undefined;
    this.upRedSta();
    this.sendEvent(TOURNAMENT_STATE_EVT);
  }

  /** Only a match that goes on brings new fights: whoever has just asked for it sees it as it stands. */
  setOwnMatch(match: OwnMatch): void {
    if (isNewFight(this.ownMatch, match)) this.sendEvent(TOURNAMENT_OWN_FIGHT_EVT, match.record_id);
    this.ownMatch = match;
    this.sendEvent(TOURNAMENT_OWN_MATCH_EVT, match.list.map(contestantOf));
  }

  setBetMatch(match: BetMatch): void {
    if (isNewFight(this.betMatch, match)) this.sendEvent(TOURNAMENT_BET_FIGHT_EVT, match.record_id);
    this.betMatch = match;
    this.upRedSta();
    this.sendEvent(TOURNAMENT_BET_MATCH_EVT, match.list.map(contestantOf));
  }

  /** Heroes of the match that takes bets have moved. */
  setSides(list: Side[]): void {
    if (this.betMatch) this.setBetMatch({ ...this.betMatch, list });
  }

  setBet({ id, guess_coin }: { id: int64; guess_coin: number }): void {
    if (!this.betMatch) return;
    Object.assign(this.betMatch, { guess_coin, guess_tar_id: id });
    this.upRedSta();
    this.sendEvent(TOURNAMENT_BET_PLACED_EVT);
  }

  setHonours(honours: Honours): void {
    this.honours = honours;
    this.sendEvent(TOURNAMENT_HONOURS_EVT);
  }

  setWorshipped(pos: number): void {
    if (!this.honours) return;
    for (const one of this.honours.top_list) {
      if (one.pos !== pos) continue;
      one.worship++;
      one.is_worship = 1;
    }
    this.sendEvent(TOURNAMENT_WORSHIPPED_EVT, pos);
  }

  setSupport(place: number, list: Support): void {
    this.supports[place] = list;
    this.upRedSta();
  }

  /** The player has given his support of a list to whom `isHe` knows. */
  setSupported(place: number, isHe: (one: Support['list'][number]) => boolean): void {
    const support = this.supports[place];
    if (!support) return;
    support.has_vote = 1;
    for (const one of support.list.filter(isHe)) {
      one.is_vote = 1;
      one.vote++;
    }
    this.upRedSta();
  }

  // ---- badges

  /** Whether the player can place a bet that he hasn't placed yet. */
  get guessRedStatus(): boolean {
    const { battle_status, battle_loop } = this.state ?? {};
    const match = this.betMatch;
    return this.isRunning && battle_status === 1 && battle_loop === 1 && !!match?.list.length && match.guess_coin > 0 && match.guess_tar_id.isEqualNum(0);
  }

  /** Whether there is anything to do: a bet, or support to give. */
  get redStatus(): boolean {
    const mayGive = this.state?.status === contestStatus.announced && this.supports.some(one => one?.has_vote === 0);
    return this.guessRedStatus || mayGive;
  }

  upRedSta(): void {
    const isCross = this.edition.kind === 'cross';
    if (isCross && g.RoleCtrl.getRoleLv() < g.FunOpenCtrl.getFunOpenLev(FunOpenType.CROSS_FIGHT)) return;
    g.CityCtrl.setAcivityBtnRed(this.edition.button, this.redStatus);
    if (isCross) g.CFightCtrl.updateRp(this.redStatus);
    this.sendEvent(TOURNAMENT_BET_BADGE_EVT, this.guessRedStatus);
  }

  // ---- tables

  /** What ranks bring, the best first. */
  gRAList(): PrizeRow[] {
    return Object.values(this.gConfData<Record<string, PrizeRow>>(this.edition.table, '2') ?? {}).sort(compareUp('id'));
  }

  gRACfg(rank: number): PrizeRow | undefined {
    return this.gRAList().find(({ low, up }) => low <= rank && rank <= up);
  }

  getConf<Value = string[]>(key: string): Value | undefined {
    return this.gConfData<Record<string, { val: Value } | undefined>>(this.edition.table, '1')?.[key]?.val;
  }

  /** When the next one begins, in seconds; 0 while one runs, -1 in a server's first days. */
  getOpenTime(): number {
    if (this.isRunning) return 0;
    return g.NetMgr.getTheServerDay() < firstDay ? -1 : nextStart(this.edition.kind, g.NetMgr.getTime(), g.NetMgr.getOpenServerTime());
  }
}

const isNewFight = (before: { record_id: int64 } | undefined, { record_id }: { record_id: int64 }) =>
  !!before && !record_id.isEqualNum(0) && !record_id.isEqual(before.record_id);

function contestantOf({ pos_list, hero_list, ...side }: Side): Contestant {
  const itemList = pos_list.map(({ id, pos }) => {
    const hero = hero_list.findLast(one => one.id === id);
    return { index: pos, heroId: id, baseId: hero?.base_id, hero_data: hero && g.HeroCtrl.get20001Data(hero, false) };
  });
  return { ...side, itemList };
}
