/** What time alone brings to roles, without anybody asking for it. */
import { dayOf } from '../rules/calendar.ts';
import type { Feature } from '../desk.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';

/** Begins the day for a role, unless it has begun, and lets its features do what is due. */
export function passTime(role: Role, zone: Zone): void {
  const today = dayOf(zone.now());
  const lastDay = role.day;
  if (lastDay !== today) {
    role.day = today;
    zone.store.touch(role);
    zone.store.growForDay(today);
    eachFeature(role, zone, feature => feature.newDay?.(role, zone, lastDay));
  }
  eachFeature(role, zone, feature => feature.beat?.(role, zone));
}

/** One that fails doesn't cost the others theirs. */
function eachFeature({ rid }: Readonly<Role>, { features }: Zone, act: (feature: Feature) => void) {
  for (const feature of features) {
    try {
      act(feature);
    } catch (error) {
      console.error(`zone: what time brings to the role ${rid.dataStr} has failed:`, error);
    }
  }
}

/** Whether the client has still to hear of the day that has begun; it counts as told by then. */
export function isDayUntold(role: Role): boolean {
  const isUntold = role.told_day !== role.day;
  role.told_day = role.day;
  return isUntold;
}
