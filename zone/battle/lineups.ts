/** Who goes into a battle: a player's heroes, or those of a unit. */
import units from '../../resource/config/game/unit_data.json' with { type: 'json' };
import { getFighting } from '../../src/core/global/fighting.ts';
import { embattleType } from '../../src/core/lists/EmbattleConst.ts';
import type { AttributeMap } from '../../src/core/role/AttrNameConst.ts';
import type { UnitHeroRow } from '../../src/core/role/RoleModel.ts';
import { int64 } from '../../src/net/int64.ts';
import { companionsOf } from '../rules/companions/companions.ts';
import { gainsOf, usualGrowth } from '../rules/heroes/gains.ts';
import { attributesOf, haloOfTeam, resonanceOf, together } from '../rules/heroes/heroes.ts';
import { lineUpOf, type Places } from '../rules/battles/lineups.ts';
import type { Role } from '../role.ts';
import type { Side } from './sides.ts';

const unitNames: Record<number, { name: string }> = units.unit;
/**
 * `strength`: how much of their attributes they have, in percent, before they grow as players usually do; `life`: all that a boss has,
 * however strong it is.
 */
const unitHeroes: (UnitHeroRow & { strength?: number; life?: number })[] = Object.values(units.hero);

/** All that the heroes of a side bring into a battle. What is told of their power leaves out what they gain by standing together. */
export const strengthOf = ({ fighters }: Pick<Side, 'fighters'>): number => fighters.reduce((sum, { attributes }) => sum + getFighting(attributes), 0);

const multiplied = (attributes: AttributeMap, factor: number): AttributeMap =>
  Object.fromEntries(Object.entries(attributes).map(([key, value]) => [key, Math.round(value * factor)]));

/** A player's heroes of a line-up, at their places. */
export const sideOf = (role: Readonly<Role>, kind: number = embattleType.base): Side => sideAt(role, lineUpOf(role, kind));

/** The same for any places; all heroes are there. */
export function sideAt(role: Readonly<Role>, places: Places): Side {
  const standing = places.map(({ pos, id }) => ({ ...role.heroes.find(one => one.id === id)!, pos }));
  const resonance = resonanceOf(standing);
  const halo = haloOfTeam(standing);
  const gains = gainsOf(role);
  let fc = 0;
  const fighters = standing.map(hero => {
    const { base_id, lev, star, stage, wake_lev, skin_id, dragon_vein_status, pos } = hero;
    const alone = gains(hero);
    fc += getFighting(attributesOf(hero, alone));
    const attributes = attributesOf(hero, together(alone, resonance(hero), halo.attr));
    return { base_id, lev, star, stage, wake_lev, skin_id, dragon_vein_status, pos, attributes };
  });
  const { rid, name, zone_id, sex, looks } = role;
  return { id: rid, name, zone_id, sex, halo_id: halo.id, fc, ga_list: [], looks, fighters, companions: companionsOf(role) };
}

/** The same heroes with a share of their attributes; what is told of their power stays. */
export function scaled(side: Side, share: number): Side {
  return { ...side, fighters: side.fighters.map(one => ({ ...one, attributes: multiplied(one.attributes, share) })) };
}

/** The same heroes with so many times what they have, and the power that follows. */
export const strengthened = (side: Side, factor: number): Side => ({ ...scaled(side, factor), fc: Math.round(side.fc * factor) });

export const isUnit = (id: number): boolean => id in unitNames;

/** The enemies that the tables know under a number. */
export function sideOfUnit(unit: number): Side {
  const standing = unitHeroes.filter(({ id }) => id === unit).map(({ hero_base_id, ...hero }) => ({ ...hero, base_id: hero_base_id }));
  const resonance = resonanceOf(standing);
  const halo = haloOfTeam(standing);
  let fc = 0;
  const fighters = standing.map(({ base_id, lev, star, stage, wake_lev, pos, strength = 100, life }) => {
    const grown = (more?: AttributeMap) => multiplied(attributesOf({ base_id, lev, stage, star }, more), strength / 100 * usualGrowth(lev));
    fc += getFighting(grown());
    const attributes = grown(together(resonance({ base_id, star }), halo.attr));
    return { base_id, lev, star, stage, wake_lev, skin_id: 0, pos, attributes, life };
  });
  const { name } = unitNames[unit];
  return { id: new int64(0, 0), name, zone_id: 0, sex: 0, halo_id: halo.id, fc, ga_list: [], looks: [], fighters };
}
