/** Silk bags: whom they suit, which places are open, and what they do. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../resource/config/game/hero_jinnang_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import { HOLIYS_SGC, HSLIKNS_SGC } from '../../../src/core/lists/HeroConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Random } from '../../battle/random.ts';
import { together } from './heroes.ts';
import type { Role } from '../../role.ts';

interface BagRow {
  limit: number[];
  attr: AttributeMap;
}

const bags = table.infoBase as Record<number, BagRow | undefined>;
const places: Record<number, { need_role_lev: number } | undefined> = table.pos;
/** What some of them do besides, for some heroes. */
const favours: { item_id: number; hero: number[]; attr: AttributeMap }[] = Object.values(table.desc);

export const isSilkBag = (baseId: number): boolean => baseId in bags;
export const isOpenFor = ({ lev }: Readonly<Role>, place: number): boolean => lev >= (places[place]?.need_role_lev ?? Infinity);
export const canWearSilk = ({ star }: HeroInfo): boolean => star >= HSLIKNS_SGC;

/** Whether it is made for a hero, who wears no other of its kind. */
export const suits = ({ base_id, jinnang_list }: HeroInfo, bagId: number): boolean =>
  (!bags[bagId]!.limit.length || bags[bagId]!.limit.includes(base_id)) && jinnang_list.every(one => one.base_id !== bagId);

/** Of the rarest all heroes of a player together wear one each. */
export const isTaken = ({ heroes }: Readonly<Role>, bagId: number): boolean =>
  HOLIYS_SGC.includes(bagId) && heroes.some(hero => hero.jinnang_list.some(one => one.base_id === bagId));

export const silkGains = ({ base_id, jinnang_list }: Pick<HeroInfo, 'base_id' | 'jinnang_list'>): AttributeMap => together(...jinnang_list.flatMap(one => [
  bags[one.base_id]?.attr, ...favours.filter(({ item_id, hero }) => item_id === one.base_id && hero.includes(base_id)).map(({ attr }) => attr),
]));

const colorOf = (bagId: number) => (items.get_data as Record<number, { color: number }>)[bagId].color;

/** Half of the open places are filled at first, later most, and with better ones. */
export function dressInSilk(role: Role, random: Random): void {
  const open = Object.keys(places).map(Number).filter(place => isOpenFor(role, place));
  const share = Math.min(.8, .5 + (role.lev - 70) / 100);
  const best = role.lev < 80 ? 3 : role.lev < 100 ? 4 : 5;
  const known = Object.keys(bags).map(Number).filter(id => colorOf(id) <= best && !HOLIYS_SGC.includes(id));
  for (const hero of role.heroes.filter(canWearSilk)) for (const pos of open) {
    if (random.next() > share) continue;
    const [base_id] = random.some(known.filter(id => suits(hero, id)), 1);
    if (base_id) hero.jinnang_list.push({ id: 100 * hero.id + pos, base_id, pos, exattr: [] });
  }
}
