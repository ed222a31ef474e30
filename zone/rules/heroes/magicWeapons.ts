/** Magic weapons: what their stars cost, who can wear them, and what they do for him; their book, and the resonances between them. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../resource/config/game/magic_weapon_data.json' with { type: 'json' };
import { MAGIC_WEAPON_ATT_ID_1, MAGIC_WEAPON_MAX_STAR } from '../../../src/core/lists/HeroConst.ts';
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { fodder, type WeaponCost, weaponCosts } from '../../../src/features/heroes/magicWeapons/operations/costs.ts';
import type {
  MagicWeaponBookRow, MagicWeaponResonanceRow, MagicWeaponStarRow,
} from '../../../src/features/heroes/magicWeapons/operations/MagicWeaponTables.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Random } from '../../battle/random.ts';
import { levelFor } from '../functions.ts';
import { together } from './heroes.ts';
import type { Gain } from '../items.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';

const stars: MagicWeaponStarRow[] = Object.values(table.magicWeaponUpStar) as unknown as MagicWeaponStarRow[];
const resonances = Object.values(table.magicWeaponResonance) as unknown as MagicWeaponResonanceRow[];
const books: Record<number, MagicWeaponBookRow | undefined> = table.magicWeaponBook as unknown as Record<number, MagicWeaponBookRow>;
const places: Record<number, { star: number } | undefined> = table.magicWeaponPos;

/** A weapon with so many stars; none above the last. */
export const weaponRow = (baseId: number, star: number): MagicWeaponStarRow | undefined =>
  stars.find(one => one.base_id === baseId && one.star === star);

/** The stars of a weapon; -1 before it is activated. */
export const weaponStar = ({ magic_weapons }: Readonly<Role>, baseId: number): number => magic_weapons.find(one => one.item_id === baseId)?.star ?? -1;

/** An activated weapon as it is now. */
const present = (role: Readonly<Role>, baseId: number) => weaponRow(baseId, weaponStar(role, baseId));

// ---- growing

const gradeOf = (itemId: number): number | undefined =>
  weaponRow(itemId, 0)?.color ?? Object.keys(fodder).map(Number).find(color => fodder[color]!.includes(itemId));

/** Whether material is just what a star costs: the weapon's own copies first, the rest by grades. */
export function isPaidBy({ base_id, loss }: MagicWeaponStarRow, material: readonly Gain[]): boolean {
  const owed = weaponCosts(base_id, loss);
  const own = owed.reduce((sum, cost) => sum + (cost.base_id ? cost.num! : 0), 0);
  const given = new Map<number | undefined, number>([[gradeOf(base_id), -own]]);
  for (const { base_id: id, num } of material) given.set(gradeOf(id), (given.get(gradeOf(id)) ?? 0) + num);
  for (const { color, num } of owed.filter((cost): cost is Required<WeaponCost> => !!cost.color)) given.set(color, (given.get(color) ?? 0) - num);
  const copies = material.find(one => one.base_id === base_id)?.num ?? 0;
  return copies >= own && [...given.values()].every(rest => rest === 0);
}

/** A weapon is activated, or gains a star; also on those who wear it. */
export function setWeaponStar(role: Role, baseId: number, star: number): void {
  role.magic_weapons = [...role.magic_weapons.filter(one => one.item_id !== baseId), { item_id: baseId, star }];
  for (const hero of role.heroes) {
    hero.magic_weapon_list = hero.magic_weapon_list.map(one => one.base_id === baseId ? { ...one, star } : one);
  }
}

// ---- wearing

/** A place, and the weapon for it. */
type Place = { pos: number; item_id: number };

export const isOpenFor = ({ star }: HeroInfo, pos: number): boolean => star >= (places[pos]?.star ?? Infinity);

const wears = ({ magic_weapon_list }: HeroInfo, baseId: number) => magic_weapon_list.some(one => one.base_id === baseId);

/** Whether a weapon can serve a hero besides all others who wear it. */
export const isFreeFor = (role: Readonly<Role>, hero: HeroInfo, baseId: number): boolean =>
  role.heroes.filter(one => one !== hero && wears(one, baseId)).length < (present(role, baseId)?.wear ?? 0);

/** A hero wears weapons in places; what he had there, and the same weapons elsewhere, he lays down. */
export function wear(role: Readonly<Role>, hero: HeroInfo, list: readonly Place[]): void {
  const others = hero.magic_weapon_list.filter(one => !list.some(({ pos, item_id }) => pos === one.pos || item_id === one.base_id));
  const added = list.map(({ pos, item_id }) => ({ base_id: item_id, star: weaponStar(role, item_id), pos }));
  hero.magic_weapon_list = [...others, ...added].sort((one, other) => one.pos - other.pos);
}

export const weaponsWorn = ({ magic_weapon_list }: HeroInfo): AttributeMap =>
  together(...magic_weapon_list.map(({ base_id, star }) => weaponRow(base_id, star)?.attr));

// ---- their book, and resonances

/** Each star of each weapon has added to them. */
export const bookPoints = (role: Readonly<Role>): number =>
  stars.reduce((sum, { base_id, star, manual_num }) => star <= weaponStar(role, base_id) ? sum + manual_num : sum, 0);

export const canRaiseBook = (role: Readonly<Role>): boolean => (books[role.weapon_book_lev + 1]?.manual_num_sum ?? Infinity) <= bookPoints(role);
export const isLastBookLevel = ({ weapon_book_lev }: Readonly<Role>): boolean => !books[weapon_book_lev + 1];

const resonanceRow = (groupId: number, star: number) => resonances.find(one => one.group_id === groupId && one.star === star);

/** The next star of a resonance, if its weapons have come far enough. */
export function nextResonance(role: Readonly<Role>, groupId: number): number | undefined {
  const star = (role.weapon_resonances.find(one => one.group_id === groupId)?.star ?? -1) + 1;
  const members: number[] = JSON.parse(resonanceRow(groupId, star)?.array ?? '[]');
  return members.length && members.every(baseId => weaponStar(role, baseId) >= star) ? star : undefined;
}

export function setResonance(role: Role, groupId: number, star: number): void {
  role.weapon_resonances = [...role.weapon_resonances.filter(one => one.group_id !== groupId), { group_id: groupId, star }];
}

/** What all heroes gain by the book and by resonances. */
export function bookGains(role: Readonly<Role>): AttributeMap {
  const points = bookPoints(role);
  const each: AttributeMap = table.magicWeaponBookValAtt[MAGIC_WEAPON_ATT_ID_1].attr;
  return together(
    Object.fromEntries(Object.entries(each).map(([id, value]) => [id, value * points])), books[role.weapon_book_lev]?.attr,
    ...role.weapon_resonances.map(({ group_id, star }) => resonanceRow(group_id, star)?.attr),
  );
}

/** What clients know of all that. */
export const weaponBook = keptByClient(32000, role => ({
  lv: role.weapon_book_lev, val: bookPoints(role), magic_weapon_list: role.magic_weapons, resonance_list: role.weapon_resonances,
}));

// ---- the zone's people

/** The level of the role that opens them. */
export const firstLevel = levelFor(FunOpenType.FA_BAO);
const colorOf = (baseId: number) => (items.get_data as Record<number, { color: number }>)[baseId].color;

/** From a common weapon or two to all of them; they gain stars, the common ones first, and serve who comes first. */
export function dressInMagicWeapons(role: Role, random: Random): void {
  if (role.lev < firstLevel) return;
  const progress = (role.lev - firstLevel) / 82;
  for (const { base_id } of stars.filter(({ star }) => !star)) {
    const rarity = colorOf(base_id) - 3;
    if (random.next() < .6 + .5 * progress - rarity * .25) {
      setWeaponStar(role, base_id, Math.max(0, Math.min(MAGIC_WEAPON_MAX_STAR, Math.floor(1 + progress * 6 - rarity * 1.8))));
    }
  }
  for (const hero of role.heroes) wear(role, hero, bestWeaponsFor(role, hero));
  while (canRaiseBook(role)) role.weapon_book_lev++;
  for (const { group_id } of resonances.filter(({ star }) => !star)) {
    for (let next = nextResonance(role, group_id); next !== undefined; next = nextResonance(role, group_id)) setResonance(role, group_id, next);
  }
}

/** The best that a hero can have, in his open places. */
export function bestWeaponsFor(role: Readonly<Role>, hero: HeroInfo): Place[] {
  const best = role.magic_weapons.map(({ item_id }) => item_id).filter(id => isFreeFor(role, hero, id))
    .sort((one, other) => colorOf(other) - colorOf(one) || weaponStar(role, other) - weaponStar(role, one) || one - other);
  const open = Object.keys(places).map(Number).filter(pos => isOpenFor(hero, pos));
  return open.slice(0, best.length).map((pos, index) => ({ pos, item_id: best[index] }));
}
