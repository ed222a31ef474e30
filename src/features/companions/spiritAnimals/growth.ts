/** How strong animals are: one sum for the screens, and for what heroes gain by them. */
import {
  ATT_BASE_RATIO, type AttributeMap, calBaseKeyAttr, Player_dmg, Player_dmg_enhance, Player_dmg_reduce, Player_hp_max, Player_phy_def,
  Player_pvp_dmg_enhance, Player_pvp_dmg_reduce, Player_spell_def,
} from '../../../core/role/AttrNameConst.ts';
import type { AnimalBookRow, AnimalStageRow, AnimalStarRow } from './rows.ts';
import { costKeyArr } from './SpiritAnimalConst.ts';

/** What they share with all heroes. */
export const baseAttributes = [Player_hp_max, Player_dmg, Player_phy_def, Player_spell_def];
export const specialAttributes = [Player_pvp_dmg_enhance, Player_pvp_dmg_reduce, Player_dmg_enhance, Player_dmg_reduce];

/** So much of it each hero gains. */
const heroShare = .2;

function add(sum: AttributeMap, more: AttributeMap | undefined, times = 1): void {
  for (const id in more) sum[id] = (sum[id] ?? 0) + more[id] * times;
}

/** An animal by itself: its stars, its stage, and all that it was ever fed, by material; its rates have raised the others. */
export function attributesOfAnimal(stars: AnimalStarRow | undefined, stage: AnimalStageRow | undefined, fed: (material: number) => number): AttributeMap {
  const sum: AttributeMap = {};
  for (const key of stage ? costKeyArr : []) add(sum, stage![`${key}_attr`], fed(stage![`${key}_base`]));
  add(sum, stage?.stage_attr);
  add(sum, stars?.attr);
  calBaseKeyAttr(sum, baseAttributes);
  return sum;
}

/** All animals of a player together with their entries in the handbook, which raise each other. */
export function attributesOfAll(animals: readonly AttributeMap[], entries: readonly AnimalBookRow[]): AttributeMap {
  const [own, book]: AttributeMap[] = [{}, {}];
  for (const one of animals) add(own, one);
  for (const { attr } of entries) add(book, attr);
  const rate = ATT_BASE_RATIO + entries.reduce((sum, { all_rate }) => sum + all_rate, 0);
  return Object.fromEntries([
    ...baseAttributes.map(id => [id, (own[id] ?? 0) + Math.round((book[id] ?? 0) * rate / ATT_BASE_RATIO)]),
    ...specialAttributes.map(id => [id, (own[id] ?? 0) + (book[id] ?? 0)]),
  ]);
}

/** What each hero gains by all of them. */
export const shareOfHeroes = (all: AttributeMap): AttributeMap =>
  Object.fromEntries(Object.entries(all).map(([id, value]) => [id, Math.floor(value * heroShare)]));
