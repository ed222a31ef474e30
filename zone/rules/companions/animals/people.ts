/** The zone's people keep spirit animals too. */
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import type { Random } from '../../../battle/random.ts';
import { levelFor } from '../../functions.ts';
import type { Role } from '../../../role.ts';
import { activate, feed } from './growth.ts';
import { isPlaceOpen } from './places.ts';
import { animalIds, awakenings, places, stageRow } from './tables.ts';
import { costKeyArr } from '../../../../src/features/companions/spiritAnimals/SpiritAnimalConst.ts';

/** One at first, and another one with every fifth level; each level brings all of them on. */
export function keepAnimals(role: Role, random: Random): void {
  const since = role.lev - levelFor(FunOpenType.SPIRIT_ANIMAL);
  if (since < 0) return;
  for (const baseId of random.some([...animalIds], Math.min(animalIds.length, 1 + Math.floor(since / 5)))) {
    const animal = activate(role, baseId);
    const { wake_up_star, star_limit } = awakenings[baseId]!;
    animal.star = Math.min(star_limit, Math.floor(since * .28));
    animal.wake_up = Number(animal.star > wake_up_star);
    const row = stageRow(baseId, animal.star)!;
    for (const key of costKeyArr) feed(animal, row[`${key}_base`], row[`${key}_limit`]);
    role.animal_book.push({ base_id: baseId, star: animal.star });
  }
  const open = Object.keys(places).map(Number).filter(pos => isPlaceOpen(role, pos));
  role.animal_places = role.spirit_animals.slice(0, open.length).map(({ base_id }, index) => ({ pos: open[index], base_id }));
}
