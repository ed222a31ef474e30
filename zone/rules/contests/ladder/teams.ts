/** Who fights on the ladder: a player's two teams, and those whom he meets. */
import { ECebType } from '../../../../src/core/lists/EmbattleConst.ts';
import type { HeroInfo } from '../../../../src/net/schema/hero.ts';
import { Random } from '../../../battle/random.ts';
import { scaled, sideAt } from '../../../battle/lineups.ts';
import type { Side } from '../../../battle/sides.ts';
import { order } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { livelyZones } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { lineUpOf, type Places, strongestTeam } from '../../battles/lineups.ts';
import { hero, heroIds } from '../../heroes/heroes.ts';
import { mayJoin, placeOf, seasonAt } from './seasons.ts';

/** The teams of the ladder: they are saved together. */
export const ladderTeams: readonly number[] = [ECebType.type20, ECebType.type21];

/** Whoever has never set them fights with his main team, and then with the next best, each kind once. */
export function teamsOf(role: Readonly<Role>): Places[] {
  const [first, second] = ladderTeams.map(kind => (role.lineups[kind] ?? []).filter(({ id }) => role.heroes.some(one => one.id === id)));
  const main = first.length ? first : lineUpOf(role, ECebType.type20).filter(({ id }) => !second.some(one => one.id === id));
  if (second.length) return [main, second];
  const kinds = main.map(({ id }) => role.heroes.find(one => one.id === id)!.base_id);
  return [main, standing(strongestTeam(role.heroes.filter(({ base_id }) => !kinds.includes(base_id))))];
}

const standing = (heroes: readonly HeroInfo[]): Places =>
  heroes.toSorted((one, other) => order.indexOf(one.career) - order.indexOf(other.career)).map(({ id }, index) => ({ pos: index + 1, id }));

export const sidesOf = (role: Readonly<Role>): Side[] => teamsOf(role).map(places => sideAt(role, places));

// ---- opponents

/** They have so much of the player's power, a little more with each tier, and sometimes more or less. */
const [share, shareOfTier, luck] = [.8, .01, .1];
/** Among so many who come near that one is drawn. */
const near = 12;

export interface Rival {
  one: Readonly<Role>;
  /** His tier. */
  level: number;
  sides: Side[];
}

/** Somebody from any state who is about as strong as a player in a tier. */
export function drawRival(role: Readonly<Role>, tier: number, zone: Zone): Rival {
  const own = sidesOf(role);
  const random = new Random(Math.floor(Math.random() * 2 ** 31));
  const strength = share + shareOfTier * tier + random.between(-luck, luck);
  const wanted = own[0].fc * strength;
  const people = livelyZones.flatMap(zoneId => zone.store.inhabitants(zoneId)).filter(one => one !== role && mayJoin(one, zone));
  const nearest = people.toSorted((one, other) => Math.abs(one.fc - wanted) - Math.abs(other.fc - wanted)).slice(0, near);
  const one = nearest[Math.floor(random.next() * nearest.length)];
  const [first, second] = [sideAt(one, lineUpOf(one, ECebType.type20)), secondOf(one)];
  return { one, level: placeOf(one, seasonAt(zone).id, zone).level, sides: [withPower(first, wanted), withPower(second, own[1].fc * strength)] };
}

const withPower = (side: Side, power: number): Side => ({ ...scaled(side, power / side.fc), fc: Math.round(power) });

/** People have one team only: behind it stand others, who have come less far. */
function secondOf(one: Readonly<Role>): Side {
  const kinds = one.heroes.map(({ base_id }) => base_id);
  const others = new Random(one.rid.dataNum).some(heroIds.filter(id => !kinds.includes(id)), 6);
  const lev = Math.round(one.heroes[0].lev * .7);
  const heroes = others.map((baseId, index) => hero(index + 1, baseId, { lev }));
  return sideAt({ ...one, heroes } as Role, standing(heroes));
}
