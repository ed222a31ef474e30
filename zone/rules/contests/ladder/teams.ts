/** Who fights on the ladder: a player's two teams, and those whom he meets. */
import { ECebType } from '../../../../src/core/lists/EmbattleConst.ts';
import { Random } from '../../../battle/random.ts';
import { sideAt } from '../../../battle/lineups.ts';
import type { Side } from '../../../battle/sides.ts';
import type { Role } from '../../../role.ts';
import { livelyZones } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { lineUpOf } from '../../battles/lineups.ts';
import { reservesOf, teamsOf, withPower } from '../teams.ts';
import { mayJoin, placeOf, seasonAt } from './seasons.ts';

/** The teams of the ladder: they are saved together. */
export const ladderTeams: readonly number[] = [ECebType.type20, ECebType.type21];

export const sidesOf = (role: Readonly<Role>): Side[] => teamsOf(role, ladderTeams).map(places => sideAt(role, places));

// ---- opponents

/** They have so much of the player's power, a little more with each tier, and sometimes more or less. */
const [share, shareOfTier, luck] = [.92, .005, .07];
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
  const [first, second] = [sideAt(one, lineUpOf(one, ECebType.type20)), ...reservesOf(one, 1)];
  // Who has had no match yet stands in the first tier.
  const level = Math.max(1, placeOf(one, seasonAt(zone).id, zone).level);
  return { one, level, sides: [withPower(first, wanted), withPower(second, own[1].fc * strength)] };
}
