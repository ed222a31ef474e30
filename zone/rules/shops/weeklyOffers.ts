/** What each week of the zone offers: one thing by turns, and packs at a discount beside it. */
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { endOfDay } from '../calendar.ts';
import { dayReached } from './ladders.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** Who is new has enough to do: he sees it from this day of his on. */
const firstDay = 9;
const daysOfWeek = 7;

const { themeGifts, dailyStars, crystalRebate, discounts } = activityIds;
const turns: number[] = [themeGifts, dailyStars, crystalRebate];

/** The zone's day, 1 being its first: whatever is sold by days counts so. */
export const dayOfZone = (zone: Zone, now = zone.now()): number => dayReached(zone.store.world.open_time, now) ?? 1;

/** Full weeks since that day: purchases count for one of them. */
export const weekOfZone = (zone: Zone, now?: number): number => Math.floor((dayOfZone(zone, now) - 1) / daysOfWeek);

/** The zone's day with which that week began. */
export const firstDayOfWeek = (zone: Zone): number => weekOfZone(zone) * daysOfWeek + 1;

/** When the week began, and when it ends. */
export function timesOfWeek(zone: Zone): { start_time: number; end_time: number } {
  const { store: { world: { open_time } } } = zone;
  const days = weekOfZone(zone) * daysOfWeek;
  return { start_time: endOfDay(open_time, days), end_time: endOfDay(open_time, days + daysOfWeek) };
}

/** How often all turns have been: themes and packs change with it. */
export const roundOf = (zone: Zone): number => Math.floor((weekOfZone(zone) - 1) / turns.length);

/** The activities that run for a role at a moment, which is now unless it's named. The first week of a zone has none: nobody is there for long enough. */
export function offersFor({ reg_time }: Readonly<Role>, zone: Zone, now = zone.now()): number[] {
  const week = weekOfZone(zone, now);
  const isThereForLong = (dayReached(reg_time, now) ?? 0) >= firstDay;
  return week && isThereForLong ? [turns[(week - 1) % turns.length], discounts] : [];
}

export const isOffered = (role: Readonly<Role>, activity: number, zone: Zone, now?: number): boolean =>
  offersFor(role, zone, now).includes(activity);
