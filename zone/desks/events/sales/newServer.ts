import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { type Desk, type Feature, push } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { timesOf } from '../../../rules/events/calendar.ts';
import { gainOf } from '../../../rules/items.ts';
import { products, type Sale } from '../../../rules/shops/pay.ts';
import { countPurchase, timesIn } from '../../../rules/shops/purchases.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const pack = (gift_id: number, limit_num: number, worth: number, ...items: string[]) => ({ gift_id, limit_num, worth, items: items.map(gainOf) });

/** Sold so often, and worth so many yuan. */
const packs = [
  pack(16801, 3, 56, '1000080,0,2', 'gold,60'),
  pack(16802, 2, 200, '1000080,0,6', '1000050,0,40', 'gold,300'),
  pack(16803, 1, 488, '1002150,0,1', '1000080,0,12', 'gold,680'),
];

type Pack = (typeof packs)[number];

/** They are sold once, whatever the day. */
const ever = 0;
const timesBought = ({ first_days_packs }: Readonly<Role>, { gift_id }: Pack) => timesIn(first_days_packs, gift_id, ever);
/** The activity goes on for its shop. */
function termFor(role: Readonly<Role>, zone: Zone) {
  const term = timesOf(role, activityIds.newServer, zone);
  return term && zone.seconds < term.end_time ? term : undefined;
}

function describe(role: Readonly<Role>, zone: Zone): Answer<19328> {
  const term = termFor(role, zone);
  const show_list = term ? packs.map(one => {
    const { name: gift_name, price: cost } = products[one.gift_id]!;
    const items = one.items.map(({ base_id, num: quantity }) => ({ base_id, quantity }));
    return { gift_id: one.gift_id, gift_name, buy_num: timesBought(role, one), limit_num: one.limit_num, worth: one.worth, cost, items };
  }) : [];
  return { res: 1, msg: '', stutas: Number(!!term), end_time: term?.end_time ?? 0, show_list };
}

const saleOf = (one: Pack): Sale => ({
  obstacle(role, zone) {
    if (!termFor(role, zone)) return '活动已结束';
    return timesBought(role, one) >= one.limit_num ? '购买次数已用完' : undefined;
  },
  deliver(role, zone) {
    countPurchase(role.first_days_packs, one.gift_id, ever);
    reward(role, one.items, NOTICE_TYPE.popup);
    // The end is never pushed: the client would leave whatever the player looks at.
    push(role, 19328, describe(role, zone));
  },
});

const desk = {
  19328: (role, _, zone) => describe(role, zone),
} satisfies Desk;

/** What players are sold in their first days. */
export const newServer = { desk, sales: Object.fromEntries(packs.map(one => [one.gift_id, saleOf(one)])) } satisfies Feature;
