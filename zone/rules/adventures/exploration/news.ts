/** What clients are told of the eight trigrams. */
import { EActSt, EEtype, EGtype } from '../../../../src/features/adventures/exploration/ElrConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { dayOf } from '../../calendar.ts';
import { stages } from '../../battles/campaign.ts';
import { answer, type Message } from '../../../desk.ts';
import type { Gain } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { type Income, prizesOn, type Ware, wares } from './goods.ts';
import { leastLevel } from './ranking.ts';
import { type Cell, floors, type Run, trigramsAFloor } from './run.ts';
import { mostPoints, passTerm, termOf, toClock } from './turns.ts';

const done = { res: 1, msg: '' };

/**
 * Both figures are per minute and come from the campaign stage the player has reached. A stage
 * without a row in the table throws here.
 */
export const incomeOf = ({ stage }: Readonly<Role>): Income => ({ coin: stages[stage]!.pm_coin, heroExp: stages[stage]!.pm_hero_exp });

/**
 * The choice counts from 1 and the list from 0. Before a choice the index is -1, so the result is
 * undefined, which `floorOf` shows as 0.
 */
export const prizeOf = (role: Readonly<Role>, floor: number): Gain | undefined => prizesOn(role.exploration.run, floor, incomeOf(role))[role.exploration.run.prize - 1];

/** Nobody can tell the guard before the exit from the others before he has seen him. */
const shownCell = ({ kind, status }: Cell, place: number) =>
  ({ index: place + 1, event_type: kind === EEtype.eType5 && status < EGtype.gType2 ? EEtype.eType1 : kind, status });

/**
 * Reads the run as it is stored and doesn't pass the term, so `passTerm` has to come first for a
 * new term to show. Points left over once a term has ended are shown as 0 but stay stored.
 */
function countersOf(role: Readonly<Role>, zone: Zone) {
  const { run, points } = role.exploration;
  return {
    trigrams_num: run.trigrams, eyes_num: run.eyes, gualing_num: termOf(zone).status === EActSt.open ? points : 0, trigrams_money: role.trigram_money,
    had_trigrams_num: run.found,
  };
}

export function floorOf(role: Role, zone: Zone): Answer<20601> {
  // Has to come before `run` is read: at a new term it puts a fresh run in place of the old one.
  const { status, end } = passTerm(role, zone);
  const { run } = role.exploration;
  const next_layer = Math.min(floors, run.floor + 1);
  // `end` is 0 while closed and must stay 0, so it skips `toClock`, which would subtract the
  // testers' lead.
  return {
    ...done, ...countersOf(role, zone), end_time: end && toClock(end, zone), layer: run.floor, is_activity_open: status,
    is_set_mod: Number(run.difficulty >= 0), is_set_award: Number(run.prize > 0), diff: Math.max(0, run.difficulty), max_galing_num: mostPoints,
    reset_diff_cost: 0, next_layer, cur_box_award: prizeOf(role, run.floor)?.num ?? 0, next_box_award: prizeOf(role, next_layer)?.num ?? 0,
    layer_trigrams_num: trigramsAFloor, reset_layer_bid: 0, reset_layer_num: 0, event_list: run.cells.map(shownCell),
    // Only one is left once it is chosen: two may come in the same amount.
    award_type: prizesOn(run, run.floor, incomeOf(role)).map((prize, index) => ({ type: index + 1, ...prize }))
      .filter(({ type }) => !run.prize || type === run.prize),
    next_award_list: run.prize ? [] : prizesOn(run, next_layer, incomeOf(role)),
  };
}

const shopKinds = { daily: 1, term: 2 };

/**
 * A daily count from another day isn't erased, just read as 0. Counts for a term need no such
 * check, since `passTerm` empties `bought` when a new one begins.
 */
export function countOf(role: Readonly<Role>, { id, isDaily }: Ware, zone: Zone): number {
  const count = role.exploration.bought[id];
  return count && (!isDaily || count.day === dayOf(zone.now())) ? count.num : 0;
}

export function shopOf(role: Role, zone: Zone): Answer<20612> {
  // The shop goes by `closes`, not `end`: it stays open through the Monday after the term, when
  // the status is already `ended`.
  const { status, closes } = passTerm(role, zone);
  return {
    ...done, end_time: toClock(closes, zone), status: Number(status !== EActSt.closed),
    buy_list: wares.map(ware => ({
      shop_id: ware.id, cost_bid: ware.currency, cost_num: ware.price, gain_bid: ware.goods.base_id, gain_num: ware.goods.num, min_lev: leastLevel,
      buy_layer: ware.floor, limit_num: ware.limit, limit_type: ware.isDaily ? shopKinds.daily : shopKinds.term, had_num: countOf(role, ware, zone),
    })),
  };
}

export const counters = (role: Role, zone: Zone): Message => answer(20602, { ...done, ...countersOf(role, zone) });

/** The cells that are other than before. */
export function changedCells(before: Run, { cells }: Run): Message {
  // Cells are compared by identity, which works because the rules in run.ts copy what they change
  // and hand on the other cells as they are. One changed in place would be missed. Mapping comes
  // before filtering so that `index` still tells the place on the floor.
  const event_list = cells.map(shownCell).filter(({ index }) => cells[index - 1] !== before.cells[index - 1]);
  return answer(20606, { ...done, event_list });
}
