/** Gear on its way between the bag and heroes. A piece keeps its id and its levels, whoever wears it; none is ever lost or doubled. */
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { AnswerNumber, Ask } from '../../../src/net/schema/index.ts';
import { refuse } from '../../desk.ts';
import { heroOf } from './heroes.ts';
import { type Gain, type Item, item } from '../items.ts';
import type { Role } from '../../role.ts';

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

/** All that a hero wears returns to the bag, or what `goes` names: answers what it is. */
export function strip(role: Role, hero: HeroInfo, goes: (list: GearList, pos: number) => boolean = () => true): Gain[] {
  return gearLists.flatMap(list => hero[list].filter(({ pos }) => goes(list, pos)).map(({ base_id, pos }) => {
    takeOff(role, hero, list, pos);
    return { base_id, num: 1 };
  }));
}

// ---- what desks of gear have in common

/** Serves who wants what another hero wears; `check` refuses what he can't wear there. */
export function seize(
  role: Role, { src_hero_id, src_pos, tar_hero_id, tar_pos }: Ask<20032>, command: AnswerNumber, list: GearList,
  check: (hero: HeroInfo, baseId: number) => void,
): { res: number; msg: string } {
  const [from, to] = [src_hero_id, tar_hero_id].map(id => heroOf(role, id, command));
  const { base_id } = wornAt(from, list, src_pos) ?? refuse(command, '已不在原处');
  if (from === to) refuse(command, '修士已经穿戴');
  check(to, base_id);
  takeOver(role, from, src_pos, to, tar_pos, list);
  return { res: 1, msg: '' };
}

/** What the player's other heroes wear of a kind. */
export const wornByOthers = ({ heroes }: Readonly<Role>, heroId: number, list: GearList) => heroes.filter(({ id }) => id !== heroId)
  .flatMap(({ id, name, [list]: pieces }) => pieces.map(({ pos, base_id, exattr }) => ({ hero_id: id, hero_name: name, pos, base_id, exattr })));
