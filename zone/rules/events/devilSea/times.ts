/** When the devil sea is open: every other week, and its board for a day longer. */
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { endOfDay, weekOf, weekStart } from '../../calendar.ts';
import { isOpenTo } from '../../functions.ts';

/** As activities tell their times, in seconds. */
export interface SeaTimes {
  start_time: number;
  end_time: number;
  close_time: number;
}

/** The zone's day from which on whole weeks count. */
const firstDay = 15;
const daysOfWeek = 7;

export const timesFrom = (start: number): SeaTimes =>
  ({ start_time: start, end_time: endOfDay(start, daysOfWeek), close_time: endOfDay(start, daysOfWeek + 1) });

/** The run that is on, if there is one. */
export function currentRun(zone: Zone): SeaTimes | undefined {
  const thisWeek = weekStart(zone.now());
  const start = weekOf(zone.now()) % 2 ? thisWeek : endOfDay(thisWeek, -daysOfWeek);
  const times = timesFrom(start);
  const isWhole = start >= endOfDay(zone.store.world.open_time, firstDay - 1);
  return isWhole && zone.seconds < times.close_time ? times : undefined;
}

/** The same for a player: nobody begins when only the board is left. */
export function runFor(role: Readonly<Role>, zone: Zone): SeaTimes | undefined {
  const run = currentRun(zone);
  const isThere = run && (role.devil_sea.start === run.start_time || zone.seconds < run.end_time);
  return isThere && isOpenTo(role, FunOpenType.DEVILSEA, zone) ? run : undefined;
}

/** Whether a player has begun it, and all of it is still open; or its board at least. */
export const isSeaOn = ({ devil_sea: { start } }: Readonly<Role>, zone: Zone): boolean => start > 0 && zone.seconds < timesFrom(start).end_time;
export const isBoardOpen = ({ devil_sea: { start } }: Readonly<Role>, zone: Zone): boolean => start > 0 && zone.seconds < timesFrom(start).close_time;
