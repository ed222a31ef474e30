import table from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import { signInType } from '../../../src/core/lists/WelfareConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { dayOf } from '../../rules/calendar.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

/** How many times of signing in make a round of the calendar, and one of the boxes. */
const rounds = { [signInType.day]: 28, [signInType.box]: 7 };

const rows = Object.values(table[1]);

/** What the n-th time brings, by itself or in a box; most times there is none. */
function awardOf(type: keyof typeof rounds, times: number): string[] {
  const length = rounds[type];
  const [cycle, day] = [Math.ceil(times / length), (times - 1) % length + 1];
  return rows.find(row => row.sign_type === type && row.day === day && row.cycle_start <= cycle && cycle <= row.cycle_end)?.award ?? [];
}

const hasSigned = ({ sign_in }: Readonly<Role>, zone: Zone) => sign_in.day === dayOf(zone.now());

/** The box that waits: it can be opened until the next time, which brings it along. */
const boxOf = ({ sign_in: { times, box } }: Readonly<Role>) => box < times ? awardOf(signInType.box, times) : [];

const record = keptByClient(30101, (role, zone): Answer<30101> => {
  const { sign_in: { times, second_day, box } } = role;
  const is_sign = Number(hasSigned(role, zone));
  // A round is over with the day on which it is full.
  const before = times - is_sign;
  const { day, box: boxes } = { day: rounds[signInType.day], box: rounds[signInType.box] };
  return {
    is_sign, acc_days: before % day + is_sign, acc_cycle: Math.floor(before / day) + 1,
    cont_days: before % boxes + is_sign, cont_cycle: Math.floor(before / boxes) + 1,
    is_cont_award: Number(times > 0 && box === times), is_crg_award: Number(second_day === dayOf(zone.now())),
  };
});

const done = { res: 1, msg: '' };

const desk = {
  30101: (role, _, zone) => record.list(role, zone),
  30102: (role, _, zone) => {
    if (hasSigned(role, zone)) refuse(30102, '今日已签到');
    const { sign_in } = role;
    const missed = boxOf(role);
    sign_in.times++;
    sign_in.day = dayOf(zone.now());
    reward(role, joined([...awardOf(signInType.day, sign_in.times), ...missed].map(gainOf)));
    // The client counts on by itself: what it has then is replaced.
    return [answer(30102, done), answer(30101, record.list(role, zone))];
  },
  30103: role => {
    const box = boxOf(role);
    if (!box.length) refuse(30103, '宝箱尚不可开启');
    role.sign_in.box = role.sign_in.times;
    reward(role, box.map(gainOf));
    return done;
  },
  30104: (role, _, zone) => {
    const { sign_in } = role;
    const today = dayOf(zone.now());
    if (!hasSigned(role, zone)) refuse(30104, '今日尚未签到');
    if (!role.every_day_charge) refuse(30104, '今日尚未充值');
    if (sign_in.second_day === today) refuse(30104, '今日已领取');
    sign_in.second_day = today;
    reward(role, awardOf(signInType.day, sign_in.times).map(gainOf));
    return done;
  },
} satisfies Desk;

/** The daily sign-in. */
export const signIn = {
  desk, tell: record.tell,
  /** Who has signed in and recharged on that day could have taken its reward twice. */
  newDay(role, zone, lastDay) {
    const { day, second_day, times } = role.sign_in;
    if (!lastDay || day !== lastDay || second_day === lastDay || !role.charged_on[lastDay]) return;
    role.sign_in.second_day = lastDay;
    const gains = awardOf(signInType.day, times).map(gainOf);
    sendEarned(role, { title: '签到加礼', text: '道友当日已签到并充值，额外的一份奖励尚未领取，特此奉上。', gains }, zone);
  },
} satisfies Feature;
