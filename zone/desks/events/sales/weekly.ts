import table from '../../../../resource/config/game/activity_gift_snap_up_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { weekendStatus } from '../../../../src/features/events/activityHall/goals.ts';
import { recordOfDress } from '../../../battle/shows.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { dayOf, endOfDay, weekdayOfDay, weekStart } from '../../../rules/calendar.ts';
import { enterRun, runOf } from '../../../rules/events/runs.ts';
import { missingSkin } from '../../../rules/events/skins.ts';
import { laterDuring, onDays } from '../../../rules/events/weeks.ts';
import { gainOf } from '../../../rules/items.ts';
import type { Sale } from '../../../rules/shops/pay.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const [monday, friday] = [1, 5];

/** When the Friday began with which a weekend did; it lasts until the Monday behind it is over. */
function lastFriday(zone: Zone): number | undefined {
  const weekday = weekdayOfDay(dayOf(zone.now()));
  if (weekday !== monday && weekday < friday) return undefined;
  return endOfDay(weekStart(zone.now()), weekday === monday ? friday - 8 : friday - 1);
}

// ---- packs of the week

const { snapUp } = activityIds;

const packs = keptByClient(19026, (role, zone) => {
  const run = runOf(role, snapUp, zone);
  const buy_list = Object.entries(run?.bought ?? {}).map(([id, num]) => ({ shop_id: Number(id), num }));
  return { activity_id: snapUp, end_time: run?.end_time ?? 0, buy_list };
});

const packSale = ({ gift_id, purchase_time, award, lev }: (typeof table)['2']['1']): Sale => ({
  obstacle(role, zone) {
    const run = runOf(role, snapUp, zone);
    if (!run || role.lev < lev) return '活动已结束';
    return (run.bought[gift_id] ?? 0) >= purchase_time ? '购买次数已用完' : undefined;
  },
  deliver(role, zone) {
    const { bought } = enterRun(role, snapUp, zone)!;
    bought[gift_id] = (bought[gift_id] ?? 0) + 1;
    reward(role, award.map(gainOf), NOTICE_TYPE.popup);
  },
});

// ---- gifts of the weekend

const weekendLevel = 40;
/** By days of the week, in their order. */
const gifts = [
  { id: 1, day: 6, gains: ['1000080,0,1', '1002110,0,5'] }, { id: 2, day: 7, gains: ['1000050,0,15', 'gold,60'] }, { id: 3, day: 1, gains: ['1000120,0,1', '1000160,0,2'] },
].map(({ gains, ...gift }, index) => ({ ...gift, gains: gains.map(gainOf), daysBehind: index + 1 }));

const weekend = keptByClient(31501, (role, zone) => {
  const start = lastFriday(zone);
  if (start === undefined || role.lev < weekendLevel) return { status: 0, start_time: 0, end_time: 0, gift_list: [] };
  const taken = role.weekend_gifts.start === start ? role.weekend_gifts.taken : [];
  const gift_list = gifts.map(({ id, day, gains, daysBehind }) => {
    const from = endOfDay(start, daysBehind);
    const { early, due, taken: had, gone } = weekendStatus;
    const status = taken.includes(id) ? had : zone.seconds < from ? early : zone.seconds < endOfDay(from, 1) ? due : gone;
    return { id, day, status, item_list: gains };
  });
  // Players read its day: the last one on which there is a gift.
  return { status: 1, start_time: start, end_time: endOfDay(start, gifts.length + 1) - 1, gift_list };
});

// ---- a dress, on weekends between festivals

const dressLevel = 20;
const dressId = 17211;
const dressTimes = onDays(friday, 7, laterDuring('feast', 'beast'));
/** What comes with it: as much as events that run meanwhile give with theirs, for the same price. */
const besidesDress = ['1000050,0,60', '1000080,0,8'].map(gainOf);

/** What a player is offered on this weekend, or has bought. */
function dressFor(role: Readonly<Role>, zone: Zone) {
  const { start_time: start, end_time } = dressTimes(role, zone) ?? { start_time: Infinity, end_time: 0 };
  if (role.lev < dressLevel || zone.seconds < start || zone.seconds >= end_time) return undefined;
  const offer = role.dress_offer.start === start && role.dress_offer.isBought ? role.dress_offer : { start, item: missingSkin(role), isBought: false };
  return offer.item ? offer : undefined;
}

const gainsWith = (dress: number) => [{ base_id: dress, num: 1 }, ...besidesDress];

const dress = keptByClient(20305, (role, zone) => {
  const offer = dressFor(role, zone);
  return {
    res: 1, msg: '', is_open: Number(!!offer), is_charge: Number(!!offer?.isBought), end_time: offer ? dressTimes(role, zone)!.end_time : 0,
    record_id: offer ? recordOfDress(offer.item) : 0, charge_id: dressId, item_list: offer ? gainsWith(offer.item).map(({ base_id, num }) => ({ item_id: base_id, item_num: num })) : [],
  };
});

const dressSale: Sale = {
  obstacle(role, zone) {
    const offer = dressFor(role, zone);
    return !offer ? '活动已结束' : offer.isBought ? '购买次数已用完' : undefined;
  },
  deliver(role, zone) {
    const offer = dressFor(role, zone)!;
    role.dress_offer = { ...offer, isBought: true };
    reward(role, gainsWith(offer.item), NOTICE_TYPE.popup);
  },
};

const desk = {
  19026: (role, _, zone) => packs.list(role, zone),
  20305: (role, _, zone) => dress.list(role, zone),
  31501: (role, _, zone) => weekend.list(role, zone),
  31502: (role, { id }, zone) => {
    const gift = gifts.find(one => one.id === id);
    const status = weekend.list(role, zone).gift_list.find(one => one.id === id)?.status;
    if (!gift || status !== weekendStatus.due) refuse(31502, status === weekendStatus.taken ? '奖励已领取' : '奖励尚不可领取');
    const start = lastFriday(zone)!;
    if (role.weekend_gifts.start !== start) role.weekend_gifts = { start, taken: [] };
    role.weekend_gifts.taken.push(id);
    reward(role, gift.gains);
    return { res: 1, msg: '', id };
  },
} satisfies Desk;

/** What comes back with the weeks: packs, gifts of the weekend, and a dress between festivals. */
export const weekly = {
  desk, sales: { ...Object.fromEntries(Object.values(table[2]).map(pack => [pack.gift_id, packSale(pack)])), [dressId]: dressSale },
  tell(role, zone) {
    for (const record of [packs, weekend, dress]) record.tell(role, zone);
  },
} satisfies Feature;
