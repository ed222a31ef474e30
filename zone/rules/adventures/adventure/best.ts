import { Random } from '../../../battle/random.ts';
import { levelFor } from '../../functions.ts';
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { zoneOfPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';

/** Guards of a floor. */
const guards = 5;

/** How far somebody has ever come: the floor, and how many guards had fallen by then. The zone's people do as players usually do. */
export function bestOf({ rid, lev, adventure }: Readonly<Role>): { floors: number; kills: number } {
  if (zoneOfPerson(rid) === undefined) return adventure.best;
  if (lev < levelFor(FunOpenType.GSZD_DUNGEON)) return { floors: 0, kills: 0 };
  const chance = new Random(rid.dataNum);
  const floors = Math.round(chance.between(2, 5));
  return { floors, kills: (floors - 1) * guards + Math.floor(chance.next() * guards) };
}
