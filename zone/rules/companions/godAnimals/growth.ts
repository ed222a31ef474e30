/** God animals grow by stones and by copies of themselves, and strengthen all heroes: the deployed ones, and pairs that were owned. */
import { IEquipAttrType } from '../../../../src/core/lists/BackpackConst.ts';
import type { AttributeMap } from '../../../../src/core/role/AttrNameConst.ts';
import { attributesAt, shareOfHeroes } from '../../../../src/features/companions/godAnimals/rules.ts';
import type { Role } from '../../../role.ts';
import { levelOf } from '../../heroes/growth.ts';
import { together } from '../../heroes/heroes.ts';
import { type Gain, gainOf, type Item, joined } from '../../items.ts';
import { kinds, levelRow, pairs, starRow } from './tables.ts';

const { godStren, godStar } = IEquipAttrType;
const iron = 62;

export const isDeployed = ({ god_places }: Readonly<Role>, id: number): boolean => god_places.some(one => one.id === id);

/** Neither grown nor deployed: it can serve as material for another one. */
export const isSpare = (role: Readonly<Role>, one: Item): boolean =>
  !isDeployed(role, one.id) && levelOf(one, godStren) === 1 && !levelOf(one, godStar);

/** They leave the player for good: nothing else gets their ids. */
export function giveAway(role: Role, gone: readonly Item[]): void {
  role.god_animals = role.god_animals.filter(one => !gone.includes(one));
  role.last_used_id = Math.max(role.last_used_id, ...gone.map(({ id }) => id));
}

/** How many copies of itself the next star takes. */
export const copiesFor = (one: Item): number => Number(/\d+/.exec(starRow(one).loss)?.[0] ?? 0);

// ---- what comes back

const times = (gains: readonly string[], count = 1): Gain[] => gains.map(gainOf).map(({ base_id, num }) => ({ base_id, num: num * count }));

/** Reborn: its pieces, those of the copies in its stars, and all that was spent on it. */
export function rebirthOf(one: Item): Gain[] {
  const star = starRow(one);
  return joined([...times(kinds[one.base_id]!.return, star.num), ...times(star.return), ...times(levelRow(one).return)]);
}

/** Broken down: the copies in its stars bring their iron too. */
export function breakingOf(one: Item): Gain[] {
  const star = starRow(one);
  return joined([...times(kinds[one.base_id]!.soul_score), ...times(levelRow(one).return), ...times(star.return)])
    .map(({ base_id, num }) => ({ base_id, num: base_id === iron ? num * star.num : num }));
}

// ---- what heroes gain

const attributesOf = (one: Item) => attributesAt(kinds[one.base_id]!, levelRow(one), starRow(one));

export function godAnimalGains({ god_places, god_animals, god_pairs }: Readonly<Role>): AttributeMap {
  if (!god_places.length && !god_pairs.length) return {};
  const deployed = god_animals.filter(({ id }) => god_places.some(one => one.id === id));
  return together(shareOfHeroes(deployed.map(attributesOf)), ...god_pairs.map(id => pairs[id]!.attr));
}
