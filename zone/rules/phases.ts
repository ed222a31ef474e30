/** What the zone does as phases begin and end. */
import { type Phase, phaseAt } from '../../src/core/utils/phases.ts';
import type { Role } from '../role.ts';
import { Told } from '../server/told.ts';
import type { Zone } from '../zone.ts';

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
