/** The ladder's seasons: when they run, and who stands where in them. */
import table from '../../../../resource/config/game/kfdan_data.json' with { type: 'json' };
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { Random } from '../../../battle/random.ts';
import { isPerson, placeAmongPeople } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { passTerm } from '../../../roles/goals/passes.ts';
import { livelyZones } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { amount } from '../../amount.ts';
import { dayOf, endOfDay } from '../../calendar.ts';
import { dayFor, hasItsDay, levelFor } from '../../functions.ts';
import type { Match } from './matches.ts';
import { highest } from './tiers.ts';

/** The zone begins with the fourth: who has won the three before shows what can be reached. */
const firstSeason = 4;
const [daysOfSeason, daysOfTop] = [20, 3];


/** Neighbouring states share an area. */
export const areas = Object.keys(table[5]).map(Number);
export const areaOf = (zoneId: number): number => areas[Math.floor((zoneId - 1) / 2) % areas.length];

const firstLevel = levelFor(FunOpenType.KFLOL);
/** The tier from which on one may join the contest of the best. */
const topTier = table[1][10].val;

/** What somebody has reached in a season. */
export type SeasonRecord = Omit<Answer<14314>, 'fc_list'> & {
  /** Matches won one after another. */
  streak: number;
};

export const wins = ({ regular_win, king_win }: SeasonRecord): number => regular_win + king_win;
export const matches = (record: SeasonRecord): number => wins(record) + record.regular_fail + record.king_fail;

export const seasonRecord = (level: number): SeasonRecord => ({
  level, max_level: level, point: 0, max_point: 0, regular_win: 0, regular_fail: 0, king_win: 0, king_fail: 0, max_dmg: amount(0), max_win_streak: 0, streak: 0,
});

// ---- when they run

export interface Season {
  id: number;
  /** In seconds. */
  start: number;
  end: number;
  /** The day of it that runs, from 0. */
  day: number;
}

export function seasonAt(zone: Zone): Season {
  const opened = zone.store.world.open_time;
  const days = Math.max(0, dayOf(zone.now()) - dayOf(opened * 1000) + 1 - dayFor(FunOpenType.KFLOL));
  const count = Math.floor(days / daysOfSeason);
  const end = endOfDay(opened, dayFor(FunOpenType.KFLOL) - 1 + (count + 1) * daysOfSeason);
  return { id: firstSeason + count, start: endOfDay(end, 0 - daysOfSeason), end, day: days % daysOfSeason };
}

/** Whether somebody can have matches: the first season has begun, and he has come far enough. */
export const mayJoin = ({ lev }: Readonly<Role>, zone: Zone): boolean => lev >= firstLevel && hasItsDay(FunOpenType.KFLOL, zone);

/** Whether he fights among the best now. */
export function isAmongBest(role: Readonly<Role>, zone: Zone): boolean {
  const { id, day } = seasonAt(zone);
  return day >= daysOfSeason - daysOfTop && (role.ladder.records[id]?.max_level ?? 0) >= topTier;
}

// ---- who stands where

/** So many of an area are its best of a season. */
export const bestCount = 6;

interface Standing {
  one: Readonly<Role>;
  level: number;
  point: number;
}

/** So many tiers the zone's people climb in a season. */
const climbed = 6;

/** How far they come is the same each time they are asked. */
function standingOf(one: Readonly<Role>, season: number, zone: Zone): Omit<Standing, 'one'> | undefined {
  const record = one.ladder.records[season];
  if (!isPerson(one)) return record && matches(record) ? record : undefined;
  if (one.lev < firstLevel) return undefined;
  const now = seasonAt(zone);
  const share = season < now.id ? 1 : (now.day + 1) / daysOfSeason;
  const random = new Random(one.rid.dataNum * 1009 + season);
  const last = Math.min(highest, Math.round(placeAmongPeople(one.rid)! / 5 + random.between(-2, 3)));
  const level = Math.max(1, Math.round(last - climbed * (1 - share)));
  return { level, point: Math.round((40 * level + random.between(0, 40)) * share) };
}

/** All who have matches in an area, the best first. */
export function ladderOf(area: number, season: number, zone: Zone): Standing[] {
  return livelyZones.filter(zoneId => areaOf(zoneId) === area).flatMap(zoneId => zone.store.inhabitants(zoneId)).flatMap(one => {
    const standing = standingOf(one, season, zone);
    return standing ? { one, level: standing.level, point: standing.point } : [];
  }).toSorted((one, other) => other.level - one.level || other.point - one.point || other.one.fc - one.one.fc);
}

/** Somebody's tier, and his place from 1 on; both 0 for who has had no match. */
export function placeOf(role: Readonly<Role>, season: number, zone: Zone): { level: number; rank: number } {
  const level = standingOf(role, season, zone)?.level ?? 0;
  return { level, rank: level && ladderOf(areaOf(role.zone_id), season, zone).findIndex(({ one }) => one === role) + 1 };
}

/** What the ladder keeps of somebody. */
export interface LadderState {
  /** The season to which experience, series and rewards belong; 0 before the first one. */
  season: number;
  exp: number;
  series?: number[];
  /** The tiers whose reward was taken. */
  taken: number[];
  is_half_paid: boolean;
  /** The battle pass of the season. */
  pass: ReturnType<typeof passTerm>;
  /** By seasons. */
  records: Record<number, SeasonRecord | undefined>;
  /** The day to which matches belong, and how many of them were begun and bought. */
  day: number;
  used: number;
  bought: number;
  is_skip: boolean;
  /** The newest first, by their contests. */
  log: Record<number, Match[] | undefined>;
}
