import table from '../../../../resource/config/game/seven_day_login_data.json' with { type: 'json' };
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { gainOf } from '../../../rules/items.ts';
import { Ladder } from '../../../rules/shops/ladders.ts';
import { hasRoomFor } from '../../../rules/heroes/roster.ts';
import { keptByClient } from '../../../server/told.ts';
import { reward } from '../../items/bag.ts';

/** That of seven days, and that of eight. */
const calendars = [table[1], table[2]].map(rows =>
  new Ladder(Object.values(rows).map(({ day, award }) => ({ id: day, gains: award.map(gainOf) })), ({ id }) => id));

const calendar = keptByClient(30801, role => ({
  is_new: role.is_new_eight_login, day: role.login_days.count, day_list: role.calendar_days.map(day => ({ day })),
}));

const desk = {
  30801: (role, _, zone) => calendar.list(role, zone),
  30802: (role, { day }, zone) => {
    const ladder = calendars[role.is_new_eight_login];
    const due = ladder.due(role.login_days.count, role.calendar_days).find(({ id }) => id === day) ?? refuse(30802, '奖励尚不可领取');
    if (!hasRoomFor(role, due.gains)) refuse(30802, '修士剩余空间不足');
    role.calendar_days.push(day);
    reward(role, due.gains);
    // The answer says enough.
    calendar.list(role, zone);
    return { res: 1, msg: '', day };
  },
} satisfies Desk;

/** A reward for each of the first days on which a player comes. */
export const loginCalendar = { desk, tell: calendar.tell, missed: calendar.missed } satisfies Feature;
