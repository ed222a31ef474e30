/** Days and weeks, as the client counts them too: they begin for all players at once, wherever the zone runs. */
import { daySeconds, dayStart } from '../../src/core/utils/serverDay.ts';

/** Monday's days of the count begin weeks: the first of 1970 was a Thursday. */
const daysBeforeMonday = 3;

/** Days since the first of 1970; the moment is in milliseconds. */
export const dayOf = (now: number): number => Math.round(dayStart(now / 1000) / daySeconds);

/** Mondays since then, up to such a day. */
export const weekOfDay = (day: number): number => Math.floor((day + daysBeforeMonday) / 7);

export const weekOf = (now: number): number => weekOfDay(dayOf(now));

/** Of such a day: 1 is Monday. */
export const weekdayOfDay = (day: number): number => (day + daysBeforeMonday) % 7 + 1;

/** When the week of a moment began, in seconds. */
export const weekStart = (now: number): number =>
  dayStart(now / 1000) - (dayOf(now) + daysBeforeMonday) % 7 * daySeconds;

/** When the n-th day of something is over that began at a moment, in seconds as that. */
export const endOfDay = (start: number, day: number): number => dayStart(start) + day * daySeconds;

/** When such a day of the week begins next after a moment, in seconds as that; 1 is Monday. */
export const nextWeekday = (moment: number, weekday: number): number =>
  endOfDay(moment, (weekday - weekdayOfDay(dayOf(moment * 1000)) + 6) % 7 + 1);

/** The date of a moment, which is in seconds. */
export function dateOf(time: number): { year: number; month: number; day: number } {
  const date = new Date(dayOf(time * 1000) * daySeconds * 1000);
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() };
}

/** The moment of a date and a time of day, in seconds; a month or a day beyond the last one counts on. */
export const momentAt = (year: number, month: number, day: number, hour = 0, minute = 0, second = 0): number =>
  // Greenwich's midnight lies in the same day.
  dayStart(Date.UTC(year, month - 1, day) / 1000) + (hour * 60 + minute) * 60 + second;
