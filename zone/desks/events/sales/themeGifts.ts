import table from '../../../../resource/config/game/activity_theme_gift_data.json' with { type: 'json' };
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { gainOf } from '../../../rules/items.ts';
import type { Sale } from '../../../rules/shops/pay.ts';
import { countPurchase, timesIn } from '../../../rules/shops/purchases.ts';
import type { Role } from '../../../role.ts';
import { keptByClient } from '../../../server/told.ts';
import { dayOfZone, firstDayOfWeek, isOffered, roundOf, timesOfWeek, weekOfZone } from '../../../rules/shops/weeklyOffers.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { themeGifts: activity } = activityIds;
const gifts = Object.values(table[1]);
const themes = [...new Set(gifts.map(({ activity_id }) => activity_id))];

type Gift = (typeof gifts)[number];

/** The theme that runs for a role; 0 for none. */
const themeFor = (role: Readonly<Role>, zone: Zone): number => isOffered(role, activity, zone) ? themes[roundOf(zone) % themes.length] : 0;

const isBought = (role: Readonly<Role>, { charge_id }: Gift, zone: Zone) => timesIn(role.week_packs, charge_id, weekOfZone(zone)) > 0;

const theme = keptByClient(19362, (role, zone) => {
  const unique_id = themeFor(role, zone);
  const buy_list = gifts.filter(gift => gift.activity_id === unique_id && isBought(role, gift, zone)).map(({ id }) => ({ id }));
  return { res: 1, msg: '', activity_id: activity, unique_id, ...timesOfWeek(zone), buy_list };
});

/** The zone's day from which on it is sold: when all themes have been they return, and the table has only the days of their first time. */
const dayOfSale = ({ activity_id, day }: Gift, zone: Zone) => firstDayOfWeek(zone) + day - gifts.find(one => one.activity_id === activity_id)!.day;

const saleOf = (gift: Gift): Sale => ({
  obstacle(role, zone) {
    if (themeFor(role, zone) !== gift.activity_id) return '活动已结束';
    const day = dayOfSale(gift, zone);
    if (dayOfZone(zone) < day) return `开服第${day}天可购买`;
    return isBought(role, gift, zone) ? '礼包已购买' : undefined;
  },
  deliver(role, zone) {
    countPurchase(role.week_packs, gift.charge_id, weekOfZone(zone));
    reward(role, gift.reward.map(gainOf), NOTICE_TYPE.popup);
  },
});

const desk = {
  19362: (role, { activity_id }, zone) => activity_id === activity ? theme.list(role, zone) : refuse(19362, '活动已结束'),
} satisfies Desk;

/** Gifts of a theme, one for each day of its week. */
export const themeGifts = {
  desk, tell: theme.tell, sales: Object.fromEntries(gifts.map(gift => [gift.charge_id, saleOf(gift)])),
} satisfies Feature;
