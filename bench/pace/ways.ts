/** What a player's team has by each way to grow, in percent of what its heroes have by themselves. */
import { getFighting } from '../../src/core/global/fighting.ts';
import { embattleType } from '../../src/core/lists/EmbattleConst.ts';
import type { AttributeMap } from '../../src/core/role/AttrNameConst.ts';
import type { HeroInfo } from '../../src/net/schema/heroes/hero.ts';
import type { Role } from '../../zone/role.ts';
import { animalGains } from '../../zone/rules/companions/animals/growth.ts';
import { godAnimalGains } from '../../zone/rules/companions/godAnimals/growth.ts';
import { realmGains } from '../../zone/rules/goals/realm.ts';
import { activityGains } from '../../zone/rules/guilds/guildActivity.ts';
import { skillGains } from '../../zone/rules/guilds/guildSkills.ts';
import { destinyGains, godPowerGains } from '../../zone/rules/heroes/destiny.ts';
import { weaponGains } from '../../zone/rules/heroes/divineWeapons.ts';
import { equipmentGains } from '../../zone/rules/heroes/equipment.ts';
import { pairGains, swordGains } from '../../zone/rules/heroes/flyingSwords.ts';
import { type Basis, basisOf, gainsOf } from '../../zone/rules/heroes/gains.ts';
import { handbookGains } from '../../zone/rules/heroes/handbook.ts';
import { attributesOf, starStagesOf, together } from '../../zone/rules/heroes/heroes.ts';
import { skinGains } from '../../zone/rules/heroes/heroSkins.ts';
import { jadeGains } from '../../zone/rules/heroes/jade.ts';
import { bookGains, weaponsWorn } from '../../zone/rules/heroes/magicWeapons.ts';
import { sealGains } from '../../zone/rules/heroes/seals.ts';
import { silkGains } from '../../zone/rules/heroes/silkBags.ts';
import { teamGains } from '../../zone/rules/social/teams/levels.ts';

type Way = (hero: HeroInfo, basis: Basis, role: Readonly<Role>) => AttributeMap;

const ways: Record<string, Way> = {
  equipment: equipmentGains,
  realms: (_, __, role) => realmGains(role),
  divine: weaponGains,
  seals: sealGains,
  magic: (hero, basis, role) => together(weaponsWorn(hero), bookGains(role)),
  arts: skillGains,
  destiny: (hero, _, role) => together(destinyGains(role), godPowerGains(hero)),
  friends: (_, __, role) => together(teamGains(role), activityGains(role)),
  animals: (_, __, role) => animalGains(role),
  swords: (hero, basis, role) => together(swordGains(hero), pairGains(role)),
  silk: silkGains,
  jade: jadeGains,
  artefacts: (_, __, role) => godAnimalGains(role),
  handbook: (_, __, role) => handbookGains(role),
  skins: skinGains,
  starSteps: starStagesOf,
};

/** `alone` is the power of his heroes by themselves. */
export function waysOf(role: Readonly<Role>): Record<string, number> {
  const team = role.heroes.filter(one => one.field_list.some(({ type }) => type === embattleType.base));
  const basis = basisOf(role);
  const all = gainsOf(role, basis);
  const power = (more: (hero: HeroInfo) => AttributeMap) => team.reduce((sum, hero) => sum + getFighting(attributesOf(hero, more(hero))), 0);
  const alone = power(() => ({}));
  const share = (more: (hero: HeroInfo) => AttributeMap) => Math.round(1000 * (power(more) / alone - 1)) / 10;
  return { alone, all: share(all), ...Object.fromEntries(Object.entries(ways).map(([name, way]) => [name, share(hero => way(hero, basis, role))])) };
}
