import { expect, test } from 'vitest';
import funds from '../../../resource/config/game/charge_fund_data.json' with { type: 'json' };
import offers from '../../../resource/config/game/luoyang_data.json' with { type: 'json' };
import welfare from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import { ownZone } from '../../../test/meet.ts';
import { Message } from '../../desk.ts';
import { cardDraws } from '../../desks/draws/cardDraws.ts';
import { recharge } from '../../desks/shops/recharge.ts';
import { pay, products } from './pay.ts';
import { Role } from '../../role.ts';

function begin(more: Partial<Role> = {}) {
  const zone = ownZone();
  return { zone, role: zone.store.add(Object.assign(new Role(), { gold: 0, ...more })) };
}

/** What is asked for without money, or why that is refused. */
function claim(role: Role, gift_id: number, zone: ReturnType<typeof begin>['zone']) {
  try {
    return recharge.desk[12323](role, { gift_id }, zone).res;
  } catch (error) {
    return ((error as Message).record as { msg: string }).msg;
  }
}

test('money brings jade, rank and the count of the day; the first pack of a kind brings more', () => {
  const { role, zone } = begin();
  for (const gold of [120, 186]) {
    expect(pay(role, 1, 'money', zone)).toBe('');
    expect(role.gold).toBe(gold);
  }
  expect([role.money, role.every_day_charge, role.first_packs]).toEqual([12, 12, [1]]);
  expect(pay(role, 12345, 'money', zone)).toBe('没有这件商品');
});

test.each([
  ['enough 仙元', { crystal: 6 }, 1, 1, 0],
  ['one short', { crystal: 5 }, 1, '仙元不足', 5],
  ['仙元 for 仙元', { crystal: 900 }, 401, '仙元不能购买仙元', 900],
])('without money: %s', (_, more, id, answered, left) => {
  const { role, zone } = begin(more);
  expect([claim(role, id, zone), role.crystal, role.money]).toEqual([answered, left, 0]);
});

test('each row of the charge table has a seller, and each sale a row, with the price that other tables say', () => {
  const { zone } = begin();
  expect(Object.keys(zone.sales)).toEqual(Object.keys(products));
  const repeated = [
    ...[...Object.values(welfare[3]), ...Object.values(welfare[8]).filter(({ price }) => price)].map(({ gift_id, price }) => [gift_id, price]),
    ...Object.values(offers.luoyang_basic).map(({ charge_id, price }) => [charge_id, price]),
    ...Object.values(funds[1]).map(({ fund_id, price }) => [fund_id, price]),
  ];
  expect(repeated).toEqual(repeated.map(([id]) => [id, products[id]?.price]));
});

test('what is sold out costs nothing, and one day\'s gifts are never paid for twice', () => {
  const { role, zone } = begin({ crystal: 40, lev: 20 });
  expect([12, 12, 16, 13].map(id => pay(role, id, 'crystals', zone))).toEqual(['', '购买次数已用完', '今日已购买', '']);
  expect(role.crystal).toBe(22);
});

test('the gift of a card draw begins it anew, once, when its heroes are taken', () => {
  const { role, zone } = begin({ reg_time: Math.floor(Date.now() / 1000) });
  const [gift, draws] = [4701, cardDraws.desk];
  expect(pay(role, gift, 'money', zone)).toBe('请先领取抽到的修士');
  draws[30421](role, { draw_id: 1 }, zone);
  draws[30423](role, { draw_id: 1, group_id: 1 }, zone);
  expect(pay(role, gift, 'money', zone)).toBe('');
  expect(role.card_draws[1]).toMatchObject({ status: 0, buy_status: 1, count: 30, group_list: [] });
  expect(pay(role, gift, 'money', zone)).toBe('活动已结束');
});
