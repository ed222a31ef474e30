/** The ladder's seasons: when they run, who stands where in them, and what that brings. */
import table from '../../../../resource/config/game/kfdan_data.json' with { type: 'json' };
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { Random } from '../../../battle/random.ts';
import { isPerson, placeAmongPeople } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { livelyZones } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { amount } from '../../amount.ts';
import { dayOf, endOfDay } from '../../calendar.ts';
import { dayFor, hasItsDay, levelFor } from '../../functions.ts';
import { gainOf } from '../../items.ts';
import { sendLetter } from '../../letters.ts';
import type { Match } from './matches.ts';
import { highest, tiers } from './tiers.ts';

/** The zone begins with the fourth: who has won the three before shows what can be reached. */
const firstSeason = 4;
const [daysOfSeason, daysOfHalf, daysOfTop] = [20, 10, 3];
/** So many tiers lower begins the next one. */
const fall = 3;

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

interface Standing {
  one: Readonly<Role>;
  level: number;
  point: number;
}

/** How far the zone's people come in a season is the same each time; they climb day by day. */
function standingOf(one: Readonly<Role>, season: number, zone: Zone): Omit<Standing, 'one'> | undefined {
  const record = one.ladder.records[season];
  if (!isPerson(one)) return record && matches(record) ? record : undefined;
  if (one.lev < firstLevel) return undefined;
  const now = seasonAt(zone);
  const share = season < now.id ? 1 : (now.day + 1) / daysOfSeason;
  const random = new Random(one.rid.dataNum * 1009 + season);
  const last = Math.min(highest, Math.round(placeAmongPeople(one.rid)! / 5 + random.between(-2, 3)));
  const level = Math.max(1, Math.round(last - fall * 2 * (1 - share)));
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

// ---- what it brings

/** The titles of the first, the next two, and the next three. */
const titleFor = (rank: number) => rank === 1 ? 3000103 : rank <= 3 ? 3000210 : 3000409;
/** So many of an area are its best of a season. */
export const bestCount = 6;

/** By letter: he may have been away since. */
function payHalf(role: Role, season: number, isLast: boolean, zone: Zone) {
  const record = role.ladder.records[season];
  if (!record || !matches(record)) return;
  const { name, blance_award } = tiers[record.level]!;
  const half = isLast ? '下' : '上';
  sendLetter(role, {
    title: `天道大比${half}半赛季奖励`, text: `第${season}赛季${half}半程已毕，道友位列“${name}”，特奉上奖励。`, gains: blance_award.map(gainOf),
  }, zone);
  const { rank } = placeOf(role, season, zone);
  if (!isLast || rank > bestCount) return;
  sendLetter(role, {
    title: '天道大比赛季传奇', text: `第${season}赛季，道友名列本区第${rank}，载入传奇，特赠称号。`, gains: [{ base_id: titleFor(rank), num: 1 }],
  }, zone);
}

/** The day, or the season, may be a new one for somebody. Answers his record of the season that runs. */
export function renew(role: Role, zone: Zone): SeasonRecord {
  const { ladder } = role;
  const { id, day } = seasonAt(zone);
  const today = dayOf(zone.now());
  if (ladder.day !== today) Object.assign(ladder, { day: today, used: 0, bought: 0 });
  if (ladder.season && ladder.season < id) {
    if (!ladder.is_half_paid) payHalf(role, ladder.season, false, zone);
    payHalf(role, ladder.season, true, zone);
  }
  if (ladder.season !== id) {
    const before = ladder.records[ladder.season]?.level ?? 1;
    const level = Math.max(1, before - fall * Math.max(1, id - ladder.season));
    Object.assign(ladder, { season: id, exp: 0, series: undefined, taken: [], is_half_paid: false });
    ladder.records[id] ??= seasonRecord(level);
  }
  if (!ladder.is_half_paid && day >= daysOfHalf) {
    payHalf(role, id, false, zone);
    ladder.is_half_paid = true;
  }
  return ladder.records[id]!;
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
