/** Divine weapons: whose they are, how they grow, and what they do. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../resource/config/game/hero_weapon_data.json' with { type: 'json' };
import { IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Random } from '../../battle/random.ts';
import { levelOf, setLevel } from './growth.ts';
import { together } from './heroes.ts';
import type { Role } from '../../role.ts';

interface Step {
  /** So many copies, and the rest. */
  num: number;
  loss: string[];
  attr: AttributeMap;
  /** What a weapon of this level is worth when it is given up. */
  back: string[];
}

/** By kind of hero: the weapon, and the star from which it can be worn. */
const owners: Record<number, { weapon_id: number; need_star: number } | undefined> = table.base_info;
const rows = items.get_data as unknown as Record<number, { attr: AttributeMap } | undefined>;
/** By level. */
export const weaponSteps = table.strengthen as unknown as Record<number, Step | undefined>;
const talents = Object.entries(table.talent_info as Record<string, { attr?: AttributeMap }>).map(([lev, { attr }]) => ({ lev: Number(lev), attr }));
const ownTalents = table.strengthen_talent as unknown as Record<number, { lev: number; attr: AttributeMap } | undefined>;

const { weaponStren } = IEquipAttrType;

/** All heroes wear it there. */
export const weaponPlace = 1;

export const isWeapon = (baseId: number): boolean => baseId in ownTalents;
export const isWeaponOf = ({ base_id }: HeroInfo, weaponId: number): boolean => owners[base_id]?.weapon_id === weaponId;
/** The weapon of a kind of hero. */
export const weaponOf = (heroBaseId: number): number | undefined => owners[heroBaseId]?.weapon_id;
export const canWearWeapon = ({ base_id, star }: HeroInfo): boolean => star >= (owners[base_id]?.need_star ?? Infinity);

/** A weapon, its level, and the talents that this has opened. */
export const weaponGains = ({ weapon_list }: HeroInfo): AttributeMap => together(...weapon_list.flatMap(weapon => {
  const level = levelOf(weapon, weaponStren);
  return [
    rows[weapon.base_id]?.attr, weaponSteps[level]?.attr,
    ...[...talents, ownTalents[weapon.base_id]!].filter(({ lev }) => lev <= level).map(({ attr }) => attr),
  ];
}));

/** The first are found soon after level 25; later all who have one of their own bear it, and it has grown. */
export function dressInWeapons(role: Role, random: Random): void {
  const share = Math.min(1, (role.lev - 25) / 57);
  for (const hero of role.heroes.filter(canWearWeapon)) {
    if (random.next() > share) continue;
    const weapon = { id: 100 * hero.id + 70, base_id: owners[hero.base_id]!.weapon_id, pos: weaponPlace, exattr: [] };
    setLevel(weapon, weaponStren, Math.max(0, Math.round((role.lev - 45) / 5 + random.between(-1, 1))));
    hero.weapon_list.push(weapon);
  }
}
