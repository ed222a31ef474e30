/** Destiny, which the six heroes of the highest levels carry together, and the god powers of heroes of high stars. */
import heroes from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import talentTable from '../../../resource/config/game/skill_talent_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { DestinyRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import type { Random } from '../../battle/random.ts';
import { together } from './heroes.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';

/** So many carry it. */
const bearers = 6;

export const masterLevels: Record<number, DestinyRow | undefined> = heroes.heroDestiny;

const bearersOf = (role: Readonly<Role>): HeroInfo[] =>
  role.heroes.toSorted((one, other) => other.lev - one.lev || other.star - one.star || one.id - other.id).slice(0, bearers);

/** The level that they have reached together; 0 as long as there are too few. */
export const destinyLevel = (role: Readonly<Role>): number => bearersOf(role)[bearers - 1]?.lev ?? 0;

export const destinyGains = ({ destiny_master }: Readonly<Role>): AttributeMap => masterLevels[destiny_master]?.attr ?? {};

/** What clients know of it. */
export const destinyList = keptByClient(31901, (role): Answer<31901> => ({
  res: 1, msg: '', destiny_lev: destinyLevel(role), destiny_big_lev: role.destiny_master, hero_list: bearersOf(role).map(({ id }) => ({ hero_id: id })),
}));

// ---- god powers

const places = Object.values(heroes.heroGodPowerData).map(({ pos, star, talent_ids }) => ({ pos, star, talents: JSON.parse(talent_ids) as number[] }));
const talents = talentTable.skillTalentData as unknown as Record<number, { attr: AttributeMap }>;

/** The places that a hero's stars have opened, each with the talents that it offers. */
export const openTalents = ({ star }: HeroInfo): typeof places => places.filter(place => place.star <= star);

export const isOffered = (hero: HeroInfo, { pos, talent_id }: HeroInfo['pos_talent_list'][number]): boolean =>
  openTalents(hero).some(place => place.pos === pos && place.talents.includes(talent_id));

/** Of places that are open. */
export const godPowerGains = (hero: HeroInfo): AttributeMap =>
  together(...hero.pos_talent_list.filter(one => isOffered(hero, one)).map(({ talent_id }) => talents[talent_id].attr));

// ---- the zone's people

/** They raise the master level as soon as they can, and choose their talents by taste. */
export function giveDestiny(role: Role, random: Random): void {
  while ((masterLevels[role.destiny_master + 1]?.need_all_hero_lv ?? Infinity) <= destinyLevel(role)) role.destiny_master++;
  for (const hero of role.heroes) {
    hero.pos_talent_list = openTalents(hero).map(({ pos, talents: offered }) =>
      ({ pos, talent_id: offered[Math.floor(random.next() * offered.length)] }));
  }
}
