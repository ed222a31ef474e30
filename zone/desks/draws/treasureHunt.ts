import items from '../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../resource/config/game/treasure_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ECjType } from '../../../src/core/lists/RechargeConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { draw, isWithinDay, type Lot, pickLot, tellCounter } from '../../rules/draws.ts';
import { type Gain, gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

type Box = Answer<30601>['treasure_list'][number]['item_list'][number];

const layers = [1, 2];
const boxesInRing = 8;
/** How often one explores at once, and what each time adds to the luck; by layer. */
const batches: Record<number, number> = { 1: 15, 2: 10 };
const luckOf: Record<number, number> = { 1: 5, 2: 10 };
const mostLuck = 1000;
/** In seconds: from one free ring to the next. Until then it costs gold. */
const freeAfter = 8 * 3600;
const price = 30;
/** What is worth telling others, by its colour; and so many of these are kept. */
const remarkable = 5;
const mostRecords = 30;

const colourOf = (id: number) => (items.get_data as Record<number, { color: number }>)[id].color;

/** What can lie in the boxes of a layer, and how often. */
const lotsOf = (layer: number): Lot<Gain>[] => Object.values(table[5]).filter(({ type }) => type === layer)
  .map(({ base_id, num, item_pro }) => ({ weight: parseFloat(item_pro), prizes: [{ base_id, num }] }));
const lots: Record<number, Lot<Gain>[]> = { 1: lotsOf(1), 2: lotsOf(2) };

function deal(role: Role, layer: number): Box[] {
  return role.hunt.rings[layer] = Array.from({ length: boxesInRing }, (_, index) =>
    ({ ...pickLot(lots[layer]).prizes[0], is_reward: 1, box_index: index + 1 }));
}

const closedBoxes = (role: Role, layer: number) => (role.hunt.rings[layer] ?? []).filter(one => one.is_reward);

/** All that the client is told; rings that are empty are dealt anew before. */
function stateOf(role: Role, zone: Zone): Answer<30601> {
  const { luck, free, taken, rings } = role.hunt;
  const dueIn = (layer: number) => free[layer] > zone.seconds ? free[layer] : 0;
  return {
    luck_val: luck[1], advance_luck_val: luck[2], left_luck_time: dueIn(1), left_advance_time: dueIn(2),
    luck_list: taken.map(luck_id => ({ luck_id })),
    treasure_list: layers.map(type => ({ type, item_list: closedBoxes(role, type).length ? rings[type] : deal(role, type) })),
    record_list: zone.store.world.hunt_records,
  };
}

/** Draws a box that is still closed; when all are open, from what such boxes hold. */
function explore(role: Role, layer: number, zone: Zone): Gain & { box_index?: number } {
  const closed = closedBoxes(role, layer);
  if (!closed.length) return draw(role, { kind: ECjType.xb, lots: lots[layer] }, zone);
  const box = draw(role, { kind: ECjType.xb, lots: [{ weight: 1, prizes: closed }] }, zone);
  box.is_reward = 0;
  return box;
}

const desk = {
  30601: (role, _, zone) => stateOf(role, zone),
  30602: (role, { type, num_type }, zone) => {
    const cost = Object.values(table[1]).find(row => row.type === type)?.multiple[0] ?? refuse(30602, '暂未开放');
    const isBatch = num_type === 2;
    const [times, tickets] = isBatch ? [batches[type], cost.num] : [1, 1];
    if (!isWithinDay(role, ECjType.xb, times, zone)) refuse(30602, '今日次数已用完，请明日再来');
    if (role.count(cost.base_id) < tickets) refuse(30602, `${items.get_data[`${cost.base_id}` as '1000100'].name}不足`);
    const isDealt = !closedBoxes(role, type).length;
    const ring = isDealt ? [answer(30601, structuredClone(stateOf(role, zone)))] : [];
    role.spend(cost.base_id, tickets);
    did(role, EType.treasure, times);
    const won = Array.from({ length: times }, () => explore(role, type, zone));
    const boxes = won.filter(one => one.box_index).sort((a, b) => colourOf(b.base_id) - colourOf(a.base_id));
    const luck = role.hunt.luck[type] = Math.min(mostLuck, role.hunt.luck[type] + luckOf[type] * times);
    const record_list = won.filter(one => colourOf(one.base_id) >= remarkable).map(({ base_id }) => ({ type, name: role.name, base_id }));
    const { world } = zone.store;
    world.hunt_records = [...world.hunt_records, ...record_list].slice(-mostRecords);
    reward(role, won.map(({ base_id, num }) => ({ base_id, num })), NOTICE_TYPE.treasure);
    tellCounter(role, ECjType.xb, zone);
    return [...ring, answer(30602, {
      res: 1, msg: '', type, luck, stop_base_id: boxes[0].box_index!, item_list: boxes.map(({ box_index }) => ({ box_index: box_index! })), record_list,
    })];
  },
  30603: (role, { luck_id }) => {
    const { luck, taken } = role.hunt;
    const row = Object.values(table[2]).find(({ id }) => id === luck_id) ?? refuse(30603, '没有这份奖励');
    if (taken.includes(luck_id)) refuse(30603, '奖励已经领取');
    if (luck[row.type] < row.luck_value) refuse(30603, '福缘不足');
    taken.push(luck_id);
    reward(role, row.award.map(gainOf), NOTICE_TYPE.popup);
    const ofLayer = Object.values(table[2]).filter(({ type }) => type === row.type).map(({ id }) => id);
    if (ofLayer.every(id => taken.includes(id))) {
      luck[row.type] = 0;
      role.hunt.taken = taken.filter(id => !ofLayer.includes(id));
    }
    return { res: 1, msg: '', luck_id, luck: luck[row.type], luck_list: role.hunt.taken.map(id => ({ luck_id: id })) };
  },
  30604: (role, { type }, zone) => {
    if (!(type in lots)) refuse(30604, '暂未开放');
    const { free } = role.hunt;
    if (free[type] <= zone.seconds) free[type] = zone.seconds + freeAfter;
    else if (role.gold < price) refuse(30604, '仙玉不足');
    else role.spendGold(price);
    return { res: 1, msg: '', type, next_time: free[type], item_list: deal(role, type).map(({ base_id, num, box_index }) => ({ base_id, num, box_index })) };
  },
} satisfies Desk;

/** The treasure hunt: eight boxes in a ring, in each of two layers. */
export const treasureHunt = { desk } satisfies Feature;
