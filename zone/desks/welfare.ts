import table from '../../resource/config/game/welfare_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../src/core/lists/BackpackConst.ts';
import { forTimeOnline } from '../../src/core/lists/WelfareConst.ts';
import { dayOf, weekOf } from '../calendar.ts';
import { type Desk, type Feature, refuse } from '../desk.ts';
import { gainOf } from '../items.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';
import { reward } from './bag.ts';

const loginGifts: Record<number, { type: number; time: number; award: string[] } | undefined> = table[9];

function isDue(role: Readonly<Role>, id: number, zone: Zone): boolean {
  const gift = loginGifts[id];
  if (!gift || role.login_gifts.includes(id)) return false;
  return gift.time <= (gift.type === forTimeOnline ? zone.seconds - role.login_time + role.online_time : role.login_days.count);
}

interface LimitGift {
  gift_id: number;
  type: number;
  gold: number;
  purchase_times: number;
  limit_buy_type: number;
  award: string[];
}

const limitGifts: Record<number, LimitGift | undefined> = table[8];

/** The day or the week for which purchases count; 0 for those that count for ever. */
function termOf({ limit_buy_type }: LimitGift, zone: Zone): number {
  if (limit_buy_type === 1) return dayOf(zone.now());
  return limit_buy_type === 2 ? weekOf(zone.now()) : 0;
}

/** How often a gift was bought in its present term. */
function timesBought(role: Readonly<Role>, gift: LimitGift, zone: Zone): number {
  const bought = role.limit_gifts[gift.gift_id];
  return bought?.term === termOf(gift, zone) ? bought.times : 0;
}

const desk = {
  30122: ({ login_time, online_time, login_days, login_gifts }) =>
    ({ login_time, online_time, login_day: login_days.count, id_list: login_gifts.map(id => ({ id })) }),
  30123: (role, { id_list }, zone) => {
    const due = [...new Set(id_list.map(({ id }) => id))].filter(id => isDue(role, id, zone));
    if (!due.length) refuse(30123, '没有可领取的奖励');
    role.login_gifts.push(...due);
    reward(role, due.flatMap(id => loginGifts[id]!.award.map(gainOf)));
    return { res: 1, msg: '', id_list: due.map(id => ({ id })) };
  },
  /** Gifts beside draws: what was bought of a kind. */
  30120: (role, { type }, zone) => {
    const gifts = Object.values(limitGifts).filter(gift => gift?.type === type) as LimitGift[];
    return { res: 1, msg: '', type, buy_list: gifts.map(gift => ({ gift_id: gift.gift_id, buy_times: timesBought(role, gift, zone) })) };
  },
  30121: (role, { gift_id }, zone) => {
    const gift = limitGifts[gift_id] ?? refuse(30121, '没有这件礼包');
    const times = timesBought(role, gift, zone);
    if (times >= gift.purchase_times) refuse(30121, '购买次数已用完');
    if (role.gold < gift.gold) refuse(30121, '仙玉不足');
    role.gold -= gift.gold;
    role.limit_gifts[gift_id] = { term: termOf(gift, zone), times: times + 1 };
    reward(role, gift.award.map(gainOf), NOTICE_TYPE.popup);
    return { res: 1, msg: '', gift_id, buy_times: times + 1 };
  },
  // Privileges aren't sold yet.
  31001: () => ({ privilege_list: [] }),
} satisfies Desk;

/** Presents: for staying online, and for coming back. */
export const welfare = { desk, newDay: role => void role.login_days.count++ } satisfies Feature;
