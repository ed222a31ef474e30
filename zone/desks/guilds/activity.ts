import type { Answer } from '../../../src/net/schema/index.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { activityLevels, activityOf } from '../../rules/guilds/guildActivity.ts';
import { guildFor } from '../../rules/guilds/guilds.ts';
import { gainOf } from '../../rules/items.ts';
import { keptByClient } from '../../server/told.ts';
import { reward } from '../items/bag.ts';

const state = keptByClient(18025, (role, zone): Answer<18025> => {
  const { exp, daily, weekly, counts } = activityOf(role, zone);
  return {
    lev: role.membership.active_lev, exp, daily_exp: daily, week_exp: weekly,
    events: Object.entries(counts).map(([type, count]) => ({ type: Number(type), count })),
  };
});

const desk = {
  18025: (role, _, zone) => state.list(role, zone),
  18026: (role, _, zone) => {
    guildFor(18026, role, zone);
    const { active_lev: lev } = role.membership;
    const next = activityLevels[lev + 1] ?? refuse(18026, '活跃等级已满');
    const needed = activityLevels[lev]!.exp;
    if (role.activity.exp < needed) refuse(18026, '活跃度不足');
    role.activity.exp -= needed;
    role.membership.active_lev++;
    reward(role, next.award.map(gainOf));
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Activity in the guild. */
export const guildActivity = { desk, tell: state.tell, missed: state.missed, newDay: state.tell } satisfies Feature;
