import type { Feature } from '../../../desk.ts';
import { dayOf } from '../../../rules/calendar.ts';
import { prizeOf } from '../../../rules/events/rechargeRank.ts';
import { sendEarned } from '../../../rules/letters.ts';

/** Whoever comes back later finds his rivals' payments for so long, and his own in the events that he has left. */
const daysKept = 30;

/** Who pays most on a day of the weekend: the prizes come when it's over. */
export const rechargeRank = {
  charged({ charged_on }, yuan, zone) {
    const today = dayOf(zone.now());
    charged_on[today] = (charged_on[today] ?? 0) + yuan;
  },
  newDay(role, zone, lastDay) {
    const prize = prizeOf(role, lastDay, zone);
    if (prize) sendEarned(role, { title: '充值榜奖励', text: `恭喜道友荣登充值榜第${prize.rank}名，特此奉上奖励。`, gains: prize.gains }, zone);
    const first = (lastDay || dayOf(zone.now())) - daysKept;
    for (const days of [role.charged_on, role.spent_on, role.came_on, role.stars_on]) for (const day of Object.keys(days).map(Number)) if (day < first) delete days[day];
  },
} satisfies Feature;
