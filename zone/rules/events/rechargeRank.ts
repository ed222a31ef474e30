/** Who has paid most on a day of the weekend gets a prize. Days are numbered as by `dayOf`. */
import table from '../../../resource/config/game/activity_recharge_rank_data.json' with { type: 'json' };
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { chargedOn } from '../contests/boards.ts';
import { type Gain, gainOf } from '../items.ts';
import { daysSince, isRankDay, rankLevel } from './rankDays.ts';

const terms = Object.values(table[1]);
const bands = Object.values(table[2]);

/** His rank on a day that is over, and what it brings: the best prize for which he has paid enough. Equals share a rank. */
export function prizeOf(role: Readonly<Role>, day: number, zone: Zone): { rank: number; gains: Gain[] } | undefined {
  const yuan = chargedOn(role, day);
  if (!yuan || role.lev < rankLevel || !isRankDay(role, day)) return undefined;
  const rank = zone.store.inhabitants(role.zone_id).filter(one => chargedOn(one, day) > yuan).length + 1;
  const today = daysSince(zone.store.world.open_time, day);
  const set = (terms.find(({ min_day, max_day }) => min_day <= today && today <= max_day) ?? terms.at(-1)!).rank_reward_type;
  const band = bands.find(one => one.rank_reward_type === set && rank <= one.rank_min && yuan >= one.rank_limit);
  return band && { rank, gains: band.reward.map(gainOf) };
}
