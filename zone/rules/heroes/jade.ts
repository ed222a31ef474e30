/** Jade: which places are open to a hero, how it grows, and what it does. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../resource/config/game/hero_jade_data.json' with { type: 'json' };
import { EItmGp, IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Random } from '../../battle/random.ts';
import { levelOf } from './growth.ts';
import { together } from './heroes.ts';
import type { Item } from '../items.ts';
import type { Role } from '../../role.ts';

type Jade = Pick<Item, 'base_id' | 'exattr'>;

interface PlaceRow {
  need_role_lev: number;
  need_star: number;
  need_type: number;
}

const { ysLev, ysExp } = IEquipAttrType;
const kinds = items.get_data as Record<number, { group: number; type: number; color: number }>;
const places: Record<number, PlaceRow | undefined> = table.hero_jade_pos;
const steps: Record<number, { exp: number; back_exp: number }> = table.hero_jade_lev;
const sheets = table.hero_jade_data as unknown as Record<number, { attr: AttributeMap } | undefined>;
const materials: Record<number, { exp: number } | undefined> = table.hero_jade_exp;
const types: Record<number, { jade_type: number }> = table.hero_jade_type;

const isJade = (baseId: number) => kinds[baseId].group === EItmGp.gp25;

export const jadePlaces = Object.keys(places).map(Number);

/** Whether a hero of this player can wear jade in a place. */
export function isOpenTo({ star }: HeroInfo, { lev }: Readonly<Role>, place: number): boolean {
  const row = places[place];
  return !!row && lev >= row.need_role_lev && star >= row.need_star;
}

/** Whether a piece is jade that goes into a place. */
export const fits = (baseId: number, place: number): boolean => isJade(baseId) && kinds[baseId].type === places[place]?.need_type;

// ---- strengthening

const stepOf = ({ base_id }: Jade, level: number) => {
  const { type, color } = kinds[base_id];
  return steps[1000 * types[type].jade_type + 100 * color + level];
};

const highestOf = ({ base_id }: Jade): number => {
  const { type, color } = kinds[base_id];
  return Object.values(table.hero_jade_limit).find(row => row.type === type && row.color === color)?.stren_lev ?? 0;
};

export const isStrongest = (jade: Jade): boolean => levelOf(jade, ysLev) >= highestOf(jade);

/** The experience in one piece of what is fed to a jade; nothing in what it doesn't take. */
export function experienceIn(food: Item, jade: Jade): number {
  if (kinds[food.base_id].type !== kinds[jade.base_id].type) return 0;
  if (isJade(food.base_id)) return stepOf(food, levelOf(food, ysLev)).back_exp + levelOf(food, ysExp);
  return kinds[food.base_id].group === EItmGp.gp26 ? materials[food.base_id]?.exp ?? 0 : 0;
}

/** Answers the level that a jade has with so much more experience, and what is left inside it: at the highest all that is over. */
export function grown(jade: Jade, experience: number): { lev: number; exp: number } {
  const highest = highestOf(jade);
  let lev = levelOf(jade, ysLev);
  let exp = levelOf(jade, ysExp) + experience;
  for (; lev < highest && exp >= stepOf(jade, lev).exp; lev++) exp -= stepOf(jade, lev).exp;
  return { lev, exp };
}

// ---- what it does

export const jadeGains = ({ jade_list }: HeroInfo): AttributeMap =>
  together(...jade_list.map(one => sheets[100 * one.base_id + levelOf(one, ysLev)]?.attr));

/** A few pieces at first; who has come far has filled most places, and strengthened what lies there. */
export function dressInJade(role: Role, random: Random): void {
  const share = Math.min(.7, (role.lev - 62) / 40);
  const color = role.lev < 100 ? 4 : 5;
  for (const hero of role.heroes) for (const pos of jadePlaces.filter(place => isOpenTo(hero, role, place))) {
    if (random.next() > share) continue;
    const base_id = Object.keys(kinds).map(Number).find(id => fits(id, pos) && kinds[id].color === color)!;
    const lev = Math.min(highestOf({ base_id, exattr: [] }), Math.floor((role.lev - 65) / 15));
    hero.jade_list.push({ id: 100 * hero.id + 20 + pos, base_id, pos, exattr: [{ type: ysLev, target: 0, value: lev, desc: '' }] });
  }
}
