/** What weeks are for: every other one is a festival. Between them is the feast alone, or the lucky beast in its place. */
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { endOfDay, weekOf, weekStart } from '../calendar.ts';
import type { Times } from './calendar.ts';

type Week = 'festival' | 'feast' | 'beast';

/** Who is new has enough to do: events begin on this day of his. */
const firstDay = 9;

/** On Sundays events end at this hour. */
export const lastHour = 20;

const endOfEvents = (monday: number) => endOfDay(monday, 6) + lastHour * 3600;

const kindOf = (now: number): Week => weekOf(now) % 2 === 0 ? 'festival' : weekOf(now) % 4 === 1 ? 'feast' : 'beast';

/** The lucky beast comes to who has this level. */
const beastLevel = 20;

/** What a week is for a player: who was new or weak when it began has the feast in the beast's place. */
function weekFor({ reg_time, lev, feast_week }: Readonly<Role>, now: number): Week {
  const week = kindOf(now);
  const isWeak = lev < beastLevel || feast_week === weekOf(now);
  return week === 'beast' && (isWeak || endOfDay(reg_time, firstDay - 1) > weekStart(now)) ? 'feast' : week;
}

/** Each day: such a feast lasts until the week is over, however strong the player becomes. */
export function keepFeast(role: Role, now: number): void {
  if (kindOf(now) === 'beast' && weekFor(role, now) === 'feast') role.feast_week = weekOf(now);
}

/** For rows of the calendar: each such week until its last evening. */
export const during = (...weeks: Week[]) => (role: Readonly<Role>, zone: Zone, now = zone.now()): Times | undefined => {
  if (!weeks.includes(weekFor(role, now))) return undefined;
  const start_time = weekStart(now);
  return { start_time, end_time: endOfEvents(start_time), close_time: endOfEvents(start_time) };
};

/** Only on some days of the week, from one to another: 1 is Monday. */
export const onDays = (first: number, last: number, row: ReturnType<typeof during>): ReturnType<typeof during> => (role, zone, now = zone.now()) => {
  const run = row(role, zone, now);
  if (!run) return undefined;
  const monday = weekStart(now);
  const end_time = Math.min(run.end_time, endOfDay(monday, last));
  return { start_time: Math.max(run.start_time, endOfDay(monday, first - 1)), end_time, close_time: end_time };
};

/** The same from a player's ninth day on. */
export function laterDuring(...weeks: Week[]): ReturnType<typeof during> {
  const times = during(...weeks);
  return (role, zone, now) => {
    const run = times(role, zone, now);
    return run && { ...run, start_time: Math.max(run.start_time, endOfDay(role.reg_time, firstDay - 1)) };
  };
}

/** The beast of the year's end fights until Saturday's midnight, in the weeks without a festival; on Sunday ranks are paid. */
export const yearBeastWeek: ReturnType<typeof during> = (role, zone) => {
  const run = laterDuring('feast', 'beast')(role, zone);
  const [end_time, close_time] = [6, 7].map(day => endOfDay(weekStart(zone.now()), day));
  return run && run.start_time < end_time ? { ...run, end_time, close_time } : undefined;
};

/** Some events come by turns: with every other festival, from the first one of two on, or from the second. */
export const isTurn = (turn: 0 | 1, moment: number): boolean => weekOf(moment) % 4 === turn * 2;
