/** What can be read of duels in the sword arena: a player's own, and those of the best, who fight while nobody looks. */
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { battlesOf, noteOf } from '../../../battle/battle.ts';
import { type Fight, fight } from '../../../battle/fight.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { Random } from '../../../battle/random.ts';
import type { BattleRecord } from '../../../battle/Records.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { fighterOf, standings } from './standings.ts';

type Duel = Answer<14217>['my_list'][number];

/** The upper half of the numbers of duels that nobody keeps. */
export const topDuels = 3;
/** One begins every so many seconds; the list has the last ones. */
const [between, listed] = [4 * 3600, 10];
/** Who fights in them. */
const best = 10;

/** The lower half tells when it was fought; who, the seed that this makes, among those who are the best by now. */
export function topDuel(number: number, zone: Zone): BattleRecord | undefined {
  const time = number * between;
  if (time > zone.seconds || time < zone.seconds - (listed + 1) * between) return undefined;
  const people = standings(zone).ranks.slice(0, best).flatMap((one, index) => {
    const role = fighterOf(one, zone);
    return role && isPerson(role) ? { role, rank: index + 1 } : [];
  });
  // Who attacks stands behind.
  const pair = new Random(number).some(people, 2).toReversed();
  if (pair.length < 2) return undefined;
  const [attacker, defender] = pair.map(({ role }) => sideOf(role));
  const setup: Fight = { type: ERoundFightType.swd, scene: number % 7 + 1, seed: number, sides: [attacker, defender] };
  return { id: number, fight: setup, ...noteOf(fight(setup).report, time, pair.map(({ role: { lev }, rank }) => ({ lev, rank }))) };
}

function duelOf(record_id: int64, { time = 0, isWon, fighters = [], fight: { sides: [own, other] } }: BattleRecord): Duel {
  return {
    record_id, time, is_atk_win: Number(!!isWon), atk_id: own.id, atk_name: own.name, atk_zone_id: own.zone_id, atk_rank: fighters[0]?.rank ?? 0, atk_looks: own.looks,
    def_id: other.id, def_name: other.name, def_zone_id: other.zone_id, def_rank: fighters[1]?.rank ?? 0, def_looks: other.looks,
  };
}

/** The newest first. */
export const ownDuels = (role: Readonly<Role>, zone: Zone): Duel[] =>
  battlesOf(role, zone).filter(one => one.fight.type === ERoundFightType.swd).map(one => duelOf(new int64(0, one.id), one));

export const duelsOfTheBest = (zone: Zone): Duel[] => Array.from({ length: listed }, (_, past) => Math.floor(zone.seconds / between) - past)
  .flatMap(number => {
    const record = topDuel(number, zone);
    return record ? duelOf(new int64(topDuels, number), record) : [];
  });
