import table from '../../resource/config/game/welfare_data.json' with { type: 'json' };
import { forTimeOnline } from '../../src/core/lists/WelfareConst.ts';
import { dayOf } from '../calendar.ts';
import { type Desk, refuse } from '../desk.ts';
import { gainOf } from '../items.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';
import { reward } from './bag.ts';

const loginGifts: Record<number, { type: number; time: number; award: string[] } | undefined> = table[9];

/** Each day that a role is in the game counts once. */
export function countDay(role: Role, zone: Zone): void {
  const today = dayOf(zone.now());
  if (role.login_days.last !== today) role.login_days = { last: today, count: role.login_days.count + 1 };
}

function isDue(role: Readonly<Role>, id: number, zone: Zone): boolean {
  const gift = loginGifts[id];
  if (!gift || role.login_gifts.includes(id)) return false;
  return gift.time <= (gift.type === forTimeOnline ? zone.seconds - role.login_time + role.online_time : role.login_days.count);
}

/** Presents: for staying online, and for coming back. */
export const welfare = {
  30122: (role, _, zone) => {
    countDay(role, zone);
    const { login_time, online_time, login_days, login_gifts } = role;
    return { login_time, online_time, login_day: login_days.count, id_list: login_gifts.map(id => ({ id })) };
  },
  30123: (role, { id_list }, zone) => {
    countDay(role, zone);
    const due = [...new Set(id_list.map(({ id }) => id))].filter(id => isDue(role, id, zone));
    if (!due.length) refuse(30123, '没有可领取的奖励');
    role.login_gifts.push(...due);
    reward(role, due.flatMap(id => loginGifts[id]!.award.map(gainOf)));
    return { res: 1, msg: '', id_list: due.map(id => ({ id })) };
  },
  // Privileges aren't sold yet.
  31001: () => ({ privilege_list: [] }),
} satisfies Desk;
