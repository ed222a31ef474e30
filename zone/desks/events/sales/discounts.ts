import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { type Desk, type Feature, push } from '../../../desk.ts';
import { type Gain, gainOf } from '../../../rules/items.ts';
import { products, type Sale } from '../../../rules/shops/pay.ts';
import { countPurchase, timesIn } from '../../../rules/shops/purchases.ts';
import type { Role } from '../../../role.ts';
import { keptByClient } from '../../../server/told.ts';
import { isOffered, timesOfWeek, weekOfZone } from '../../../rules/shops/weeklyOffers.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

/** Sold so often in a week; worth so many yuan. */
interface Pack {
  charge_id: number;
  limit: number;
  origin: number;
  items: Gain[];
}

const pack = (charge_id: number, limit: number, origin: number, ...items: string[]): Pack => ({ charge_id, limit, origin, items: items.map(gainOf) });

/** What the merchants bring, by turns of weeks. */
const loads: Pack[][] = [
  [
    pack(16711, 3, 90, '1000080,0,3', 'gold,120'), pack(16712, 2, 220, '1002150,0,1', '1000080,0,3', 'gold,300'),
    pack(16713, 1, 480, '1001160,0,10', '1000150,0,60', '1002110,0,40', 'gold,680'),
  ],
  [
    pack(16721, 3, 90, '1000050,0,30', '1002100,0,30'), pack(16722, 2, 220, '1000120,0,6', '1000050,0,30', 'gold,300'),
    pack(16723, 1, 480, '1000240,0,10', '1001200,0,40', '1000110,0,10', 'gold,680'),
  ],
  [
    pack(16731, 3, 90, '1000160,0,10', '1002110,0,30'), pack(16732, 2, 220, '1001160,0,6', '1000160,0,5', 'gold,300'),
    pack(16733, 1, 480, '1000080,0,10', '1000120,0,4', '1002150,0,1', 'gold,680'),
  ],
];

const { discounts: activity } = activityIds;

const loadFor = (role: Readonly<Role>, zone: Zone): Pack[] => isOffered(role, activity, zone) ? loads[(weekOfZone(zone) - 1) % loads.length] : [];

const timesBought = (role: Readonly<Role>, { charge_id }: Pack, zone: Zone) => timesIn(role.week_packs, charge_id, weekOfZone(zone));

const offer = keptByClient(19074, (role, zone) => {
  const list = loadFor(role, zone).map(one => {
    const { charge_id, limit, origin, items } = one;
    const { name: gift_name, price } = products[charge_id]!;
    return { charge_id, origin, price, limit, buy_times: timesBought(role, one, zone), gift_name, items: items.map(({ base_id, num }) => ({ base_id, quantity: num })) };
  });
  return { activity_id: activity, status: Number(list.length > 0), ...timesOfWeek(zone), slogan: '商会每周换一批货，件数有限，售完为止！', list };
});

const saleOf = (one: Pack): Sale => ({
  obstacle(role, zone) {
    if (!loadFor(role, zone).includes(one)) return '活动已结束';
    return timesBought(role, one, zone) >= one.limit ? '购买次数已用完' : undefined;
  },
  deliver(role, zone) {
    countPurchase(role.week_packs, one.charge_id, weekOfZone(zone));
    reward(role, one.items, NOTICE_TYPE.popup);
    // The client counts along.
    offer.list(role, zone);
    push(role, 19075, { res: 1, msg: '', charge_id: one.charge_id, buy_times: timesBought(role, one, zone) });
  },
});

const desk = {
  19074: (role, _, zone) => offer.list(role, zone),
} satisfies Desk;

/** Packs at a discount, which merchants bring anew each week. */
export const discounts = {
  desk, tell: offer.tell, sales: Object.fromEntries(loads.flat().map(one => [one.charge_id, saleOf(one)])),
} satisfies Feature;
