/** How many like one of the best in a week: players, and people of other zones, who become more each day. */
import { daySeconds } from '../../../src/core/utils/serverDay.ts';
import { Random } from '../../battle/random.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { weekOf, weekStart } from '../calendar.ts';

const [fewest, most] = [20, 60];

export function crowdOf(number: number, isAmong: (player: Readonly<Role>) => boolean, zone: Zone): number {
  const days = (zone.seconds - weekStart(zone.now())) / daySeconds;
  return Math.floor(days * new Random(number + weekOf(zone.now())).between(fewest, most)) + zone.store.all().filter(isAmong).length;
}
