import { campTowers, dailyDungeonType as kinds, opens } from '../../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { levelFor } from '../../functions.ts';
import { zoneOfPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { passedIn } from './standing.ts';
import { dungeonsOf } from './tables.ts';

/** How far people usually are when a kind opens to them, and how many floors or stages each further level brings. */
const usual: Readonly<Record<number, [first: number, perLevel: number] | undefined>> = {
  [kinds.runningMan]: [10, 1], [kinds.fairyland]: [6, .45], ...Object.fromEntries(campTowers.map(kind => [kind, [4, 2.1]])),
};

/** How many dungeons of a kind somebody has passed. The zone's people have come as far as their level leads. */
export function passedBy(role: Readonly<Role>, kind: number): number {
  const { rid, lev } = role;
  if (zoneOfPerson(rid) === undefined) return passedIn(role, kind).length;
  const above = lev - levelFor(opens(kind));
  const [first, perLevel] = usual[kind] ?? [0, 0];
  return above < 0 ? 0 : Math.min(dungeonsOf(kind).length, Math.round(first + above * perLevel));
}
