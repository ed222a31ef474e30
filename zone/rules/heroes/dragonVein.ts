/** The dragon vein: it lifts heroes whom their player has left behind to the level of the others. */
import heroTables from '../../../resource/config/game/hero_data.json' with { type: 'json' };
import table from '../../../resource/config/game/dragon_vein_data.json' with { type: 'json' };
import { keyedBy, marriageLine } from '../../../src/core/utils/data.ts';
import type { StarRow } from '../../../src/features/heroes/hero/kinds/rows.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Role } from '../../role.ts';
import type { VeinSlot } from '../../roles/adventures/dragonVein.ts';

const stars = keyedBy(heroTables.star as unknown as Record<string, StarRow>, 'star', 'realm');

/** So many of the strongest guide the vein until it is activated, for which each of them needs this level. */
export const envoyCount = 6;
export const activeFrom = 80;
/** The vein's own level ends with the table. */
export const highest = Math.max(...Object.keys(table.update).map(Number)) + 1;
const freeSlots = 2;

const isActive = ({ vein }: Readonly<Role>) => vein.lev > 0;

/** The strongest outside the slots, by their levels; nobody once the vein has a level of its own. */
export function envoysOf(role: Readonly<Role>): HeroInfo[] {
  if (isActive(role)) return [];
  return role.heroes.filter(one => !slotOf(role, one.id)).toSorted((one, other) => other.lev - one.lev || other.fc - one.fc || one.id - other.id).slice(0, envoyCount);
}

export const slotOf = ({ vein }: Readonly<Role>, hero: number): VeinSlot | undefined => vein.slots.find(one => one.hero === hero);

/** The level to which it lifts: its own, or that of the weakest envoy. */
export function levelOfVein(role: Readonly<Role>): number {
  const envoys = envoysOf(role);
  return role.vein.lev || (envoys.length < envoyCount ? 0 : envoys.at(-1)!.lev);
}

/** Slots that are open: the envoys bring some of their own. */
export const openSlots = (role: Readonly<Role>): number => freeSlots + role.vein.bought + (isActive(role) ? envoyCount : 0);

/** Heroes in slots have the vein's level as far as their stars allow, and never less than their own. */
export function liftHeroes(role: Role): void {
  if (!role.vein.slots.length) return;
  const level = levelOfVein(role);
  for (const slot of role.vein.slots) {
    const hero = role.heroes.find(one => one.id === slot.hero);
    if (!hero) slot.hero = 0;
    else hero.lev = Math.max(slot.lev, Math.min(level, stars[marriageLine(hero.star, hero.realm)].lv_limit));
  }
}

export function place(role: Role, hero: HeroInfo, index: number): void {
  role.vein.slots = [...role.vein.slots.filter(one => one.index !== index), { index, hero: hero.id, lev: hero.lev, cd: 0 }];
  hero.dragon_vein_status = 1;
}

/** The hero has his own level again; the slot rests until `cd`. */
export function takeOut(role: Role, slot: VeinSlot, cd: number): void {
  const hero = role.heroes.find(one => one.id === slot.hero);
  if (hero) Object.assign(hero, { lev: slot.lev, dragon_vein_status: 0 });
  Object.assign(slot, { hero: 0, lev: 0, cd });
}

/** The envoys move into slots of their own, before all others. */
export function activate(role: Role): void {
  const envoys = envoysOf(role);
  const lev = levelOfVein(role);
  for (const slot of role.vein.slots) slot.index += envoyCount;
  envoys.forEach((hero, index) => place(role, hero, index + 1));
  role.vein.lev = lev;
}
