/** Spirit animals grow by their pieces and by what they are fed, and strengthen all heroes. */
import type { AttributeMap } from '../../../../src/core/role/AttrNameConst.ts';
import type { SpiritAnimalInfo } from '../../../../src/net/schema/companions/spiritAnimals.ts';
import { attributesOfAll, attributesOfAnimal, shareOfHeroes } from '../../../../src/features/companions/spiritAnimals/growth.ts';
import type { AnimalStageRow, AnimalStarRow } from '../../../../src/features/companions/spiritAnimals/rows.ts';
import { costKeyArr } from '../../../../src/features/companions/spiritAnimals/SpiritAnimalConst.ts';
import type { Role } from '../../../role.ts';
import { awakenings, bookRow, stageRow, starRow, starRows } from './tables.ts';

export const animalOf = ({ spirit_animals }: Readonly<Role>, baseId: number): SpiritAnimalInfo | undefined =>
  spirit_animals.find(one => one.base_id === baseId);

export const bookStar = ({ animal_book }: Readonly<Role>, baseId: number): number => animal_book.find(one => one.base_id === baseId)?.star ?? -1;

// ---- stars

/** The step that comes next; none after the last star. */
export function nextStep({ base_id, star, star_lv }: SpiritAnimalInfo): AnimalStarRow | undefined {
  return starRows[starRow(base_id, star, star_lv)!.id + 1];
}

/** It has to be awakened before its stars go on. */
export const isAwakeningDue = ({ base_id, star, star_lv, wake_up }: SpiritAnimalInfo): boolean =>
  !wake_up && !star_lv && awakenings[base_id]?.wake_up_star === star;

/** An animal joins the player. */
export function activate(role: Role, base_id: number): SpiritAnimalInfo {
  const animal = { base_id, star: 0, star_lv: 0, wake_up: 0, stage: 0, stage_material_list: fodderOf(stageRow(base_id, 0)!) };
  role.spirit_animals.push(animal);
  return animal;
}

const fodderOf = (row: AnimalStageRow) => costKeyArr.map(key => ({ material_id: row[`${key}_base`], value: 0 }));

// ---- stages

/** How much of a material its stages still take, up to the last one; 0 of what it doesn't eat. */
export function appetite({ base_id, stage, stage_material_list }: SpiritAnimalInfo, material: number): number {
  let last = stageRow(base_id, stage)!;
  for (let next; (next = stageRow(base_id, last.stage + 1));) last = next;
  const key = costKeyArr.find(one => last[`${one}_base`] === material);
  return key ? last[`${key}_limit`] - stage_material_list.find(one => one.material_id === material)!.value : 0;
}

/** What it eats stays with it; it rises by as many stages as that suffices for. */
export function feed(animal: SpiritAnimalInfo, material: number, num: number): void {
  const { base_id, stage_material_list: fed } = animal;
  fed.find(one => one.material_id === material)!.value += num;
  const isReached = (row: AnimalStageRow) =>
    costKeyArr.every(key => fed.find(one => one.material_id === row[`${key}_base`])!.value >= row[`${key}_limit`]);
  for (let next; (next = stageRow(base_id, animal.stage + 1)) && isReached(next);) animal.stage++;
}

// ---- what heroes gain

/** What all heroes gain by all animals, and by the handbook. */
export function animalGains(role: Readonly<Role>): AttributeMap {
  if (!role.spirit_animals.length) return {};
  const own = role.spirit_animals.map(({ base_id, star, star_lv, stage, stage_material_list }) =>
    attributesOfAnimal(starRow(base_id, star, star_lv), stageRow(base_id, stage), material => stage_material_list.find(one => one.material_id === material)?.value ?? 0));
  const entries = role.spirit_animals.flatMap(({ base_id }) => bookRow(base_id, bookStar(role, base_id)) ?? []);
  return shareOfHeroes(attributesOfAll(own, entries));
}
