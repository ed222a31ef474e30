import table from '../../../../resource/config/game/acc_day_charge_data.json' with { type: 'json' };
import { type Desk, type Feature, present, push, refuse } from '../../../desk.ts';
import { dayOf } from '../../../rules/calendar.ts';
import { gainOf } from '../../../rules/items.ts';
import { keptByClient } from '../../../server/told.ts';
import { reward } from '../../items/bag.ts';

/** A payment of so many yuan makes a day count. */
const leastYuan = 6;
const rows = Object.values(table[1]);

const state = keptByClient(19101, ({ charge_days: { cycle, days, taken } }) => ({ cycle, days, reward_his: taken.map(id => ({ id })) }));

const desk = {
  19101: (role, _, zone) => state.list(role, zone),
  19103: (role, { id }) => {
    const { days, taken } = role.charge_days;
    const row = rows.find(one => one.id === id);
    if (!row || taken.includes(id) || days < row.day) refuse(19103, taken.includes(id) ? '奖励已领取' : '充值天数不足');
    taken.push(id);
    reward(role, row.award.map(gainOf));
    return { res: 1, msg: '', id };
  },
} satisfies Desk;

/** What recharging on many days brings: when all of it is taken, a new round begins with the next day. And once a month first purchases count anew. */
export const chargeDays = {
  desk, tell: state.tell, missed: state.missed,
  charged({ charge_days }, yuan, zone) {
    const today = dayOf(zone.now());
    if (yuan < leastYuan || charge_days.last_day === today) return;
    Object.assign(charge_days, { days: charge_days.days + 1, last_day: today });
  },
  newDay(role, zone, lastDay) {
    const { cycle, taken } = role.charge_days;
    if (taken.length === rows.length) role.charge_days = { cycle: cycle + 1, days: 0, last_day: 0, taken: [] };
    const [before, now] = [lastDay, dayOf(zone.now())].map(day => new Date(day * 86_400_000).toISOString().slice(0, 7));
    if (!lastDay || before === now || !role.first_packs.length) return;
    role.first_packs = [];
    role.has_new_bonuses = true;
  },
  /** Who has just come in hears of it as soon as he plays. */
  beat(role, zone) {
    if (!role.has_new_bonuses || !present.has(role)) return;
    role.has_new_bonuses = false;
    push(role, 12406, { reward_list: [] });
    push(role, 19231, {});
    zone.store.touch(role);
  },
} satisfies Feature;
