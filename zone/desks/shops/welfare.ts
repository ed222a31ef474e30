import table from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { forTimeOnline } from '../../../src/core/lists/WelfareConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { dayOf, weekOf } from '../../rules/calendar.ts';
import { type Desk, type Feature, push, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import { countPurchase, timesIn } from '../../rules/shops/purchases.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const loginGifts: Record<number, { type: number; time: number; award: string[] } | undefined> = table[9];

function isDue(role: Readonly<Role>, id: number, zone: Zone): boolean {
  const gift = loginGifts[id];
  if (!gift || role.login_gifts.includes(id)) return false;
  return gift.time <= (gift.type === forTimeOnline ? zone.seconds - role.login_time + role.online_time : role.login_days.count);
}

interface LimitGift {
  gift_id: number;
  type: number;
  /** In yuan: then it is sold by the till. */
  price: number;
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
const timesBought = (role: Readonly<Role>, gift: LimitGift, zone: Zone): number =>
  timesIn(role.limit_gifts, gift.gift_id, termOf(gift, zone));

/** What was bought of a kind. */
function listLimitGifts(role: Readonly<Role>, type: number, zone: Zone): Answer<30120> {
  const gifts = Object.values(limitGifts).filter(gift => gift?.type === type) as LimitGift[];
  return { res: 1, msg: '', type, buy_list: gifts.map(gift => ({ gift_id: gift.gift_id, buy_times: timesBought(role, gift, zone) })) };
}

const soldOut = (role: Readonly<Role>, gift: LimitGift, zone: Zone) =>
  timesBought(role, gift, zone) >= gift.purchase_times ? '购买次数已用完' : undefined;

function handOut(role: Role, gift: LimitGift, zone: Zone): void {
  countPurchase(role.limit_gifts, gift.gift_id, termOf(gift, zone));
  reward(role, gift.award.map(gainOf), NOTICE_TYPE.popup);
}

const saleOf = (gift: LimitGift): Sale => ({
  obstacle: (role, zone) => soldOut(role, gift, zone),
  deliver(role, zone) {
    handOut(role, gift, zone);
    push(role, 30120, listLimitGifts(role, gift.type, zone));
  },
});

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
  30120: (role, { type }, zone) => listLimitGifts(role, type, zone),
  /** A free one, or one for jade. */
  30121: (role, { gift_id }, zone) => {
    const gift = limitGifts[gift_id];
    if (!gift || gift.price) refuse(30121, '没有这件礼包');
    const reason = soldOut(role, gift, zone);
    if (reason) refuse(30121, reason);
    if (role.gold < gift.gold) refuse(30121, '仙玉不足');
    role.spendGold(gift.gold);
    handOut(role, gift, zone);
    return { res: 1, msg: '', gift_id, buy_times: timesBought(role, gift, zone) };
  },
} satisfies Desk;

/** Presents: for staying online, and for coming back. */
export const welfare = {
  desk, newDay: role => void role.login_days.count++,
  sales: Object.fromEntries(Object.values(limitGifts).filter(gift => gift!.price).map(gift => [gift!.gift_id, saleOf(gift!)])),
} satisfies Feature;
