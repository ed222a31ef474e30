/** What time alone brings to roles, without anybody asking for it. */
import { dayOf } from '../rules/calendar.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';

/** Begins the day for a role, unless it has begun, and lets its features do what is due. Answers whether it's a new day. */
export function passTime(role: Role, zone: Zone): boolean {
  const today = dayOf(zone.now());
  const lastDay = role.day;
  const isNewDay = lastDay !== today;
  if (isNewDay) {
    role.day = today;
    zone.store.touch(role);
    zone.store.growPeople();
    for (const feature of zone.features) feature.newDay?.(role, zone, lastDay);
  }
  for (const feature of zone.features) feature.beat?.(role, zone);
  return isNewDay;
}
