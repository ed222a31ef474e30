/** Who strikes along in a player's battles. */
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { Companion } from '../../battle/sides.ts';
import type { Role } from '../../role.ts';
import { together } from '../heroes/heroes.ts';
import { spiritCompanions } from './animals/places.ts';
import { godCompanions } from './godAnimals/blows.ts';

/** So many heroes, the strongest, lend them their strength. */
const lenders = 6;

export function companionsOf(role: Readonly<Role>): Companion[] {
  if (!role.animal_places.length && !role.god_places.length) return [];
  const strongest = role.heroes.toSorted((one, other) => other.fc - one.fc).slice(0, lenders);
  const sum = together(...strongest.map(({ attr_list }) => Object.fromEntries(attr_list.map(({ key, value }) => [key, value]))));
  const attributes: AttributeMap = Object.fromEntries(Object.entries(sum).map(([id, value]) => [id, value / strongest.length]));
  return [...spiritCompanions(role, attributes), ...godCompanions(role, attributes)];
}
