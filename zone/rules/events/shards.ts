/** What idling finds while a shop takes it. */
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import type { Gain } from '../items.ts';
import { timesOf } from './calendar.ts';

/** The shops, by their activities. */
export const exchanges = [activityIds.newServer, activityIds.exchange];

const shard = 53;
/** One in so many minutes. */
const minutesEach = 6;

/** The shop stays open for longer than anything is found. */
const isFound = (role: Readonly<Role>, zone: Zone) => exchanges.some(id => zone.seconds < (timesOf(role, id, zone)?.end_time ?? 0));

/** Found in so many minutes of idling, which follow upon others. */
export function shardsIn(role: Readonly<Role>, minutes: number, zone: Zone): Gain[] {
  if (!isFound(role, zone)) return [];
  const [before, now] = [role.idled_minutes, role.idled_minutes + minutes].map(sum => Math.floor(sum / minutesEach));
  return [{ base_id: shard, num: now - before }];
}
