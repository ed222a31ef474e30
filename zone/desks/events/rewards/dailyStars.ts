import table from '../../../../resource/config/game/activity_data.json' with { type: 'json' };
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { goalsIn, goalStatus } from '../../../../src/features/events/activityHall/goals.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { dealt, progressOf } from '../../../rules/deeds.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { gainOf } from '../../../rules/items.ts';
import { keptByClient } from '../../../server/told.ts';
import { isOffered } from '../../../rules/shops/weeklyOffers.ts';
import { reward } from '../../items/bag.ts';

const goals = goalsIn(table[2][5201001].rules);
const rewards: Record<number, { award: string[] }> = table[3];

const state = keptByClient(19013, role => ({
  list: goals.map(({ star, charge, rewardCfgId: id }) => {
    const { every_day_charge: charge_value, star_goals } = role;
    const star_value = progressOf(role, EType.mgHero, role.stars_before);
    const isReached = star_value >= star && charge_value >= charge;
    return { id, star_value, charge_value, status: star_goals.includes(id) ? goalStatus.taken : isReached ? goalStatus.due : goalStatus.open };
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
  desk, tell: state.tell, newDay: role => void Object.assign(role, { stars_before: dealt(role, EType.mgHero), star_goals: [] }),
} satisfies Feature;
