/** The activity that members earn by what they do for their guild: each level makes all their heroes stronger. */
import table from '../../../resource/config/game/guild_active_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { dayOf, weekOfDay } from '../calendar.ts';
import { push } from '../../desk.ts';
import { isOpenTo } from '../functions.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** What counts; each level of worship is a deed of its own behind these. */
export const guildDeed = { dungeon: 1, skill: 2, inspiring: 3, purchase: 4, worship: 4 };

const deeds: Record<number, { value: number; limit: number }> = table[1];
export const activityLevels: Record<number, { exp: number; attr: AttributeMap; award: string[] } | undefined> = table[2];

export const activityGains = ({ membership }: Readonly<Role>): AttributeMap => activityLevels[membership.active_lev]?.attr ?? {};

/** What a role has earned this day and this week. */
export function activityOf({ activity }: Readonly<Role>, zone: Zone): Role['activity'] {
  const day = dayOf(zone.now());
  if (activity.day === day) return activity;
  return { ...activity, day, daily: 0, counts: {}, weekly: weekOfDay(activity.day) === weekOfDay(day) ? activity.weekly : 0 };
}

/** A member has done something for his guild; what he does more often than counts brings nothing. */
export function earnActivity(role: Role, deed: number, zone: Zone): void {
  const own = activityOf(role, zone);
  const { value, limit } = deeds[deed];
  const count = own.counts[deed] ?? 0;
  if (!role.guild_job || count >= limit || !isOpenTo(role, FunOpenType.SECT_ACTIVITY, zone)) return;
  role.activity = { ...own, exp: own.exp + value, daily: own.daily + value, weekly: own.weekly + value, counts: { ...own.counts, [deed]: count + 1 } };
  push(role, 18024, { add_exp: value });
}
