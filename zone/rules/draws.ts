/** Draws of all features: what comes by chance, what is certain after so many of them, and how many a day allows. */
import { ECjType } from '../../src/core/lists/RechargeConst.ts';
import type { Answer } from '../../src/net/schema/index.ts';
import { dayOf } from './calendar.ts';
import { push } from '../desk.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';

/** Prizes that share a chance: one of them comes, each as often as the others. */
export interface Lot<Prize> {
  weight: number;
  prizes: readonly Prize[];
}

export interface Pool<Prize> {
  /** By this roles count their draws: an `ECjType` where a day allows only so many, else a name. */
  kind: number | string;
  /** The rarest first. */
  lots: readonly Lot<Prize>[];
  /** Of so many draws in a row, one brings the first lot. */
  certain?: number;
  /** The same for the very first ones. */
  certainAtFirst?: number;
  /** Of so many draws in a row, one brings the second lot; the next one, where the first lot takes its place. */
  secondCertain?: number;
}

/** What a role has drawn from a pool: ever, on the last day, since the first lot came, and since the second one did. */
export interface DrawCount {
  all: number;
  day: number;
  today: number;
  since: number;
  sinceSecond?: number;
}

/** So many draws a day allows. */
const mostDaily: Record<number, number> = {
  [ECjType.jg2]: 300, [ECjType.jg3]: 500, [ECjType.jjf]: 300, [ECjType.xb]: 600, [ECjType.sxsq]: 300, [ECjType.xszm]: 300, [ECjType.dhmb]: 300, [ECjType.tgys]: 300, [ECjType.sqbg]: 300,
  [ECjType.xbxjzm]: 300,
};

export const oneOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

/** One of the lots, by their weights. */
export function pickLot<Prize>(lots: readonly Lot<Prize>[]): Lot<Prize> {
  let rest = Math.random() * lots.reduce((sum, { weight }) => sum + weight, 0);
  return lots.find(({ weight }) => (rest -= weight) < 0) ?? lots.at(-1)!;
}

/** So many were drawn today. */
function todayOf(role: Role, kind: number | string, zone: Zone): number {
  const count = role.draws[kind];
  return count?.day === dayOf(zone.now()) ? count.today : 0;
}

/** Whether the day allows so many more. */
export const isWithinDay = (role: Role, kind: number, times: number, zone: Zone): boolean =>
  todayOf(role, kind, zone) + times <= (mostDaily[kind] ?? Infinity);

/** By how many draws, from the next one on, the first lot comes. */
export function leftUntilCertain(role: Role, { kind, certain = 0, certainAtFirst = certain }: Omit<Pool<unknown>, 'lots'>): number {
  const count = role.draws[kind];
  return count?.all ? certain - count.since : certainAtFirst;
}

/** The same of the second lot. */
export function leftUntilSecond(role: Role, pool: Omit<Pool<unknown>, 'lots'>): number {
  const left = Math.max(1, (pool.secondCertain ?? 0) - (role.draws[pool.kind]?.sinceSecond ?? 0));
  return left === leftUntilCertain(role, pool) ? left + 1 : left;
}

/** Draws once. The caller has made sure that it's paid for, and that the day allows it. */
export function draw<Prize>(role: Role, pool: Pool<Prize>, zone: Zone): Prize {
  const { kind, lots, secondCertain } = pool;
  const lot = certainLot(role, pool) ?? pickLot(lots);
  const { all, since, sinceSecond = 0 } = role.draws[kind] ?? { all: 0, since: 0 };
  role.draws[kind] = {
    all: all + 1, day: dayOf(zone.now()), today: todayOf(role, kind, zone) + 1, since: lot === lots[0] ? 0 : since + 1,
    ...secondCertain && { sinceSecond: lot === lots[1] ? 0 : sinceSecond + 1 },
  };
  return oneOf(lot.prizes);
}

function certainLot<Prize>(role: Role, pool: Pool<Prize>): Lot<Prize> | undefined {
  if (pool.certain && leftUntilCertain(role, pool) <= 1) return pool.lots[0];
  return pool.secondCertain && leftUntilSecond(role, pool) <= 1 ? pool.lots[1] : undefined;
}

// ---- what the client knows

const statOf = (role: Role, type: number, zone: Zone) => ({ type, today_num: todayOf(role, type, zone), max: mostDaily[type] });

/** Today's draws of all kinds that a day limits. */
export const listCounters = (role: Role, zone: Zone): Answer<12390> =>
  ({ stat_list: Object.keys(mostDaily).map(type => statOf(role, Number(type), zone)) });

/** The same of one kind, after draws. */
export const tellCounter = (role: Role, type: number, zone: Zone): void => push(role, 12391, { stat_list: [statOf(role, type, zone)] });
