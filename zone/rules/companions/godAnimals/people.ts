/** The zone's people keep god animals too. */
import { IEquipAttrType } from '../../../../src/core/lists/BackpackConst.ts';
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { MPOS_SGC, MSTLV_SGC } from '../../../../src/features/companions/godAnimals/rules.ts';
import type { Random } from '../../../battle/random.ts';
import type { Role } from '../../../role.ts';
import { levelFor } from '../../functions.ts';
import { setLevel } from '../../heroes/growth.ts';
import { firstDrawn } from './draws.ts';
import { isPlaceOpen, isReady, kindIds, kinds, pairIds } from './tables.ts';

/** The first draw's, and another one with every fifth level, as long as there are places; each level brings all of them on. */
export function keepArtefacts(role: Role, random: Random): void {
  const since = role.lev - levelFor(FunOpenType.GOD_ANIMAL);
  if (since < 0) return;
  const open = Array.from({ length: MPOS_SGC }, (_, index) => index + 1).filter(pos => isPlaceOpen(pos, role.lev));
  const own = [firstDrawn, ...random.shuffled(kindIds.filter(id => id !== firstDrawn))].slice(0, Math.min(open.length, 1 + Math.floor(since / 5)));
  role.gain(own.map(base_id => ({ base_id, num: 1 })));
  for (const one of role.god_animals) {
    setLevel(one, IEquipAttrType.godStren, Math.min(kinds[one.base_id]!.max_lev, 1 + Math.floor(since * 1.8)));
    setLevel(one, IEquipAttrType.godStar, Math.min(MSTLV_SGC, Math.floor(since / 12)));
  }
  role.god_kinds = own;
  role.god_places = role.god_animals.map(({ id }, index) => ({ id, pos: open[index] }));
  role.god_pairs = pairIds.filter(id => isReady(role, id));
}
