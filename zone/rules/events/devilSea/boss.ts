/** The boss of the devil sea: nobody kills it, the damage of a day counts. */
import activities from '../../../../resource/config/game/activity_data.json' with { type: 'json' };
import table from '../../../../resource/config/game/devilsea_data.json' with { type: 'json' };
import { bandsIn } from '../../../../src/features/events/activityHall/goals.ts';
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { sideOfUnit } from '../../../battle/lineups.ts';
import type { Side } from '../../../battle/sides.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { SeaRun } from '../../../roles/events/devilSea.ts';
import type { Zone } from '../../../zone.ts';
import { dayOf } from '../../calendar.ts';
import { levelFor } from '../../functions.ts';
import { type Gain, gainOf } from '../../items.ts';
import { Ladder } from '../../shops/ladders.ts';
import { timesFrom } from './times.ts';

const { 1: { val: unit }, 2: { val: battlesOfDay }, 3: { val: rounds }, 4: { val: crystals } } = table.devilseaChallengeBaseData;
export { battlesOfDay, rounds };

export const bossSide = (): Side => sideOfUnit(unit);

/** What each battle brings, whatever its damage. */
export const spoils: readonly Gain[] = [gainOf(`devilcrystal,${crystals}`)];

const damageLadder = new Ladder(Object.values(table.devilseaChallengeData), ({ harm }) => harm);

/** Takes what the day's damage has brought. */
export const takeDamageRewards = ({ damage, damage_rewards }: SeaRun): Gain[] =>
  damageLadder.take(damage, damage_rewards).flatMap(({ harm_award }) => harm_award.map(gainOf));

// ---- the ranking

/** By this the client finds what the ranks bring. */
export const rankingKey = 5401001;
const bands = bandsIn(activities[2][rankingKey].rules2);
const rankRewards: Record<number, { award: string[] }> = activities[3];

/** What the zone's people do to it in a day, as players of the same power do. */
const damagePerPower = 50;
const leastLevel = levelFor(FunOpenType.DEVILSEA);

/** The most damage that somebody has done in a day of a run. */
export function bestDayOf(role: Readonly<Role>, start: number | undefined): number {
  if (!start) return 0;
  if (isPerson(role)) return role.lev < leastLevel ? 0 : role.fc * damagePerPower;
  return [role.devil_sea, role.devil_sea_before].find(run => run.start === start)?.best_day ?? 0;
}

/** What somebody's place has brought when a run is over; nothing for who hasn't fought. */
export function prizeOf(role: Readonly<Role>, zone: Zone): { rank: number; gains: Gain[] } | undefined {
  const { start, best_day } = role.devil_sea;
  if (!best_day) return undefined;
  const lastDay = dayOf(timesFrom(start).end_time * 1000) - 1;
  const rank = zone.store.inhabitants(role.zone_id, lastDay).filter(one => bestDayOf(one, start) > best_day).length + 1;
  const band = bands.find(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2);
  return band && { rank, gains: rankRewards[band.rewardKey].award.map(gainOf) };
}
