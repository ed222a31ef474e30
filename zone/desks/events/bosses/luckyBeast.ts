import table from '../../../../resource/config/game/activity_luck_beast_data.json' with { type: 'json' };
import { phaseAt } from '../../../../src/core/utils/phases.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { goalStatus } from '../../../../src/features/events/activityHall/goals.ts';
import { type Desk, type Feature, push, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { give, growthOf, pointsOf, rankOf, treasures } from '../../../rules/events/luckyBeast.ts';
import { timesOf } from '../../../rules/events/calendar.ts';
import { atTurnOf, enterRun, type EventRun, runOf } from '../../../rules/events/runs.ts';
import { sell, type Ware } from '../../../rules/events/shops.ts';
import { guildFor, guildOf } from '../../../rules/guilds/guilds.ts';
import { type Gain, gainOf, nameOf } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import { atTurns } from '../../../rules/phases.ts';
import { keptByClient, Told } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { luckyBeast: activity } = activityIds;
const { unique_id, copper_upper, sliver_upper } = table[1][1];

/** What can be given, by the number of its kind: so many points each, and not more of it in a run. */
const coins: Record<number, { item: number; points: number; limit: number } | undefined> = {
  1: { item: 1000360, points: 100, limit: Infinity },
  2: { item: 1000350, points: 30, limit: sliver_upper },
  3: { item: 1000340, points: 10, limit: copper_upper },
};

/** A run counts gifts as it counts what was bought: by their items. */
const givenIn = ({ bought }: Readonly<EventRun>, kind: number) => bought[coins[kind]!.item] ?? 0;
const hasGiven = (run: Readonly<EventRun>) => Object.keys(coins).some(kind => givenIn(run, Number(kind)));

const isOn = (run: Readonly<EventRun> | undefined, zone: Zone) => !!run && zone.seconds < run.end_time;

/** The run, for who wants to do something in it. */
function enter(command: 19062 | 19064, role: Role, zone: Zone): EventRun {
  const run = enterRun(role, activity, zone);
  return run && isOn(run, zone) ? run : refuse(command, '活动已结束');
}

// ---- the beast

function growthFor(role: Readonly<Role>, moment: number, zone: Zone) {
  const guild = guildOf(role, zone);
  return growthOf(guild ? pointsOf(guild, moment, role.zone_id, zone) : 0);
}

/** The beast of his guild; without one it hasn't begun to grow. */
function describeBeast(role: Readonly<Role>, run: Readonly<EventRun>, zone: Zone): Answer<19061> {
  const { lev: beast_lev, exp: beast_exp } = growthFor(role, Math.min(zone.seconds, run.end_time), zone);
  const statusOf = (lev: number) => run.taken.includes(lev) ? goalStatus.taken : lev <= beast_lev ? goalStatus.due : goalStatus.open;
  return { beast_lev, beast_exp, buy_list: treasures.map(({ lev }) => ({ lev, treasure_status: statusOf(lev) })) };
}

const state = keptByClient(19060, (role, zone) => {
  const run = runOf(role, activity, zone);
  const record = { activity_id: activity, activity_status: run ? isOn(run, zone) ? 1 : 2 : 0, unique_id, end_time: run?.end_time ?? 0 };
  if (!run) return { ...record, join_flag: 0, beast_lev: 0, beast_exp: 0, buy_list: [], devote_silver_num: 0, devote_copper_num: 0 };
  return { ...record, join_flag: Number(hasGiven(run)), ...describeBeast(role, run, zone), devote_silver_num: givenIn(run, 2), devote_copper_num: givenIn(run, 3) };
});

const toldLevels = new Told<number>();

/** Whoever has fed it: all members hear that it has grown. */
function tellGrowth(role: Role, zone: Zone) {
  const run = runOf(role, activity, zone);
  if (!run) return;
  const beast = describeBeast(role, run, zone);
  const before = toldLevels.get(role);
  toldLevels.set(role, beast.beast_lev);
  if (before !== undefined && before < beast.beast_lev) push(role, 19061, beast);
}

// ---- the lucky bag

const bagHours = [{ from: 12, to: 14 }, { from: 18, to: 20 }];

/** By chance, the best one last. */
const bags = ['gold,5', 'gold,8', 'energy,20', 'gold,10', 'gold,5', 'gold,8', 'gold,10', 'gold,28'].map(gainOf);

/** The bag that is open, or the next one: it's known by its beginning, which is its step of the run. Nothing when all are over. */
function bagFor(role: Readonly<Role>, zone: Zone) {
  const run = runOf(role, activity, zone);
  if (!run || !isOn(run, zone) || !guildOf(role, zone)) return undefined;
  const at = (moment: number) => {
    const { start, end } = phaseAt(bagHours, moment);
    return start < run.end_time ? { start, end } : undefined;
  };
  const bag = at(zone.seconds);
  const isTaken = !!bag && run.taken.includes(bag.start);
  return { bag, isTaken, isOpen: !!bag && !isTaken && bag.start <= zone.seconds, next: bag && isTaken ? at(bag.end) : bag };
}

/** One time only: when the open one closes, or when the next one opens. */
const bagState = keptByClient(19063, (role, zone) => {
  const { bag, isTaken = false, isOpen = false, next } = bagFor(role, zone) ?? {};
  return { gift_status: isOpen ? 1 : isTaken ? 2 : 0, gift_next_time: isOpen ? 0 : next?.start ?? 0, gift_end_time: isOpen ? bag!.end : 0 };
});

const atBagHours = atTurns(bagHours, (role, zone) => zone.store.touch(role));

// ---- the shop, which stays open until midnight

const wares = Object.values(table[6]).map(({ shop_id: id, award, cost_score, limit_num: limit, level: lev }): Ware =>
  ({ id, gain: gainOf(award[0]), price: cost_score[0].quantity, limit, lev }));

const shop = keptByClient(19066, (role, zone) => {
  const { close_time: end_time = 0 } = timesOf(role, activity, zone) ?? {};
  const bought = runOf(role, activity, zone)?.bought ?? {};
  return { id: unique_id, end_time, shop_list: wares.filter(({ id }) => bought[id]).map(({ id }) => ({ shop_id: id, buy_num: bought[id] })) };
});

// ---- the end

/** What a player has earned comes by letter: treasures that he hasn't taken, and his guild's rank. */
const atEnd = atTurnOf(activity, (role, run, zone) => {
  const guild = guildOf(role, zone);
  if (!guild || !hasGiven(run)) return;
  const { lev: reached } = growthFor(role, run.end_time - 1, zone);
  const left: Gain[] = treasures.filter(({ lev }) => lev <= reached && !run.taken.includes(lev)).flatMap(({ gains }) => gains);
  sendEarned(role, { title: '瑞兽宝匣', text: '金玉良缘已结束，道友尚有宝匣未开，特此奉上。', gains: left }, zone);
  const { rank, gains } = rankOf(guild, run.end_time - 1, role.zone_id, zone);
  sendEarned(role, { title: '良缘排名奖励', text: `恭喜${guild.name}位列本期金玉良缘第${rank}名，特此奉上奖励。`, gains }, zone);
});

const desk = {
  19060: (role, _, zone) => state.list(role, zone),
  19062: (role, { type, num }, zone) => {
    const coin = coins[type] ?? refuse(19062, '没有这种捐献');
    const run = enter(19062, role, zone);
    const guild = guildFor(19062, role, zone);
    const name = nameOf({ base_id: coin.item });
    if (num < 1 || role.count(coin.item) < num) refuse(19062, `${name}不足`);
    if (givenIn(run, type) + num > coin.limit) refuse(19062, `${name}已达捐献上限`);
    const score = coin.points * num;
    role.spend(coin.item, num);
    run.bought[coin.item] = givenIn(run, type) + num;
    role.devote_score += score;
    give(guild, score, zone);
    return { res: 1, msg: '', type, score, devote_silver_num: givenIn(run, 2), devote_copper_num: givenIn(run, 3) };
  },
  19063: (role, _, zone) => bagState.list(role, zone),
  19064: (role, _, zone) => {
    const run = enter(19064, role, zone);
    guildFor(19064, role, zone);
    const { bag, isTaken, isOpen } = bagFor(role, zone)!;
    if (!bag || !isOpen) refuse(19064, isTaken ? '福袋已领取' : '福袋尚未开启');
    run.taken.push(bag.start);
    reward(role, [bags[Math.floor(Math.random() * bags.length)]]);
    const { gift_next_time, gift_end_time } = bagState.list(role, zone);
    return { res: 1, msg: '', gift_next_time, gift_end_time };
  },
  19065: (role, { lev }, zone) => {
    const run = enterRun(role, activity, zone) ?? refuse(19065, '活动已结束');
    const treasure = treasures.find(one => one.lev === lev) ?? refuse(19065, '没有这只宝匣');
    if (run.taken.includes(lev)) refuse(19065, '奖励已领取');
    if (describeBeast(role, run, zone).beast_lev < lev) refuse(19065, '瑞兽等级不足');
    if (!hasGiven(run)) refuse(19065, '捐献过福缘钱的成员方可领取');
    run.taken.push(lev);
    reward(role, treasure.gains);
    // The client marks it itself, or its rows would change places.
    state.list(role, zone);
    return { res: 1, msg: '', lev };
  },
  19066: (role, _, zone) => shop.list(role, zone),
  19067: (role, { shop_id, num }, zone) => {
    const run = enterRun(role, activity, zone);
    const sold = sell(role, { run, ware: wares.find(({ id }) => id === shop_id), num, owned: role.devote_score, currency: '福缘功德' });
    if (typeof sold === 'string') return refuse(19067, sold);
    role.devote_score -= sold.price;
    reward(role, [sold.gain]);
    return { res: 1, msg: '', shop_id, num: run!.bought[shop_id] };
  },
} satisfies Desk;

/** The lucky beast of a guild: all members feed it, and each gets what it brings. */
export const luckyBeast = {
  desk,
  tell(role, zone) {
    state.tell(role, zone);
    bagState.tell(role, zone);
    shop.tell(role, zone);
  },
  missed: (role, zone) => [...state.missed(role, zone), ...bagState.missed(role, zone)],
  beat(role, zone) {
    atEnd(role, zone);
    atBagHours(role, zone);
    tellGrowth(role, zone);
  },
} satisfies Feature;
