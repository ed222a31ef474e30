/** What heroes have by other means than level, stage and star: shown power and battles both take it from here. */
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { animalGains } from '../companions/animals/growth.ts';
import { godAnimalGains } from '../companions/godAnimals/growth.ts';
import { destinyGains, godPowerGains } from './destiny.ts';
import { pairGains, swordGains } from './flyingSwords.ts';
import { weaponGains } from './divineWeapons.ts';
import { equipmentGains } from './equipment.ts';
import { activityGains } from '../guilds/guildActivity.ts';
import { skillGains } from '../guilds/guildSkills.ts';
import { handbookGains } from './handbook.ts';
import { starStagesOf, together } from './heroes.ts';
import { skinGains } from './heroSkins.ts';
import { jadeGains } from './jade.ts';
import { bookGains, weaponsWorn } from './magicWeapons.ts';
import { realmGains } from '../goals/realm.ts';
import type { Role } from '../../role.ts';
import { sealGains } from './seals.ts';
import { silkGains } from './silkBags.ts';
import { teamGains } from '../social/teams/levels.ts';

/** What a player has for all his heroes alike. A feature that gives them something adds a line here. */
const common: ((role: Readonly<Role>) => AttributeMap)[] = [
  handbookGains, pairGains, destinyGains, bookGains, realmGains, activityGains, animalGains, godAnimalGains, teamGains,
];

/** Of all that a player has, what his heroes have depends on this alone. */
export interface Basis extends Pick<Role, 'lev' | 'arts' | 'country_pass_sum' | 'hero_skins'> {
  shared: AttributeMap;
}

export const basisOf = (role: Readonly<Role>): Basis => {
  const { lev, arts, country_pass_sum, hero_skins } = role;
  return { lev, arts, country_pass_sum, hero_skins, shared: together(...common.map(gains => gains(role))) };
};

/** What a hero has for itself: what it wears, or what its career or faction brings it. Or here. */
const own: ((hero: HeroInfo, basis: Basis) => AttributeMap)[] = [starStagesOf, equipmentGains, weaponGains, silkGains, jadeGains, sealGains, swordGains, skinGains, godPowerGains, weaponsWorn, skillGains];

/** Answers for each hero of a player what it has; what is common to all is reckoned once. */
export const gainsOf = (role: Readonly<Role>, basis = basisOf(role)) => (hero: HeroInfo): AttributeMap =>
  together(basis.shared, ...own.map(gains => gains(hero, basis)));

/**
 * By how much all of this strengthens an ordinary player's heroes, in percent of what they are by themselves: by their level, and
 * between these in proportion. Enemies of the tables are reckoned for heroes by themselves, and have as much more. Whoever gives
 * players a new means adds its share here; `npm run pace` shows what comes of it.
 */
const usual: readonly (readonly [lev: number, percent: number])[] = [[10, 10], [25, 17], [45, 39], [55, 60], [70, 154]];

/** The same as a factor. */
export function usualGrowth(lev: number): number {
  const after = usual.findIndex(one => lev <= one[0]);
  const [upper, lower] = [usual.at(after)!, usual[Math.max(0, after - 1)]];
  const part = after > 0 ? (lev - lower[0]) / (upper[0] - lower[0]) : 1;
  return 1 + (lower[1] + (upper[1] - lower[1]) * part) / 100;
}
