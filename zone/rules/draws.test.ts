import { expect, test } from 'vitest';
import { FAMOUS_TEN_GOLD } from '../../src/core/lists/RecruitConst.ts';
import { recruit } from '../desks/draws/recruit.ts';
import { kinds } from './heroes/handbook.ts';
import { Role } from '../role.ts';
import type { Zone } from '../zone.ts';

const day = 86_400;
let seconds = new Date(2026, 0, 5, 10).getTime() / 1000;
const zone = { get seconds() { return seconds; }, now: () => seconds * 1000, sessions: new Set() } as unknown as Zone;
const [friend, famous] = [2, 3];

/** Draws, and answers the stars of who came; they leave at once, so that there is room. */
function drawn(role: Role, type: number, times: number): number[] {
  const { res, msg, change_list } = recruit.desk[30402](role, { type, times }, zone);
  role.heroes.length = 3;
  expect([res, msg]).toEqual([1, '']);
  return change_list.map(({ base_id }) => kinds[base_id].star);
}

test('a new role meets a hero of five stars for free, and then has its next free draw in a day', () => {
  const role = new Role();
  const state = () => recruit.desk[30401](role, {}, zone);
  expect(state()).toMatchObject({ free_famous: 1, next_famous_time: 0, init_left_times: 1, famous_item_count: 3 });
  expect(drawn(role, famous, 1)).toEqual([5]);
  expect([state(), role.call_score]).toMatchObject([{ free_famous: 0, next_famous_time: day, init_left_times: 30, famous_item_count: 3 }, 10]);
  drawn(role, famous, 1);
  expect(state().famous_item_count).toBe(2);
  seconds += day;
  expect(state().free_famous).toBe(1);
});

test('the first hero of five stars is somebody new', () => {
  for (let round = 0; round < 200; round++) {
    const role = new Role();
    const own = role.heroes.map(one => one.base_id);
    const [first] = recruit.desk[30402](role, { type: famous, times: 1 }, zone).change_list;
    expect([kinds[first.base_id].star, own.includes(first.base_id)]).toEqual([5, false]);
  }
});

test('the first ten friendly heroes are of six new kinds at least; who comes with the first charge is not among them', () => {
  for (let round = 0; round < 50; round++) {
    const role = new Role();
    const own = role.heroes.map(one => one.base_id);
    const { change_list } = recruit.desk[30402](role, { type: friend, times: 10 }, zone);
    const fresh = new Set(change_list.map(one => one.base_id).filter(id => !own.includes(id)));
    expect(fresh.size).toBeGreaterThanOrEqual(6);
    expect(fresh.has(204030)).toBe(false);
    expect([role.energy, role.call_score, role.heroes.length]).toEqual([0, 20, 13]);
  }
});

test('over ten thousand famous draws five stars come in some five percent, and never later than promised', () => {
  const role = Object.assign(new Role(), { gold: 0 });
  let [rare, gap, longest] = [0, 0, 0];
  for (let round = 0; round < 1000; round++) {
    // The day has its limit.
    if (round % 50 === 0) seconds += day;
    role.gold = FAMOUS_TEN_GOLD;
    role.free_famous_time = Infinity;
    for (const star of drawn(role, famous, 10)) {
      gap++;
      if (star < 5) continue;
      longest = Math.max(longest, gap);
      rare++;
      gap = 0;
    }
  }
  expect(rare / 10_000).toBeGreaterThan(.042);
  expect(rare / 10_000).toBeLessThan(.066);
  expect(longest).toBeLessThanOrEqual(30);
});

test.each([
  ['without room', { heroes: Array(91).fill(new Role().heroes[0]) }, friend, 10, '修士剩余空间不足'],
  ['without friendship', { energy: 999 }, friend, 10, '友情点不够'],
  ['without gold', { gold: 2499, items: [] }, famous, 10, '仙玉不足'],
  ['beyond the day', { draws: { 2: { all: 295, day: 1e9, today: 295, since: 0 } } }, friend, 10, '今日次数已用完，请明日再来'],
  ['by points before recharging', { call_score: 1000 }, 4, 1, '累充达到100元后解锁'],
  ['by too few points', { call_score: 999, money: 100 }, 4, 1, '招募积分不足！'],
  ['by an odd number', {}, friend, 3, '暂未开放'],
])('a draw %s is refused, and costs nothing', (_, fields, type, times, reason) => {
  const role = Object.assign(new Role(), fields);
  for (const count of Object.values(role.draws)) count.day = Math.floor((seconds / 60 - new Date(seconds * 1000).getTimezoneOffset()) / 1440);
  const before = structuredClone({ ...role });
  expect(recruit.desk[30402](role, { type, times }, zone)).toMatchObject({ res: 0, msg: reason, change_list: [] });
  expect({ ...role }).toEqual(before);
});
