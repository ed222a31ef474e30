/** Flying swords: whom they suit, what they do for who wears them, and the book of pairs that strengthen all heroes. */
import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../resource/config/game/hero_horse_data.json' with { type: 'json' };
import { IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import { OPEN_SUPER_STAR_STAR } from '../../../src/core/lists/HeroConst.ts';
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { pairStatus } from '../../../src/features/heroes/hero/swords/records.ts';
import { heroesFor, swordAttributes, swordLevelKey, swordSkillKey, swordStarKey } from '../../../src/features/heroes/hero/swords/rules.ts';
import type { MountRow, MountStarRow, SwordPairRow } from '../../../src/features/heroes/hero/gear/TrinketTables.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Random } from '../../battle/random.ts';
import type { Cost } from '../shops/costs.ts';
import { levelFor } from '../functions.ts';
import { levelOf, setLevel } from './growth.ts';
import { together } from './heroes.ts';
import { type Gain, gainOf, type Item } from '../items.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';

type Rows<Row> = Record<number, Row | undefined>;
type Sword = Pick<Item, 'base_id' | 'exattr'>;

const { hrsLv, hrsStar } = IEquipAttrType;

/** The level of the role that opens them, and their price for beginning anew. */
export const firstLevel = levelFor(FunOpenType.FEI_JIAN);
export const { max_star: { val: mostStars }, reborn_gold: { val: rebirthPrice } } = table.hero_horse_key;

const kinds: Rows<MountRow> = table.hero_horse_data;
const wearing: Rows<{ suit_hero: string; wear_num: number }> = table.hero_horse_wear;
const levels: Rows<{ attr: AttributeMap }> = table.hero_horse_lev_attr;
const steps = table.hero_horse_lev_data as unknown as Rows<{ item_loss: Cost[] | ''; return: Cost[] }>;
const stars = table.hero_horse_star as unknown as Rows<MountStarRow & { item_loss: Cost[] }>;
const skills: Rows<{ attr: AttributeMap }> = table.hero_horse_skill;
const pieces: Rows<{ award: string[] }> = table.hero_horse_piece;
const pairs: SwordPairRow[] = Object.values(table.hero_horse_handbook);

export const isSword = (baseId: number): boolean => baseId in kinds;
const colorOf = ({ base_id }: Sword) => (items.get_data as Record<number, { color: number }>)[base_id].color;

// ---- wearing

/** The second place opens with a hero's highest stars. */
export const isOpenTo = ({ star }: HeroInfo, place: number): boolean => place === 1 || place === 2 && star >= OPEN_SUPER_STAR_STAR;

/** Whether it is made for a hero, who wears no other of its kind elsewhere. */
export function suits({ base_id, horse_list }: HeroInfo, swordId: number, place: number): boolean {
  const heroes = heroesFor(wearing[swordId]!);
  return (!heroes.length || heroes.includes(base_id)) && horse_list.every(one => one.pos === place || one.base_id !== swordId);
}

/** Whether so many heroes wear it already that no other one can. */
export function isTaken({ heroes }: Readonly<Role>, swordId: number): boolean {
  const { wear_num } = wearing[swordId]!;
  return wear_num > 0 && heroes.filter(hero => hero.horse_list.some(one => one.base_id === swordId)).length >= wear_num;
}

// ---- growing

export const isHighest = (sword: Sword): boolean => levelOf(sword, hrsLv) >= kinds[sword.base_id]!.max_lev;

export const levelCosts = (sword: Sword): Cost[] => steps[swordLevelKey(colorOf(sword), levelOf(sword, hrsLv))]!.item_loss || [];

/** What the next star costs, and how many copies of the sword. */
export function starCosts(sword: Sword): { costs: Cost[]; copies: Gain[] } {
  const { item_loss: costs, loss_other: { self } } = starOf(sword);
  return { costs, copies: self ? [{ base_id: sword.base_id, num: self }] : [] };
}

const starOf = (sword: Sword) => stars[swordStarKey(colorOf(sword), levelOf(sword, hrsStar))]!;

/** What comes back for its levels, and for each copy in its stars. */
function returnsOf(sword: Sword, each: string[]): Gain[] {
  const copies = starOf(sword).reborn_return_num;
  return [
    ...each.map(gainOf).map(({ base_id, num }) => ({ base_id, num: num * copies })),
    ...steps[swordLevelKey(colorOf(sword), levelOf(sword, hrsLv))]!.return.map(({ label, num }) => gainOf(`${label},${num}`)),
  ];
}

export const rebirthOf = (sword: Sword): Gain[] => returnsOf(sword, kinds[sword.base_id]!.reborn_return);

/** What so many of an entry bring when they are resolved: swords or pieces of them, nothing else. */
export function resolvingOf(entry: Item, num: number): Gain[] | undefined {
  const kind = kinds[entry.base_id];
  const gains = kind ? returnsOf(entry, kind.decompose_return) : pieces[entry.base_id]?.award.map(gainOf);
  return gains?.map(gain => ({ ...gain, num: gain.num * num }));
}

// ---- what they do

const attributesOf = (sword: Sword): AttributeMap =>
  swordAttributes(levels[swordLevelKey(colorOf(sword), levelOf(sword, hrsLv))], starOf(sword));

export const swordGains = ({ horse_list }: HeroInfo): AttributeMap =>
  together(...horse_list.flatMap(one => [attributesOf(one), skills[swordSkillKey(one.base_id, levelOf(one, hrsStar))]?.attr]));

// ---- their book

const isComplete = ({ known_swords }: Readonly<Role>, { horse_id1, horse_id2 }: SwordPairRow) =>
  known_swords.includes(horse_id1) && known_swords.includes(horse_id2);

/** Whether a pair is complete, and not activated yet. */
export const isReady = (role: Readonly<Role>, id: number): boolean =>
  !role.sword_pairs.includes(id) && pairs.some(one => one.handbook_id === id && isComplete(role, one));

/** What the activated pairs do for each hero. */
export const pairGains = ({ sword_pairs }: Readonly<Role>): AttributeMap =>
  together(...pairs.filter(({ handbook_id }) => sword_pairs.includes(handbook_id)).map(({ attr }) => attr));

/** Enters what the player has now: it stays in the book, wherever the swords go. */
export function enterSwords(role: Role): void {
  const owned = [...role.items, ...role.heroes.flatMap(({ horse_list }) => horse_list)];
  for (const { base_id } of owned) if (isSword(base_id) && !role.known_swords.includes(base_id)) role.known_swords.push(base_id);
}

/** What clients know of it. */
export const swordBook = keptByClient(20063, role => ({
  horse_book_list: pairs.map(pair => {
    const { handbook_id, horse_id1, horse_id2 } = pair;
    const [horse_id, horse_id2_] = [horse_id1, horse_id2].map(id => role.known_swords.includes(id) ? id : 0);
    const status = role.sword_pairs.includes(handbook_id) ? pairStatus.active : isComplete(role, pair) ? pairStatus.ready : pairStatus.open;
    return { handbood_id: handbook_id, status, horse_id, horse_id2: horse_id2_ };
  }),
}));

// ---- the zone's people

/** They keep the finest. */
const finest = Object.keys(kinds).map(Number).filter(base_id => colorOf({ base_id, exattr: [] }) === 5);

/** A sword or two at first, later one for each hero, and two for the highest; they grow, and their pairs are activated. */
export function dressInSwords(role: Role, random: Random): void {
  if (role.lev < firstLevel) return;
  const progress = (role.lev - firstLevel) / 70;
  for (const hero of role.heroes) for (const pos of [1, 2].filter(place => isOpenTo(hero, place))) {
    if (random.next() > .2 + 3 * progress) continue;
    const [base_id] = random.some(finest.filter(id => suits(hero, id, pos) && !isTaken(role, id)), 1);
    const sword = { id: 100 * hero.id + 60 + pos, base_id, pos, exattr: [] };
    setLevel(sword, hrsLv, Math.round(kinds[base_id]!.max_lev * progress));
    setLevel(sword, hrsStar, Math.floor(mostStars * progress * .6));
    hero.horse_list.push(sword);
  }
  enterSwords(role);
  role.sword_pairs = pairs.map(({ handbook_id }) => handbook_id).filter(id => isReady(role, id));
}
