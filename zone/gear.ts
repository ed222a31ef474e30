/** Gear on its way between the bag and heroes. A piece keeps its id and its levels, whoever wears it; none is ever lost or doubled. */
import type { HeroInfo } from '../src/net/schema/hero.ts';
import { type Item, item } from './items.ts';
import type { Role } from './role.ts';

/** Where a hero wears what: equipment, divine weapons, silk bags, seals, jade, flying swords. */
export type GearList = 'eqm_list' | 'weapon_list' | 'jinnang_list' | 'seal_list' | 'jade_list' | 'horse_list';

const gearLists: readonly GearList[] = ['eqm_list', 'weapon_list', 'jinnang_list', 'seal_list', 'jade_list', 'horse_list'];

type Worn = HeroInfo[GearList][number];

export const wornAt = (hero: HeroInfo, list: GearList, pos: number): Worn | undefined => hero[list].find(one => one.pos === pos);

/** What a hero wears in a place returns to the bag; answers whether there was anything. */
export function takeOff(role: Role, hero: HeroInfo, list: GearList, pos: number): boolean {
  const worn = wornAt(hero, list, pos);
  if (!worn) return false;
  hero[list] = hero[list].filter(one => one !== worn);
  role.items.push(item(worn.id, worn.base_id, { exattr: worn.exattr }));
  return true;
}

/** A hero puts on a piece of the bag; what he wore in its place returns there. */
export function putOn(role: Role, hero: HeroInfo, list: GearList, pos: number, piece: Item): void {
  role.take(piece, piece.quantity);
  takeOff(role, hero, list, pos);
  hero[list] = [...hero[list], { id: piece.id, base_id: piece.base_id, pos, exattr: piece.exattr }];
}

/** A hero takes over what another wears; what he wore in its place returns to the bag. Answers whether there was anything to take. */
export function takeOver(role: Role, from: HeroInfo, fromPos: number, to: HeroInfo, toPos: number, list: GearList): boolean {
  const worn = wornAt(from, list, fromPos);
  if (!worn) return false;
  from[list] = from[list].filter(one => one !== worn);
  takeOff(role, to, list, toPos);
  to[list] = [...to[list], { ...worn, pos: toPos }];
  return true;
}

/** All that a hero wears returns to the bag. */
export function strip(role: Role, hero: HeroInfo): void {
  for (const list of gearLists) for (const { pos } of hero[list]) takeOff(role, hero, list, pos);
}
