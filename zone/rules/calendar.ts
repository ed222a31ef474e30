/** Days and weeks, as the client counts them too: they begin for all players at once, wherever the zone runs. */
import { daySeconds, dayStart } from '../../src/core/utils/serverDay.ts';

/** Monday's days of the count begin weeks: the first of 1970 was a Thursday. */
const daysBeforeMonday = 3;

/** Days since the first of 1970; the moment is in milliseconds. */
export const dayOf = (now: number): number => Math.round(dayStart(now / 1000) / daySeconds);

/** Mondays since then, up to such a day. */
export const weekOfDay = (day: number): number => Math.floor((day + daysBeforeMonday) / 7);

export const weekOf = (now: number): number => weekOfDay(dayOf(now));

/** When the week of a moment began, in seconds. */
export const weekStart = (now: number): number =>
  dayStart(now / 1000) - (dayOf(now) + daysBeforeMonday) % 7 * daySeconds;

/** When the n-th day of something is over that began at a moment, in seconds as that. */
export const endOfDay = (start: number, day: number): number => dayStart(start) + day * daySeconds;
