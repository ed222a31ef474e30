import table from '../../../../resource/config/game/activity_arrow_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { showRecords } from '../../../battle/shows.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { amount } from '../../../rules/amount.ts';
import { weekOf } from '../../../rules/calendar.ts';
import { oneOf } from '../../../rules/draws.ts';
import { enterRun, runOf } from '../../../rules/events/runs.ts';
import { gainOf } from '../../../rules/items.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { archery: activity } = activityIds;
const arrow = 1000310;

/** Each festival has other prizes: one by turns, and what its arrows cost. */
const boards = Object.values(table[1]).map(({ unique_id }) => {
  const isHere = (row: { unique_id: number }) => row.unique_id === unique_id;
  return {
    unique_id,
    prizes: Object.values(table[2]).filter(isHere).map(({ index, award }) => ({ index, gain: gainOf(award) })),
    /** In arrows, by the shots that were made. */
    costs: Object.values(table[3]).filter(isHere).map(({ loss }) => loss ? gainOf(loss[0]).num : 0),
    price: gainOf(Object.values(table[4]).find(isHere)!.gold_loss[0]).num,
  };
});

const turnOf = (zone: Zone) => Math.floor(weekOf(zone.now()) / 2) % boards.length;

/** So many arrows can be bought at once: more than all prizes cost. */
const mostBought = 99;

/** What can be won here now. */
export const prizesFor = (role: Readonly<Role>, zone: Zone): number[] =>
  runOf(role, activity, zone) ? boards[turnOf(zone)].prizes.map(({ gain }) => gain.base_id) : [];

const state = keptByClient(19085, (role, zone) => {
  const { unique_id, prizes } = boards[turnOf(zone)];
  const { end_time = 0, taken = [] } = runOf(role, activity, zone) ?? {};
  return {
    activity_id: activity, unique_id, status: Number(!!end_time), end_time, total: taken.length, max: prizes.length,
    record_id: amount(showRecords.archery + turnOf(zone)),
    turntable_items: prizes.map(({ index, gain: { base_id, num } }) => ({ index, base_id, icon_id: base_id, num, status: Number(taken.includes(index)) })),
  };
});

const desk = {
  19085: (role, _, zone) => state.list(role, zone),
  19086: (role, _, zone) => {
    const run = enterRun(role, activity, zone) ?? refuse(19086, '活动已结束');
    const { unique_id, prizes, costs } = boards[turnOf(zone)];
    const left = prizes.filter(({ index }) => !run.taken.includes(index));
    if (!left.length) refuse(19086, '射箭次数已满');
    const cost = costs[run.taken.length];
    if (role.count(arrow) < cost) refuse(19086, '雕翎箭不足');
    role.spend(arrow, cost);
    const { index, gain } = oneOf(left);
    run.taken.push(index);
    reward(role, [gain], NOTICE_TYPE.archery);
    // The client marks the prize when its arrow has hit.
    state.list(role, zone);
    return { res: 1, msg: '', unique_id, total: run.taken.length, index };
  },
  19087: (role, { buy_num }, zone) => {
    const price = buy_num * boards[turnOf(zone)].price;
    if (!runOf(role, activity, zone)) refuse(19087, '活动已结束');
    if (buy_num < 1 || buy_num > mostBought) refuse(19087, '购买数量有误');
    if (role.gold < price) refuse(19087, '仙玉不足');
    role.spendGold(price);
    role.gain([{ base_id: arrow, num: buy_num }]);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Archery: nine prizes, and each arrow wins one of those that are left. */
export const archery = { desk, tell: state.tell, missed: state.missed } satisfies Feature;
