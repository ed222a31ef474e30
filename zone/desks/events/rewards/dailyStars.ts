import table from '../../../../resource/config/game/activity_data.json' with { type: 'json' };
import { daySeconds } from '../../../../src/core/utils/serverDay.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { type DailyUpStarRuleVo, goalsIn, goalStatus } from '../../../../src/features/events/activityHall/goals.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { dealt, progressOf } from '../../../rules/deeds.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { gainOf } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import type { Role } from '../../../role.ts';
import { keptByClient } from '../../../server/told.ts';
import { isOffered } from '../../../rules/shops/weeklyOffers.ts';
import { reward } from '../../items/bag.ts';

const goals = goalsIn(table[2][5201001].rules);
const rewards: Record<number, { award: string[] }> = table[3];

const starsOf = (role: Readonly<Role>) => progressOf(role, EType.mgHero, role.stars_before);

/** Whether a day with so many yuan has brought a goal. */
const isReached = (role: Readonly<Role>, { star, charge }: DailyUpStarRuleVo, yuan: number) => starsOf(role) >= star && yuan >= charge;

const state = keptByClient(19013, role => ({
  list: goals.map(goal => {
    const { rewardCfgId: id } = goal;
    const { every_day_charge: charge_value, star_goals } = role;
    const status = star_goals.includes(id) ? goalStatus.taken : isReached(role, goal, charge_value) ? goalStatus.due : goalStatus.open;
    return { id, star_value: starsOf(role), charge_value, status };
  }),
}));

const desk = {
  19013: (role, _, zone) => state.list(role, zone),
  19014: (role, { id }, zone) => {
    if (!isOffered(role, activityIds.dailyStars, zone)) refuse(12096, '活动已结束');
    const status = state.list(role, zone).list.find(one => one.id === id)?.status;
    if (status !== goalStatus.due) refuse(12096, status === goalStatus.taken ? '该奖励已领取' : '奖励尚不可领取');
    role.star_goals.push(id);
    reward(role, rewards[id].award.map(gainOf));
    return { id };
  },
} satisfies Desk;

/** What it brings to raise stars today. */
export const dailyStars = {
  desk, tell: state.tell,
  newDay(role, zone, lastDay) {
    const wasOffered = isOffered(role, activityIds.dailyStars, zone, lastDay * daySeconds * 1000);
    const due = goals.filter(goal => wasOffered && !role.star_goals.includes(goal.rewardCfgId) && isReached(role, goal, role.charged_on[lastDay] ?? 0));
    Object.assign(role, { stars_before: dealt(role, EType.mgHero), star_goals: [] });
    const gains = due.flatMap(({ rewardCfgId }) => rewards[rewardCfgId].award.map(gainOf));
    sendEarned(role, { title: '每日升星奖励', text: '道友当日升星有成，奖励尚未领取，特此奉上。', gains }, zone);
  },
} satisfies Feature;
