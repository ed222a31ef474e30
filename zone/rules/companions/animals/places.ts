/** Deployed animals strike in battles: each in its round. */
import type { SpiritAnimalInfo } from '../../../../src/net/schema/companions/spiritAnimals.ts';
import type { AttributeMap } from '../../../../src/core/role/AttrNameConst.ts';
import type { AnimalSkillRow } from '../../../../src/features/companions/spiritAnimals/rows.ts';
import type { Companion } from '../../../battle/sides.ts';
import type { Aim } from '../../../battle/skills.ts';
import type { Role } from '../../../role.ts';
import { animalOf } from './growth.ts';
import { places, skillRows } from './tables.ts';

/** Whom each animal strikes. */
const prey: Record<number, Exclude<Aim, 'struck'>> = {
  13020010: 'one', 13020020: 'front', 13020030: 'back', 13020040: 'one', 13020050: 'all', 13020060: 'weakest', 13020070: 'three', 13020080: 'column',
};

export const isPlaceOpen = ({ lev, spirit_animals }: Readonly<Role>, pos: number): boolean => {
  const { lv = Infinity, wake_up_num = 0 } = places[pos] ?? {};
  return lev >= lv && spirit_animals.filter(({ wake_up }) => wake_up).length >= wake_up_num;
};

const skillOf = ({ base_id, star }: SpiritAnimalInfo): AnimalSkillRow | undefined =>
  skillRows.findLast(row => row.base_id === base_id && row.performance && row.star <= star);

/** By place, with the attributes that heroes lend them. */
export const spiritCompanions = (role: Readonly<Role>, attributes: AttributeMap): Companion[] =>
  role.animal_places.flatMap(({ pos, base_id }) => {
    const animal = animalOf(role, base_id);
    const skill = animal && skillOf(animal);
    return skill ? [{ pos, base_id, deeds: [{ hurt: (animal.wake_up ? skill.wake_hurt : skill.hurt)!, to: prey[base_id] }], attributes }] : [];
  });

/** As other players see them. */
export const deployedAnimals = (role: Readonly<Role>): { base_id: number; lev: number; star: number }[] =>
  role.animal_places.flatMap(({ base_id }) => {
    const animal = animalOf(role, base_id);
    return animal ? [{ base_id, lev: animal.stage, star: animal.star }] : [];
  });
