/** Functions of the game, as the client opens them too. */
import table from '../../resource/config/game/function_open_data.json' with { type: 'json' };
import { dayReached } from './shops/ladders.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';

interface FunctionRow {
  role_level: number;
  open_day?: number;
  main_guard?: number;
}

const rows: Record<number, FunctionRow | undefined> = table.funOpenBase;

/** The level from which one is open. */
export const levelFor = (id: number): number => rows[id]?.role_level ?? 0;

/** The day of the zone from which one is open. */
export const dayFor = (id: number): number => rows[id]?.open_day ?? 0;

/** Whether that has come. */
export const hasItsDay = (id: number, zone: Zone): boolean => (dayReached(zone.store.world.open_time, zone.now()) ?? 0) >= dayFor(id);

/** Whether a function is open to a role; what has no row is. */
export function isOpenTo({ lev, stage }: Readonly<Role>, id: number, zone: Zone): boolean {
  const { role_level = 0, main_guard = 0 } = rows[id] ?? {};
  return lev >= role_level && stage >= main_guard && hasItsDay(id, zone);
}
