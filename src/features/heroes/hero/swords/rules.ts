/** What the client and the zone reckon alike about flying swords. */
import { type AttributeMap, Player_dmg, Player_hp_max } from '../../../../core/role/AttrNameConst.ts';
import type { MountStarRow } from '../gear/TrinketTables.ts';

/** The keys of a sword's level and star in their tables. */
export const swordLevelKey = (color: number, level: number): number => 1000 * color + level;
export const swordStarKey = (color: number, star: number): number => 100 * color + star;
/** The key of the skill that a sword has with so many stars. */
export const swordSkillKey = (baseId: number, star: number): number => 100 * baseId + star;

/** The heroes for whom a sword is made; none: it suits all. */
export const heroesFor = ({ suit_hero }: { suit_hero: string }): number[] => suit_hero.split(',').filter(Boolean).map(Number);

/** What a level gives with a star, which raises attack and life by one rate, all else by another. */
export function swordAttributes(level: { attr: AttributeMap } | undefined, star: MountStarRow | undefined): AttributeMap {
  const rateOf = (id: number) => Number((id === Player_dmg || id === Player_hp_max ? star?.attr_per_1 : star?.attr_per_2) || 0);
  return Object.fromEntries(Object.entries(level?.attr ?? {}).map(([id, value]) => [id, Math.round(value! * (1 + rateOf(Number(id)) / 10000))]));
}
