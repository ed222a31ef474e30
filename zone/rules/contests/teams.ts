/** Contests in which several teams fight for each: a player's own, and those of whom he meets. */
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { scaled, sideAt } from '../../battle/lineups.ts';
import { Random } from '../../battle/random.ts';
import type { Side } from '../../battle/sides.ts';
import { order } from '../../people/people.ts';
import type { Role } from '../../role.ts';
import { lineUpOf, type Places, strongestTeam } from '../battles/lineups.ts';
import { hero, heroIds } from '../heroes/heroes.ts';

const teamSize = 6;

/** Whoever has never set them fights with his main team, and then with the next best, each kind once. */
export function teamsOf(role: Readonly<Role>, lineUps: readonly number[]): Places[] {
  const heroOf = (id: number) => role.heroes.find(one => one.id === id);
  const saved = lineUps.map(kind => (role.lineups[kind] ?? []).filter(({ id }) => heroOf(id)));
  const chosen = new Set(saved.flat().map(({ id }) => heroOf(id)!.base_id));
  return saved.map((places, index) => {
    if (places.length) return places;
    const main = index ? [] : lineUpOf(role, embattleType.base).filter(({ id }) => !chosen.has(heroOf(id)!.base_id));
    const team = main.length ? main : standing(strongestTeam(role.heroes.filter(({ base_id }) => !chosen.has(base_id))));
    for (const { id } of team) chosen.add(heroOf(id)!.base_id);
    return team;
  });
}

const standing = (heroes: readonly HeroInfo[]): Places =>
  heroes.toSorted((one, other) => order.indexOf(one.career) - order.indexOf(other.career)).map(({ id }, index) => ({ pos: index + 1, id }));

/** People have one team only: behind it stand others, who have come less far. */
export function reservesOf(one: Readonly<Role>, count: number): Side[] {
  const kinds = one.heroes.map(({ base_id }) => base_id);
  const others = new Random(one.rid.dataNum).some(heroIds.filter(id => !kinds.includes(id)), teamSize * count);
  const lev = Math.round(one.heroes[0].lev * .7);
  return Array.from({ length: count }, (_, team) => {
    const heroes = others.filter((_, index) => index % count === team)
      .map((baseId, index) => hero(index + 1, baseId, { lev }));
    return sideAt({ ...one, heroes } as Role, standing(heroes));
  });
}

/** The same heroes, as strong as they have to be. */
export const withPower = (side: Side, power: number): Side => ({ ...scaled(side, power / side.fc), fc: Math.round(power) });
