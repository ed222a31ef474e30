import { expect, test } from 'vitest';
import { refreshShopType, shopType } from '../../../src/core/lists/ShopConst.ts';
import { daySeconds } from '../../../src/core/utils/serverDay.ts';
import { Message } from '../../desk.ts';
import { shops } from '../../desks/shops/shops.ts';
import { Role } from '../../role.ts';
import { countsOf, goods } from './shops.ts';
import type { Zone } from '../../zone.ts';

/** A Saturday. */
let seconds = new Date(2026, 0, 10, 23, 59).getTime() / 1000;
const zone = { get seconds() { return seconds; }, now: () => seconds * 1000 } as Zone;
const role = (more: Partial<Role> = {}) => Object.assign(new Role(), { lev: 60, coin: 1e6, gold: 1e5, ...more });

/** Buys, and answers the number of the error; 0 if all is well. */
function buy(buyer: Role, id: number, num: number): number {
  try {
    shops.desk[12101](buyer, { type: goods[id]!.shop_type, id, num, use_type: 0 }, zone);
    return 0;
  } catch (error) {
    return ((error as Message).record as { code: number }).code;
  }
}

const [daily, weekly, once, unlimited] = [101001, 101005, 101004, 101009];

test('several goods cost the price of the first, and nobody buys more than is left, or none', () => {
  const buyer = role();
  expect([buy(buyer, daily, 0), buy(buyer, daily, 6), buyer.coin]).toEqual([12000002, 12000002, 1e6]);
  expect([buy(buyer, daily, 4), buyer.coin, buyer.count(goods[daily]!.base_id)]).toEqual([0, 1e6 - 4 * 2000, 4]);
  expect([buy(buyer, daily, 2), buy(buyer, daily, 1), buyer.coin]).toEqual([12000002, 0, 1e6 - 4 * 2000 - 6000]);
  expect([buy(buyer, unlimited, 100), buy(buyer, unlimited, 99)]).toEqual([12000002, 0]);
});

test('counts of the day begin anew at midnight, those of the week on Monday, and those for ever never', () => {
  const buyer = role();
  for (const id of [daily, weekly, once]) expect(buy(buyer, id, 1)).toBe(0);
  const counts = () => [daily, weekly, once].map(id => {
    const { today_buy_count, week_buy_count, total_buy_count } = countsOf(buyer, goods[id]!, zone);
    return [today_buy_count, week_buy_count, total_buy_count];
  });
  expect(counts()).toEqual(Array(3).fill([1, 1, 1]));
  seconds += 60;
  expect(counts()).toEqual(Array(3).fill([0, 1, 1]));
  seconds += daySeconds;
  expect(counts()).toEqual(Array(3).fill([0, 0, 1]));
  expect([buy(buyer, daily, 5), buy(buyer, once, 1)]).toEqual([0, 12000002]);
});

test.each([
  ['a low level', { lev: 9 }, weekly, 2],
  ['a low VIP rank', {}, 101016, 12000003],
  ['a stage that is not beaten', { prestige: 5000 }, 401012, 12000004],
  ['too little gold', { gold: 269 }, weekly, 4],
  ['too little of another currency', {}, 401001, 12000005],
])('%s is refused', (_, more, id, code) => expect(buy(role(more), id, 1)).toBe(code));

test('a shop draws its goods anew for gold, or for free as long as that lasts; a used draw comes back', () => {
  const buyer = role();
  const { Spirit, Hero } = refreshShopType;
  const state = () => shops.desk[12110](buyer, { type: Spirit }, zone);
  expect(state()).toMatchObject({ free__count_left: 2, free_refresh_time: 0, refresh_count_left: 20 });
  for (let round = 0; round < 3; round++) shops.desk[12112](buyer, { type: Spirit }, zone);
  expect([state(), buyer.gold]).toMatchObject([{ free__count_left: 0, free_refresh_time: 4 * 3600, refresh_count_left: 17 }, 1e5 - 30]);
  seconds += 4 * 3600 + 10;
  expect(state()).toMatchObject({ free__count_left: 1, free_refresh_time: 4 * 3600 - 10 });
  seconds += 9 * 3600;
  expect(state()).toMatchObject({ free__count_left: 2, free_refresh_time: 0 });
  expect(shops.desk[12112](Object.assign(buyer, { gold: 19 }), { type: Hero }, zone)).toEqual({ res: 0, code: 4 });
});

test('each goods is drawn once and bought once; who has taken all heroes finds new ones', () => {
  const buyer = role({ hero_soul: 1e6 });
  const type = refreshShopType.Hero;
  const list = () => shops.desk[12110](buyer, { type }, zone)!.list;
  const before = list();
  expect(new Set(before.map(one => `${one.base_id}:${one.lable}`)).size).toBe(9);
  expect(before.map(({ pos }) => shops.desk[12111](buyer, { type, pos }).res)).toEqual(Array(9).fill(1));
  expect(shops.desk[12111](buyer, { type, pos: 1 })).toMatchObject({ res: 0, code: 12000006 });
  expect(list().map(one => one.is_buy)).toEqual(Array(9).fill(0));
});

test('who asks for the first shop hears of those that nobody asks for', () => {
  const told = shops.desk[12100](role(), { type: shopType.Normal }, zone).map(one => (one.record as { type: number }).type);
  expect(told).toEqual([101, 601, 901, 1401, 1601, 1701]);
});
