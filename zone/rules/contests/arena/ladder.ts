/** The arena's ladder: its seasons, who stands where, and what that brings. */
import table from '../../../../resource/config/game/arena_data.json' with { type: 'json' };
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { dayOf, endOfDay } from '../../calendar.ts';
import { levelFor } from '../../functions.ts';
import { gainOf } from '../../items.ts';
import { endedDays, sendEarned, sendRanks } from '../../letters.ts';
import { placeAmongPeople } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';

/** What the arena keeps of somebody. */
export interface ArenaState {
  /** The season to which points, challenges and boxes belong: 0 before the first one. */
  season: number;
  point: number;
  /** The last season whose ranks are settled for him, and what he had then. */
  ranked: number;
  final?: number;
  /** Challenges in this season, and ever. */
  total: number;
  ever: number;
  /** The score boxes that were taken. */
  taken: number[];
  /** The day when he was last here, and how often he has challenged for free on it. */
  day: number;
  free: number;
  /** Whom he may challenge. */
  offer: int64[];
  /** The newest first. */
  log: Answer<14201>['log_list'];
  isUnread: boolean;
  /** When somebody will attack him, in seconds. */
  next_attack: number;
}

const daysOfSeason = 7;
/** With which one begins, and the step from one of the invented people to the next better one. */
const [firstPoints, pointStep] = [1000, 20];
/** What is left of them in the next season. */
const kept = 0.7;
const levelNeeded = levelFor(FunOpenType.ARENA);

const daysOpen = (zone: Zone, day = dayOf(zone.now())) => day - dayOf(zone.store.world.open_time * 1000);

/** Seasons count from 1. */
const seasonOf = (zone: Zone, day?: number) => 1 + Math.floor(daysOpen(zone, day) / daysOfSeason);

/** The ranks of a season are those of nine on its last evening: so long before its end, in milliseconds. */
const ranksBeforeEnd = 3 * 3_600_000;

/** The last season whose ranks are settled; 0 during the first one. */
const seasonRanked = (zone: Zone) => seasonOf(zone, dayOf(zone.now() + ranksBeforeEnd)) - 1;

/** At midnight, in seconds. */
export const endOfSeason = (zone: Zone): number => endOfDay(zone.seconds, daysOfSeason - daysOpen(zone) % daysOfSeason);

/**
 * What somebody has now, or what counts for the ranks of a season; invented people are always worth the same when one begins.
 */
export function pointsOf({ arena, rid }: Readonly<Role>, zone: Zone, ranked?: number): number {
  const season = ranked ?? seasonOf(zone);
  if (arena.season > season || ranked && arena.ranked >= ranked) return arena.final ?? arena.point;
  if (arena.season === season) return arena.point;
  const place = placeAmongPeople(rid);
  if (place) return firstPoints + Math.round(pointStep * (place - 1));
  return arena.season ? Math.max(firstPoints, Math.round(arena.point * kept ** (season - arena.season))) : firstPoints;
}

export interface Contender {
  one: Readonly<Role>;
  point: number;
}

export const mayFight = ({ lev }: Readonly<Role>): boolean => lev >= levelNeeded;

/** All in somebody's zone who may fight in the arena, the best first: in the order of the boards. */
export function ladderAround({ zone_id }: Pick<Role, 'zone_id'>, zone: Zone, season?: number): Contender[] {
  return zone.store.inhabitants(zone_id).filter(mayFight).map(one => ({ one, point: pointsOf(one, zone, season) }))
    .toSorted((first, second) => second.point - first.point || second.one.fc - first.one.fc || first.one.rid.dataNum - second.one.rid.dataNum);
}

/** From 1. */
export const rankOf = (role: Readonly<Role>, zone: Zone, season?: number): number =>
  ladderAround(role, zone, season).findIndex(({ one }) => one === role) + 1;

type Bands = Record<string, { low: number; up: number; award: string[] }>;

const awardFor = (rank: number, bands: Bands) =>
  Object.values(bands).find(({ low, up }) => low <= rank && rank <= up)?.award.map(gainOf) ?? [];

/** Each day pays by rank, also those on which he was away. */
function payDays(role: Role, zone: Zone) {
  const ranks = endedDays(role.arena.day, zone).map(day => rankOf(role, zone, seasonOf(zone, day)));
  sendRanks(role, '斗仙台每日', ranks, rank => awardFor(rank, table.rankreward), zone);
}

/** Once the ranks of a season are settled it pays by them who has taken part; answers whether that happens now. */
export function settleRanks(role: Role, zone: Zone): boolean {
  const { arena } = role;
  const ranked = seasonRanked(zone);
  if (arena.ranked >= ranked) return false;
  if (arena.total && arena.season > arena.ranked && arena.season <= ranked) {
    const rank = rankOf(role, zone, arena.season);
    sendEarned(role, { title: '斗仙台赛季奖励', text: `道友在斗仙台位列第${rank}名，特奉上奖励，望再接再厉。`, gains: awardFor(rank, table.seasonreward) }, zone);
  }
  Object.assign(arena, { final: pointsOf(role, zone, ranked), ranked });
  return true;
}

/** A season that is over brings what is left of its boxes. */
function sendBoxes(role: Role, zone: Zone) {
  const { total, taken } = role.arena;
  const left = Object.entries(table.targetreward).filter(([num]) => Number(num) <= total && !taken.includes(Number(num)));
  const gains = left.flatMap(([, { award }]) => award.map(gainOf));
  sendEarned(role, { title: '斗仙台宝箱', text: '本赛季已结束，道友尚有宝箱未开，特此奉上。', gains }, zone);
}

/** The day or the season may be a new one for somebody: then he gains by where he stood in the last one. */
export function renew(role: Role, zone: Zone): void {
  const { arena } = role;
  const [season, day] = [seasonOf(zone), dayOf(zone.now())];
  if (arena.day !== day) {
    if (arena.ever) payDays(role, zone);
    // The zone's people have grown overnight: who was his equal may be far ahead of him now.
    Object.assign(arena, { day, free: 0, offer: [] });
  }
  // From then on only the last season's points are known.
  settleRanks(role, zone);
  if (arena.season !== season) {
    sendBoxes(role, zone);
    Object.assign(arena, { point: pointsOf(role, zone), season, total: 0, taken: [] });
  }
}
