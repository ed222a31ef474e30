/** What runs at certain hours only: which phase is on, and which comes next. */
import { daySeconds, dayStart } from '../../src/core/utils/serverDay.ts';
import { weekStart } from './calendar.ts';
import type { Role } from '../role.ts';
import { Told } from '../server/told.ts';
import type { Zone } from '../zone.ts';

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

const weekdayOf = (moment: number) => Math.round((dayStart(moment) - weekStart(moment * 1000)) / daySeconds) + 1;

/** The phase that is on, or else the next one. */
export function phaseAt(phases: readonly Phase[], now: number): Term & { isOn: boolean } {
  const terms = Array.from({ length: 8 }, (_, days) => now + days * daySeconds).flatMap(moment =>
    phases.filter(({ days }) => !days || days.includes(weekdayOf(moment))).map(phase => termOn(phase, moment)));
  const next = terms.filter(({ end }) => end > now).reduce((first, one) => one.start < first.start ? one : first);
  return { ...next, isOn: next.start <= now };
}

/** Seconds by which the clock of a client may be behind: what it hears sooner, it would still count to the phase before. */
const lag = 3;

/** For a feature's `beat`: acts for each player in the game as soon as a phase has begun or ended. */
export function atTurns(phases: readonly Phase[], act: (role: Role, zone: Zone) => void): (role: Role, zone: Zone) => void {
  const told = new Told<string>();
  return (role, zone) => {
    const { start, isOn } = phaseAt(phases, zone.seconds - lag);
    const [before, now] = [told.get(role), `${start} ${isOn}`];
    told.set(role, now);
    if (before !== undefined && before !== now) act(role, zone);
  };
}
