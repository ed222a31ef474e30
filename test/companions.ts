/** Battles in which animals strike along. */
import { godCompanions } from '../zone/rules/companions/godAnimals/blows.ts';
import { item } from '../zone/rules/items.ts';
import type { Side } from '../zone/battle/sides.ts';

const artefacts = { god_places: [{ id: 1, pos: 1 }, { id: 2, pos: 3 }], god_animals: [item(1, 13040020), item(2, 13040070)] };

/** The same side with spirit animals in three places, and god animals in two: the second round has none. */
export function withAnimals(side: Side): Side {
  const { attributes } = side.fighters[0];
  const spirits = [1, 3, 4].map(pos => ({ pos, base_id: 13020000 + 10 * pos, deeds: [{ hurt: 40, to: 'three' as const }], attributes }));
  return { ...side, companions: [...spirits, ...godCompanions(artefacts, attributes)] };
}
