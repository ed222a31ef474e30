/** What players do in the events that run for them: it counts for one run, and each begins with nothing. */
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { dayOf } from '../calendar.ts';
import { type Times, timesOf } from './calendar.ts';

/** A run that a player takes part in. */
export interface EventRun extends Pick<Times, 'start_time' | 'end_time'> {
  /** How far he has come, where the event itself counts that. */
  count: number;
  /** The steps whose rewards he has taken. */
  taken: number[];
  /** How often he has bought something, by its id. */
  bought: Record<number, number>;
}

/** The run that is on, to look at; nothing while none is. */
export function runOf(role: Readonly<Role>, activity: number, zone: Zone): Readonly<EventRun> | undefined {
  const times = timesOf(role, activity, zone);
  const run = role.events[activity];
  return times && (run?.start_time === times.start_time ? run : { ...times, count: 0, taken: [], bought: {} });
}

/** The same, to change. */
export function enterRun(role: Role, activity: number, zone: Zone): EventRun | undefined {
  const run: EventRun | undefined = runOf(role, activity, zone);
  return run && (role.events[activity] = run);
}

/** For a feature's `beat`: `leave` hears of a run that is over; then the next one begins. */
export const atTurnOf = (activity: number, leave: (role: Role, run: EventRun, zone: Zone) => void) => (role: Role, zone: Zone): void => {
  const before = role.events[activity];
  const times = timesOf(role, activity, zone);
  if (before?.start_time === times?.start_time) return;
  if (before) leave(role, before, zone);
  delete role.events[activity];
  enterRun(role, activity, zone);
  zone.store.touch(role);
};

/** Whether a day belongs to a run; it is numbered as by `dayOf`. */
export const isDuring = (day: number, { start_time, end_time }: Readonly<EventRun>): boolean =>
  dayOf(start_time * 1000) <= day && day <= dayOf((end_time - 1) * 1000);

/** What days have brought during a run. */
export const sumDuring = (days: Readonly<Record<number, number>>, run: Readonly<EventRun>): number =>
  Object.entries(days).reduce((sum, [day, amount]) => isDuring(Number(day), run) ? sum + amount : sum, 0);
