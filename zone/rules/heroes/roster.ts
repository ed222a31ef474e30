/** A player's heroes: who joins and who leaves, what they are worth, and what the client knows of them. */
import { embattleType, showLockEmbattleTypeArr } from '../../../src/core/lists/EmbattleConst.ts';
import { gLock } from '../../../src/features/heroes/hero/roster/held.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { push } from '../../desk.ts';
import { liftHeroes } from './dragonVein.ts';
import { type Basis, basisOf, gainsOf } from './gains.ts';
import { strip } from './gear.ts';
import { enterHeroes } from './handbook.ts';
import { appraise, isHero, worthOf } from './heroes.ts';
import type { Gain } from '../items.ts';
import type { Role } from '../../role.ts';
import { copied, isSame } from '../../server/copies.ts';
import { ToldList } from '../../server/told.ts';

/** How many heroes a player has room for: each purchase adds some. */
export const roomOf = ({ room_purchases }: Readonly<Role>): number => 100 + 5 * room_purchases;

/** Whether the heroes among some gains find room. */
export function hasRoomFor(role: Readonly<Role>, gains: readonly Gain[]): boolean {
  const joining = gains.reduce((sum, { base_id, num }) => isHero(base_id) ? sum + num : sum, 0);
  return !joining || role.heroes.length + joining <= roomOf(role);
}

/** Whether nobody holds a hero, and he stands in none of these line-ups. */
export const isFreeFrom = (lineUps: readonly number[], { field_list, dragon_vein_status, ...hero }: HeroInfo): boolean =>
  !gLock({ ...hero, field_list: field_list.map(({ type }) => type), isDgn: dragon_vein_status === 1 }, lineUps);

/** Whether he can be given away. */
export const isFree = (hero: HeroInfo): boolean => isFreeFrom(showLockEmbattleTypeArr, hero);

/** Takes a hero out of all line-ups. */
export function leaveLineups(role: Role, hero: HeroInfo): void {
  for (const [kind, places] of Object.entries(role.lineups)) role.lineups[Number(kind)] = places.filter(one => one.id !== hero.id);
  hero.field_list = [];
}

/** Heroes go for good. What they wore comes back, and what their levels and stages have cost: answers what that is. */
export function giveUp(role: Role, heroes: HeroInfo[]): Gain[] {
  role.heroes = role.heroes.filter(one => !heroes.includes(one));
  return heroes.flatMap(one => {
    leaveLineups(role, one);
    const { spent } = worthOf(one);
    role.gain(spent);
    return [...strip(role, one), ...spent];
  });
}

const standsIn = ({ field_list }: HeroInfo, lineUp: number) => field_list.some(({ type }) => type === lineUp);

/** What a player's hero is worth, with all that it has gained by other means than level, stage and star. */
export function appraiseOwn(role: Role, one: HeroInfo, gains = gainsOf(role)): void {
  appraise(one, gains(one));
}

/** By what a role's heroes were valued last, and how they came out of it. */
const valued = new WeakMap<Readonly<Role>, { basis: Basis; heroes: Map<HeroInfo, HeroInfo> }>();

/** What each hero is worth, and all who stand in the main line-up together. Only what has changed is valued anew. */
export function appraiseAll(role: Role): void {
  liftHeroes(role);
  enterHeroes(role);
  const basis = basisOf(role);
  const before = valued.get(role);
  const isKnown = !!before && isSame(basis, before.basis);
  const gains = gainsOf(role, basis);
  const heroes = new Map(role.heroes.filter(({ base_id }) => isHero(base_id)).map(one => {
    const last = before?.heroes.get(one);
    if (isKnown && last && isSame(one, last)) return [one, last];
    appraiseOwn(role, one, gains);
    return [one, last && isSame(one, last) ? last : copied(one)];
  }));
  valued.set(role, { basis: isKnown ? before.basis : copied(basis), heroes });
  sumUp(role);
}

/** The same for somebody who will stay as he is. */
export function appraiseForGood(role: Role): void {
  liftHeroes(role);
  enterHeroes(role);
  const gains = gainsOf(role);
  for (const one of role.heroes) appraiseOwn(role, one, gains);
  sumUp(role);
}

function sumUp(role: Role) {
  role.fc = role.heroes.reduce((sum, one) => standsIn(one, embattleType.base) ? sum + one.fc : sum, 0);
}

// ---- what the client knows

/** Those that were valued needn't be compared once more. */
const told = new ToldList<HeroInfo>((one, role) => valued.get(role)?.heroes.get(one));

/** All heroes; from now on the client hears of changes. */
export function listHeroes(role: Readonly<Role>): Answer<20000> {
  told.mark(role, role.heroes);
  return { list: role.heroes, resolve_flag: Number(role.resolves_by_itself), max_num: roomOf(role), buy_count: role.room_purchases };
}

/** Pushes who is gone, who has changed, and who is new. */
export function tellHeroes(role: Readonly<Role>): void {
  const { gone = [], changed = [], fresh = [] } = told.news(role, role.heroes) ?? {};
  if (gone.length) push(role, 20003, { ids: gone });
  if (changed.length) push(role, 20002, { flag: 1, list: changed });
  if (fresh.length) push(role, 20002, { flag: 0, list: fresh });
}
