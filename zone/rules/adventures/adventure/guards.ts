/** Who fights on the floors: one hero of the player's, and guards that are as strong as a share of his best ones. */
import { percentOfStack, support } from '../../../../src/features/adventures/adventure/AdvConst.ts';
import { getFighting } from '../../../../src/core/global/fighting.ts';
import type { AttributeMap } from '../../../../src/core/role/AttrNameConst.ts';
import { int64 } from '../../../../src/net/int64.ts';
import type { HeroInfo } from '../../../../src/net/schema/heroes/hero.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { sideAt } from '../../../battle/lineups.ts';
import type { Fighter, Side } from '../../../battle/sides.ts';
import { gainsOf } from '../../heroes/gains.ts';
import { attributesOf, hero as heroOfTables } from '../../heroes/heroes.ts';
import { strongestTeam } from '../../battles/lineups.ts';
import type { Role } from '../../../role.ts';
import type { AdventureCell, AdventureRun } from '../../../roles/adventures/adventure.ts';
import { guardHeroOf, rankOfGuard } from './floors.ts';

type Shown = Answer<11060>['hero_list'][number];

export const mostHeroes = 6;

const [life, attack, bodilyDefence, spiritualDefence] = [11, 13, 29, 30];

/** What the first floor's guards have of the player's mean hero; each floor has twice as much, so that most fall on the third or fourth. */
const shares = [.3, .35, .4, .45, .8];
const perFloor = 2;
const shareOf = (floor: number, rank: number) => shares[rank] * perFloor ** (floor - 1);

// ---- the player's heroes

/** Those whom he would send. */
const best = ({ heroes }: Readonly<Role>): HeroInfo[] => strongestTeam(heroes.filter(({ career }) => career !== support));

/** What a buff adds: to a rate in ten-thousandths, or to whole attributes in percent. */
const rates: Record<number, number> = { 21101: 22, 21301: 79, 21401: 77, 21501: 23 };
const wholes: Record<number, number[]> = { 21201: [attack], 21601: [bodilyDefence, spiritualDefence] };

function strengthen(attributes: AttributeMap, buffs: Readonly<Record<number, number>>): AttributeMap {
  const stronger = { ...attributes };
  for (const [buff, stacks] of Object.entries(buffs)) {
    const percent = stacks * percentOfStack;
    const rate = rates[Number(buff)];
    if (rate) stronger[rate] = (stronger[rate] ?? 0) + percent * 100;
    for (const id of wholes[Number(buff)] ?? []) stronger[id] = Math.round(stronger[id] * (1 + percent / 100));
  }
  return stronger;
}

const hpOf = (share: number, most: number) => share && Math.max(1, Math.round(share * most));

/** A hero of the run, alone, with the life that he has left. */
export function ownSide(role: Readonly<Role>, run: Readonly<AdventureRun>, id: number): Side {
  const side = sideAt(role, [{ pos: 1, id }]);
  const [fighter] = side.fighters;
  const attributes = strengthen(fighter.attributes, run.buffs);
  const left = run.heroes.find(one => one.id === id)!.life;
  return { ...side, fighters: [{ ...fighter, attributes, hp: hpOf(left, Math.round(attributes[life])) }] };
}

/** All heroes of the run, as the client shows them. */
export function showHeroes(role: Readonly<Role>, run: Readonly<AdventureRun>): Shown[] {
  const gains = gainsOf(role);
  return run.heroes.flatMap(({ id, life: left }) => {
    const hero = role.heroes.find(one => one.id === id);
    if (!hero) return [];
    const hp_max = Math.round(attributesOf(hero, gains(hero))[life]);
    return [{ ...cardOf(hero), hp: hpOf(left, hp_max), hp_max }];
  });
}

const cardOf = ({ id, base_id, realm, career, name, lev, stage, star, fc, skin_id, wake_lev }: HeroInfo) =>
  ({ id, base_id, realm, career, name, lev, stage, star, fc, skin_id, wake_lev });

// ---- the guards

/** As strong as its share of the player's best heroes, in their mean. */
function guardOf(role: Readonly<Role>, { floor, wounds }: Readonly<AdventureRun>, { id, unit_id }: AdventureCell): Fighter {
  const heroes = best(role);
  const gains = gainsOf(role);
  const share = shareOf(floor, rankOfGuard(id)) / heroes.length;
  const attributes: AttributeMap = {};
  for (const hero of heroes) {
    for (const [key, value] of Object.entries(attributesOf(hero, gains(hero)))) attributes[key] = (attributes[key] ?? 0) + value * share;
  }
  for (const key in attributes) attributes[key] = Math.round(attributes[key]);
  const { lev, stage, star } = heroes[Math.floor(heroes.length / 2)];
  const hp = hpOf(wounds[id] ?? 1, attributes[life]);
  return { base_id: guardHeroOf(unit_id), lev, stage, star, wake_lev: 0, skin_id: 0, pos: 1, attributes, hp };
}

export function guardSide(role: Readonly<Role>, run: Readonly<AdventureRun>, cell: AdventureCell): Side {
  const guard = guardOf(role, run, cell);
  const { name } = heroOfTables(0, guard.base_id, { attr_list: [] });
  return {
    id: new int64(0, 0), name, zone_id: 0, sex: 0, halo_id: 0, fc: getFighting(guard.attributes), ga_list: [], looks: [], fighters: [guard],
  };
}

export function showGuard(role: Readonly<Role>, run: Readonly<AdventureRun>, cell: AdventureCell): Shown {
  const { fc, fighters: [{ base_id, lev, stage, star, hp = 0, attributes }] } = guardSide(role, run, cell);
  return { ...cardOf(heroOfTables(0, base_id, { lev, stage, star, attr_list: [] })), fc, hp, hp_max: Math.round(attributes[life]) };
}

/** The share of life that who has fought has left. */
export const lifeLeft = ({ fighters: [{ hp = 0, attributes }] }: Side): number => hp / Math.max(1, Math.round(attributes[life]));
