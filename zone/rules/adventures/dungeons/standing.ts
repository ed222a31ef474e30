/** How a player stands in a kind of dungeons: what he has passed, and what he has used of today. */
import type { DungeonRow } from '../../../../src/features/adventures/dungeons/DailyDungeonModel.ts';
import { dayOf } from '../../calendar.ts';
import type { Role } from '../../../role.ts';
import type { DungeonProgress } from '../../../roles/adventures/dungeons.ts';
import type { Zone } from '../../../zone.ts';

const untouched = { used: 0, bought: 0, passed: 0 };

/** A kind as it stands today; what is changed about it is saved by `change`. */
export function progressIn(role: Readonly<Role>, kind: number, zone: Zone): DungeonProgress {
  const day = dayOf(zone.now());
  const known = role.dungeons[kind] ?? { day, ...untouched, clears: {}, taken: [] };
  return known.day === day ? known : { ...known, ...untouched, day };
}

/** Changes how a player stands in a kind. */
export function change(role: Role, kind: number, zone: Zone, act: (progress: DungeonProgress) => void): void {
  const progress = progressIn(role, kind, zone);
  act(progress);
  role.dungeons[kind] = progress;
}

export const isPassed = (role: Readonly<Role>, { type, id }: Pick<DungeonRow, 'type' | 'id'>): boolean => !!role.dungeons[type]?.clears[id];

/** The ids of what was passed, from the easiest on. */
export const passedIn = (role: Readonly<Role>, kind: number): number[] => Object.keys(role.dungeons[kind]?.clears ?? {}).map(Number);
