/** What runs at certain hours only: which phase is on, and which comes next. */
import { daySeconds, dayStart } from './serverDay.ts';

/** From one hour of the day to another; on some days of the week only, if these are named: 1 is Monday. */
export interface Phase {
  from: number;
  to: number;
  days?: readonly number[];
}

/** When a phase runs; in seconds, as all moments here. */
export interface Term {
  phase: Phase;
  start: number;
  end: number;
}

/** When a phase runs on the day of a moment, whether that is one of its days or not. */
export function termOn(phase: Phase, moment: number): Term {
  const day = dayStart(moment);
  return { phase, start: day + phase.from * 3600, end: day + phase.to * 3600 };
}

/** The first of 1970 was a Thursday. */
const weekdayOf = (moment: number) => (Math.round(dayStart(moment) / daySeconds) + 3) % 7 + 1;

/** All of a week, from a moment on or back from it. */
const termsFrom = (phases: readonly Phase[], now: number, step: 1 | -1) =>
  Array.from({ length: 8 }, (_, days) => now + step * days * daySeconds).flatMap(moment =>
    phases.filter(({ days }) => !days || days.includes(weekdayOf(moment))).map(phase => termOn(phase, moment)));

/** The phase that has begun last, whether it is over or not. */
export const lastBegun = (phases: readonly Phase[], now: number): Term =>
  termsFrom(phases, now, -1).filter(({ start }) => start <= now).reduce((last, one) => one.start > last.start ? one : last);

/** The phase that is on, or else the next one. */
export function phaseAt(phases: readonly Phase[], now: number): Term & { isOn: boolean } {
  const next = termsFrom(phases, now, 1).filter(({ end }) => end > now).reduce((first, one) => one.start < first.start ? one : first);
  return { ...next, isOn: next.start <= now };
}

