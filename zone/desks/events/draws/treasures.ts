/*
 * Opens treasures for tokens or gold and runs a shop that takes the lanterns earned with them.
 * Three activities share this code, and activityNow finds the one that runs, if any; dates, shop
 * purchases and the listed state depend on it. A draw goes in two steps: first a class of prizes
 * with its promises, then a prize within that class. Pools, wares and the record shown follow the
 * same turn, which changes every two weeks.
 */
import table from '../../../../resource/config/game/activity_east_han_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { ECjType } from '../../../../src/core/lists/RechargeConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../../src/core/lists/RecruitConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { showRecords } from '../../../battle/shows.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { amount } from '../../../rules/amount.ts';
import { weekOf } from '../../../rules/calendar.ts';
import { draw, isWithinDay, leftUntilCertain, leftUntilSecond, type Lot, pickLot, type Pool, tellCounter } from '../../../rules/draws.ts';
import { hallOf, timesOf } from '../../../rules/events/calendar.ts';
import { EventDraws } from '../../../rules/events/eventDraws.ts';
import { step } from '../../../rules/events/ladders.ts';
import { enterRun, runOf } from '../../../rules/events/runs.ts';
import { sell } from '../../../rules/events/shops.ts';
import { type Gain, gainOf, joined, nameOf } from '../../../rules/items.ts';
import { announceSilkBag } from '../../../rules/social/talk/notices.ts';
import { keptByClient, keptByEvents } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

/** The same treasures, in the halls of the feast, of the festivals and of the lucky beast: one of them at a time. */
const activities = [activityIds.feastTreasures, activityIds.treasures, activityIds.beastTreasures];
/**
 * The first running one in the list's order wins; 0 stands for none.
 */
const activityNow = (role: Readonly<Role>, zone: Zone) => activities.find(one => timesOf(role, one, zone)) ?? 0;
const timesNow = (role: Readonly<Role>, zone: Zone) => timesOf(role, activityNow(role, zone), zone);

/** Each holds another silk bag more often than the other red ones. They take turns by fortnights. */
const runs = Object.values(table[1]);
/**
 * Two weeks in a row give the same half: weeks 10 and 11 both give 5, week 12 gives 6. With two
 * runs that is turn 1, then turn 0.
 */
const turnOf = (zone: Zone) => Math.floor(weekOf(zone.now()) / 2) % runs.length;

/** As players read them: red silk bags, orange and purple ones, and other things. */
const pools = runs.map(({ unique_id }): Pool<Lot<Gain>[]> => ({
  kind: ECjType.dhmb, certain: 60, secondCertain: 10,
  lots: [1, 2, 3, 4].map(type => {
    // A class holds a lot for each of its rows, with the chance of that row as its weight.
    const prizes = Object.values(table[5]).filter(row => row.unique_id === unique_id && row.type === type)
      .map(({ item_id: base_id, number: num, prob }) => ({ weight: parseFloat(prob), prizes: [{ base_id, num }] }));
    // The class weighs as much as its prizes together: chances of 0.5 and 1.5 make 2. The whole
    // list is wrapped as a single prize, so that draw answers the list and a second pick chooses
    // from it. Thus each prize keeps the chance that players read.
    return { weight: prizes.reduce((sum, { weight }) => sum + weight, 0), prizes: [prizes] };
  }),
}));

/** Each treasure also lights so many lanterns, which the shop takes. */
const lanterns = gainOf('54,0,10');

const draws = new EventDraws({
  kind: 'treasures', name: '东汉秘宝', token: 1000190, gold: runs[0].single_gold_loss[0].num, bonus: runs[0].single_award[0],
  // A tenth of what these draws cost.
  stages: [step(10, 'gold,250'), step(30, '1000080,0,2'), step(60, '1000080,0,3'), step(100, '1002150,0,1'), step(150, '1002150,0,1')],
  // Outside the three activities there are no dates, and the start is 0.
  startOf: (role, zone) => timesNow(role, zone)?.start_time ?? 0,
  nextFree: (role, zone) => timesNow(role, zone)!.end_time,
});

/**
 * The first pool serves for both countdowns, since the pools share kind, certain and
 * secondCertain.
 */
const describeDraws = (role: Role, zone: Zone) =>
  ({ left_red_times: leftUntilCertain(role, pools[0]), left_orange_times: leftUntilSecond(role, pools[0]), ...draws.describe(role, zone) });

/**
 * Kept per activity, so the dates are those of the activity asked for and not of the one that runs
 * now.
 */
const state = keptByEvents(19055, activities, (role, activity_id, zone) => {
  const times = timesOf(role, activity_id, zone);
  return {
    activity_id, unique_id: runs[turnOf(zone)].unique_id, entrance: hallOf(role, activity_id, zone), status: Number(!!times), start_time: times?.start_time ?? 0,
    end_time: times?.end_time ?? 0, record_id: amount(showRecords.treasures + turnOf(zone)), ...describeDraws(role, zone),
  };
});

/** The client counts along. */
const count = (role: Role, zone: Zone) => void state.list(role, activityNow(role, zone), zone);

/** Opens one. What is rare is heard of. */
function open(role: Role, zone: Zone): Gain {
  const pool = pools[turnOf(zone)];
  const lots = draw(role, pool, zone);
  const [prize] = pickLot(lots).prizes;
  // Compares the list itself, not its contents: draw hands back the very array stored in the pool.
  // A copy made on the way would silence the announcement. The first lot is type 1, the red silk
  // bags.
  if (lots === pool.lots[0].prizes[0]) announceSilkBag(role, nameOf(prize), zone);
  return prize;
}

// ---- the shop

const wares = Object.values(table[6]).map(({ id, unique_id, award, price, purchase_times: limit, level: lev }) =>
  ({ id, unique_id, gain: gainOf(award[0]), price: price[0].quantity, limit, lev }));

/**
 * Keys of bought are strings, so they are turned back into numbers for the client. Without a run
 * the list is empty.
 */
const shop = keptByClient(19058, (role, zone) => ({
  buy_list: Object.entries(runOf(role, activityNow(role, zone), zone)?.bought ?? {}).map(([id, num]) => ({ shop_id: Number(id), num })),
}));

const desk = {
  19055: (role, { activity_id }, zone) => state.list(role, activity_id, zone),
  19056: (role, { times }, zone) => {
    if (!timesNow(role, zone)) refuse(19056, '活动已结束');
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(19056, '暂未开放');
    if (!isWithinDay(role, ECjType.dhmb, times, zone)) refuse(19056, '今日次数已用完，请明日再来');
    // Paid for only after the checks for dates, number and day. A string means that payment
    // failed, and then nothing is drawn.
    const extras = draws.pay(role, times, zone);
    if (typeof extras === 'string') return refuse(19056, extras);
    const drawn = joined(Array.from({ length: times }, () => open(role, zone)));
    // Lanterns grow with the number of draws and go straight to the role. The answer's item_list
    // names only the drawn prizes, without lanterns and extras.
    reward(role, [...drawn, { ...lanterns, num: lanterns.num * times }, ...extras], NOTICE_TYPE.draw);
    draws.sendDue(role, zone, '道友启封东汉秘宝已积下功夫，谨奉薄礼，以助雅兴。');
    tellCounter(role, ECjType.dhmb, zone);
    count(role, zone);
    return { res: 1, msg: '', item_list: drawn, ...describeDraws(role, zone) };
  },
  19057: (role, { stage }, zone) => {
    if (!timesNow(role, zone)) refuse(19057, '活动已结束');
    const gains = draws.take(role, stage);
    if (typeof gains === 'string') return refuse(19057, gains);
    reward(role, gains);
    count(role, zone);
    return { res: 1, msg: '', ...draws.describeStages(role) };
  },
  19058: (role, _, zone) => shop.list(role, zone),
  19059: (role, { shop_id, num }, zone) => {
    const run = enterRun(role, activityNow(role, zone), zone);
    // Only wares of the current turn can be bought; an id from the other fortnights finds nothing,
    // and sell then gets no ware.
    const ware = wares.find(({ id, unique_id }) => id === shop_id && unique_id === runs[turnOf(zone)].unique_id);
    const sold = sell(role, { run, ware, num, owned: role.secret, currency: '花灯' });
    if (typeof sold === 'string') return refuse(19059, sold);
    // sell is told what the role owns but the lanterns are taken here, once it's clear that the
    // sale went through.
    role.secret -= sold.price;
    reward(role, [sold.gain]);
    // The run is there for certain at this point, as a refused sale has already returned.
    return { res: 1, msg: '', shop_id, num: run!.bought[shop_id] };
  },
} satisfies Desk;

/** Treasures of old are opened while a festival lasts, and their shop takes lanterns. */
export const treasures = {
  desk, beat: draws.beat,
  // Two separate states, the draws and the shop, have to be told, so state.tell alone won't do
  // here.
  tell(role, zone) {
    state.tell(role, zone);
    shop.tell(role, zone);
  },
} satisfies Feature;
