/** 诸天论道, the sword arena between all zones: when it runs, who stands where, and what that brings. */
import table from '../../../../resource/config/game/kf_arena_data.json' with { type: 'json' };
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { Phase } from '../../../../src/core/utils/phases.ts';
import { int64 } from '../../../../src/net/int64.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { unopened, zones } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { endOfDay, weekOf, weekStart } from '../../calendar.ts';
import { isOpenTo } from '../../functions.ts';
import { gainOf } from '../../items.ts';
import { sendEarned } from '../../letters.ts';

/** What it keeps of a player. */
export interface SwordArenaState {
  /** The week in which he was last here, 0 before the first one; his duels in it, and whom he likes in it. */
  week: number;
  duels: number;
  liked: number[];
  /** The best rank that he ever had; 0 before the first one. */
  best: number;
  /** Challenges of today that are used up, and those that he has bought. */
  used: number;
  bought: number;
  /** Whom he may challenge. */
  offer: number[];
  isUnread: boolean;
  /** When somebody will attack him, in seconds. */
  next_attack: number;
}

/** A week of it. Everybody stands there by his number. */
export interface Standings {
  week: number;
  /** The best first. */
  ranks: number[];
  isPaid: boolean;
}

/** Of the zones' people from this level on every second one stands there: some 150. */
const leastLevel = 40;
/** It ends on Sunday at this hour. */
const lastHour = 22;
/** Each day of it is a phase of its own. */
export const phases: readonly Phase[] = [{ from: 0, to: 24, days: [1, 2, 3, 4, 5, 6] }, { from: 0, to: lastHour, days: [7] }];

/** In seconds: of the week that runs, or else the next one. */
export function termOf(zone: Zone): { start: number; end: number } {
  const start = weekStart(zone.now());
  const endOf = (monday: number) => endOfDay(monday, 6) + lastHour * 3600;
  return zone.seconds < endOf(start) ? { start, end: endOf(start) } : { start: endOfDay(start, 7), end: endOf(endOfDay(start, 7)) };
}

export const mayFight = (role: Readonly<Role>, zone: Zone): boolean => isOpenTo(role, FunOpenType.SWD, zone);
export const isOn = (zone: Zone): boolean => termOf(zone).start <= zone.seconds;

/** None if his role is lost. */
export const fighterOf = (number: number, zone: Zone): Readonly<Role> | undefined => zone.store.look(new int64(0, number));

/** The strongest first. */
function peopleThere({ store }: Zone): number[] {
  const people = zones.flatMap((_, index) => index + 1 === unopened ? [] : store.inhabitants(index + 1).filter(one => isPerson(one) && one.lev >= leastLevel));
  return people.toSorted((one, other) => other.fc - one.fc).filter((_, place) => place % 2 === 0).map(({ rid }) => rid.dataNum);
}

/** Who stands where in the week of now. Whoever asks first after it has ended sends out its prizes, and a new one begins with the people alone. */
export function standings(zone: Zone): Standings {
  const { world } = zone.store;
  const week = weekOf(zone.now());
  if (!world.sword_arena.isPaid && (world.sword_arena.week !== week || !isOn(zone))) {
    payAll(world.sword_arena, zone);
    world.sword_arena.isPaid = true;
    zone.store.touch(world);
  }
  if (world.sword_arena.week !== week) {
    world.sword_arena = { week, ranks: peopleThere(zone), isPaid: false };
    zone.store.touch(world);
  }
  return world.sword_arena;
}

function payAll({ week, ranks }: Standings, zone: Zone) {
  for (const [index, number] of ranks.entries()) {
    const own = fighterOf(number, zone)?.sword_arena;
    if (own?.week !== week || !own.duels) continue;
    const rank = index + 1;
    const gains = Object.values(table.rank).find(({ low, up }) => low <= rank && rank <= up)?.award.map(gainOf) ?? [];
    sendEarned(zone.store.find(new int64(0, number))!, { title: '诸天论道排名奖励', text: `本期诸天论道已经落幕，道友位列第${rank}名，特奉上奖励。下周一再会诸天英杰！`, gains }, zone);
  }
}

/** From 1; 0 for who isn't there. */
export const rankOf = ({ rid }: Pick<Role, 'rid'>, zone: Zone): number => standings(zone).ranks.indexOf(rid.dataNum) + 1;

/** Whoever comes for the first time in a week stands behind all others. */
export function enter(role: Role, zone: Zone): void {
  const { week, ranks } = standings(zone);
  const { sword_arena: own } = role;
  if (own.week !== week) Object.assign(own, { week, duels: 0, liked: [], offer: [] });
  if (ranks.includes(role.rid.dataNum)) return;
  ranks.push(role.rid.dataNum);
  noteRank(own, ranks.length);
  zone.store.touch(zone.store.world);
}

function noteRank(own: SwordArenaState, rank: number) {
  own.best = Math.min(own.best || Infinity, rank);
}

/** Two of those who stand there change places. */
export function swap(one: number, other: number, zone: Zone): void {
  const { ranks } = standings(zone);
  const [first, second] = [one, other].map(number => ranks.indexOf(number));
  [ranks[first], ranks[second]] = [other, one];
  zone.store.touch(zone.store.world);
}

/** Who wins takes the better place; answers how many he has gained. */
export function takePlace(winner: Role, loser: Role, zone: Zone): number {
  const { ranks } = standings(zone);
  const [won, lost] = [winner, loser].map(({ rid }) => ranks.indexOf(rid.dataNum));
  if (won < lost) return 0;
  swap(winner.rid.dataNum, loser.rid.dataNum, zone);
  noteRank(winner.sword_arena, lost + 1);
  return won - lost;
}
