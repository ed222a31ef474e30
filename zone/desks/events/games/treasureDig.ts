import table from '../../../../resource/config/game/activity_shu_treasure_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { digRun, type DigRun } from '../../../roles/events/treasureDig.ts';
import { oneOf } from '../../../rules/draws.ts';
import { hallOf, timesOf } from '../../../rules/events/calendar.ts';
import { gainOf } from '../../../rules/items.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { treasureDig: activity } = activityIds;
const spade = 1000320;
const [run] = Object.values(table[1]);
/** What can be the final treasure of a layer, and what lies under its other cells. */
const treasures = Object.values(table[2]).map(({ award, ...row }) => ({ ...row, gain: gainOf(award) }));
const prizes = Object.values(table[3]).map(({ award, ...row }) => ({ ...row, gain: gainOf(award) }));

const cells = Array.from({ length: 35 }, (_, index) => index + 1);
/** Until it is chosen, the final treasure has its place here; then it comes with one of these digs. */
const middle = 18;
const depths = cells.filter(dig => dig >= 8 && dig <= 20);
/** One that can be chosen so often never runs out: without a choice nobody could dig. */
const endless = 99;

/** So many spades can be bought in a run; each costs as much as the last step that it has reached says. */
const mostBought = 50;
const prices = [{ from: 1, gold: 30 }, { from: 11, gold: 40 }, { from: 31, gold: 50 }];
const priceOf = (times: number) => prices.findLast(({ from }) => from <= times)!.gold;

/** What a player has in the run that is on, to look at; nothing while none is. */
function digOf(role: Readonly<Role>, zone: Zone): DigRun | undefined {
  const { treasure_dig: dig } = role;
  const start = timesOf(role, activity, zone)?.start_time;
  if (!start) return undefined;
  return dig.start === start ? dig : digRun(start);
}

/** The same, to change. */
function enter(role: Role, zone: Zone): DigRun | undefined {
  const dig = digOf(role, zone);
  if (dig) role.treasure_dig = dig;
  return dig;
}

const isFound = ({ found }: DigRun) => Object.values(found).includes(0);
const leftOf = ({ found }: DigRun, { id, cells: all }: (typeof prizes)[number]) => all - Object.values(found).filter(row => row === id).length;
const timesLeft = (dig: DigRun, { id, limit }: (typeof treasures)[number]) => limit === endless ? limit : limit - (dig.treasures[id] ?? 0);

const optionsOf = (dig: DigRun) => treasures.map(treasure => ({
  id: treasure.id, item_id: treasure.gain.base_id, num: treasure.gain.num, layer: treasure.layer, option_left: timesLeft(dig, treasure),
  option_limit: treasure.limit, selected: Number(treasure.id === dig.chosen),
}));

/** All that lies in a layer but the final treasure, shown in this order: the same things don't lie together. */
const laidOut = prizes.flatMap(prize => Array.from({ length: prize.cells }, (_, index) => ({ prize, place: (index + .5) / prize.cells })))
  .sort((one, other) => one.place - other.place).map(({ prize }) => prize);

/** What a cell shows: all lies open until the final treasure is chosen. */
function cellOf(dig: DigRun, index: number) {
  const row = dig.found[index];
  if (row !== undefined) {
    const { gain } = row ? prizes.find(({ id }) => id === row)! : treasures.find(({ id }) => id === dig.chosen)!;
    return { index, status: 1, item_id: gain.base_id, num: gain.num };
  }
  if (dig.chosen) return { index, status: 0, item_id: 0, num: 0 };
  const shown = index === middle ? undefined : laidOut[index - 1 - Number(index > middle)].gain;
  return { index, status: -1, item_id: shown?.base_id ?? 0, num: shown?.num ?? 0 };
}

const describeBoard = (dig: DigRun) =>
  ({ layer: dig.layer, final_id: dig.chosen, option_list: optionsOf(dig), treasure_list: cells.map(index => cellOf(dig, index)) });

const state = keptByClient(19221, (role, zone) => {
  const times = timesOf(role, activity, zone);
  const dig = digOf(role, zone) ?? digRun();
  return {
    activity_id: activity, unique_id: run.unique_id, entrance: hallOf(role, activity, zone), status: Number(!!times), end_time: times?.end_time ?? 0,
    layer_lower: dig.layer, layer_upper: dig.layer, can_enter_next: Number(isFound(dig)), cur_layer_times: Object.keys(dig.found).length,
    ...describeBoard(dig),
  };
});

/** Digs out a cell that holds something yet: the final treasure, or one of the things that are left. */
function dig(role: Role, run: DigRun, index: number) {
  role.spend(spade, 1);
  const isFinal = !isFound(run) && Object.keys(run.found).length + 1 >= run.depth;
  const prize = isFinal ? undefined : oneOf(prizes.flatMap(one => Array<typeof one>(leftOf(run, one)).fill(one)));
  run.found[index] = prize?.id ?? 0;
  if (!prize) run.treasures[run.chosen] = (run.treasures[run.chosen] ?? 0) + 1;
  return (prize ?? treasures.find(({ id }) => id === run.chosen)!).gain;
}

const desk = {
  19221: (role, _, zone) => state.list(role, zone),
  19222: (role, _, zone) => describeBoard(enter(role, zone) ?? digRun()),
  19223: (role, { id }, zone) => {
    const run = enter(role, zone) ?? refuse(19223, '活动已结束');
    const treasure = treasures.find(one => one.id === id) ?? refuse(19223, '没有这件宝物');
    if (isFound(run)) refuse(19223, '本层终极宝物已获得');
    if (treasure.layer > run.layer) refuse(19223, `达到第${treasure.layer}层，可选此宝物`);
    if (timesLeft(run, treasure) < 1) refuse(19223, '此宝物已领取完');
    if (!run.chosen) run.depth = oneOf(depths);
    run.chosen = id;
    // From here on the client goes on by itself: it must not hear of it before its shows are over.
    state.list(role, zone);
    return { res: 1, msg: '', id, option_list: optionsOf(run) };
  },
  19224: (role, { index }, zone) => {
    const run = enter(role, zone) ?? refuse(19224, '活动已结束');
    if (!run.chosen) refuse(19224, '请先选择终极宝物');
    if (!cells.includes(index) || index in run.found) refuse(19224, '此处已挖掘过');
    if (!role.count(spade)) refuse(19224, '掘宝铲不足');
    const gain = dig(role, run, index);
    reward(role, [gain], NOTICE_TYPE.digging);
    state.list(role, zone);
    return { res: 1, msg: '', index, item_id: gain.base_id, num: gain.num, can_enter_next: Number(isFound(run)) };
  },
  19225: (role, _, zone) => {
    const run = enter(role, zone) ?? refuse(19225, '活动已结束');
    if (!isFound(run)) refuse(19225, '尚未找到终极宝物');
    Object.assign(run, { layer: run.layer + 1, chosen: 0, depth: 0, found: {} });
    state.list(role, zone);
    return { res: 1, msg: '', nex_layer: run.layer };
  },
  /** All layers hold the same, but for their final treasures. */
  19226: (role, _, zone) => {
    const run = enter(role, zone) ?? digRun();
    const chosen = treasures.find(({ id }) => id === run.chosen);
    const final = chosen && { item_id: chosen.gain.base_id, num: chosen.gain.num, total: 1, cur_num: Number(isFound(run)), is_final: 1 };
    const others = prizes.map(one => ({ item_id: one.gain.base_id, num: one.gain.num, total: one.cells, cur_num: one.cells - leftOf(run, one), is_final: 0 }));
    return { stats_list: final ? [final, ...others] : others };
  },
  19227: (role, { num }, zone) => {
    const run = enter(role, zone) ?? refuse(19227, '活动已结束');
    if (num < 1 || run.bought + num > mostBought) refuse(19227, '购买次数已达上限');
    const price = Array.from({ length: num }, (_, index) => priceOf(run.bought + index + 1)).reduce((sum, one) => sum + one, 0);
    if (role.gold < price) refuse(19227, '仙玉不足');
    role.spendGold(price);
    run.bought += num;
    reward(role, [{ base_id: spade, num }]);
    return { res: 1, msg: '' };
  },
  19232: (role, _, zone) => ({
    item_id: spade, limit: mostBought, buy_times: enter(role, zone)?.bought ?? 0,
    consume_list: Array.from({ length: mostBought }, (_, index) => ({ times: index + 1, consume_num: priceOf(index + 1) })),
  }),
} satisfies Desk;

/** The treasure dig: layers without end, in each a final treasure of choice. */
export const treasureDig = { desk, tell: state.tell, missed: state.missed } satisfies Feature;
