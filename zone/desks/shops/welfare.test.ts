/*
 * Tests sign-in, month cards, the growth fund, sharing and growth gifts by calling the zone's
 * request handlers directly. `begin` gives each test its own zone, player and clock, and `nextDay`
 * moves time on and lets the day's changes happen. Refusals come back from `ask` as plain texts,
 * so successes and refusals can be compared in one list.
 */
import { expect, test } from 'vitest';
import type { Answer, RequestNumber } from '../../../src/net/schema/index.ts';
import { ownZone } from '../../../test/meet.ts';
import { Message } from '../../desk.ts';
import { pay } from '../../rules/shops/pay.ts';
import { Role } from '../../role.ts';
import { passTime } from '../../server/time.ts';

/** A player of a zone whose clock is set by hand: late in the evening, so that a day is over soon. */
function begin(more: Partial<Role> = {}) {
  const zone = ownZone();
  zone.setClock(Date.parse('2026-03-01T23:50:00+08:00'));
  const role = zone.store.add(Object.assign(new Role(), { gold: 0, ...more }));
  passTime(role, zone);
  /** What is answered under the request's own number, or why it is refused. */
  const ask = (command: RequestNumber, record: object = {}): any => {
    // `refuse` throws a `Message`, whose text is returned here. Of a reply with several messages
    // just the first is kept, so for 30102 that is the result and not the record sent with it.
    try {
      const reply = (zone.desk[command] as any)(role, record, zone);
      return Array.isArray(reply) ? reply[0].record : reply;
    } catch (refusal) {
      return ((refusal as Message).record as { msg: string }).msg;
    }
  };
  const nextDay = (days = 1) => {
    // The clock stays at 23:50 and whole days are added, so one step crosses midnight once.
    zone.setClock(zone.now() + days * 86_400_000);
    passTime(role, zone);
  };
  return { zone, role, ask, nextDay };
}

test('one signs in once a day, and once more after a recharge; a box that was left comes along the next time', () => {
  const { zone, role, ask, nextDay } = begin();
  expect([ask(30102).res, ask(30102), ask(30104)]).toEqual([1, '今日已签到', '今日尚未充值']);
  pay(role, 401, 'money', zone);
  expect([ask(30104).res, ask(30104), role.gold]).toEqual([1, '今日已领取', 120]);
  for (let day = 2; day <= 3; day++) {
    nextDay();
    ask(30102);
  }
  expect(ask(30101)).toMatchObject({ is_sign: 1, acc_days: 3, cont_days: 3, is_cont_award: 0 });
  // Five days without signing cost no progress: the record counts times signed, so it still shows
  // 3.
  nextDay(5);
  expect(ask(30101)).toMatchObject({ is_sign: 0, acc_days: 3, cont_days: 3, is_crg_award: 0 });
  ask(30102);
  expect([role.gold, ask(30103)]).toEqual([170, '宝箱尚不可开启']);
  for (let day = 5; day <= 7; day++) {
    nextDay();
    ask(30102);
  }
  // The seventh signing has a box, and opening it sets `box` to 7, equal to `times`, so the second
  // try finds none.
  expect([ask(30103).res, ask(30103)]).toEqual([1, '宝箱尚不可开启']);
  expect(ask(30101)).toMatchObject({ cont_days: 7, cont_cycle: 1, is_cont_award: 1 });
  nextDay();
  // Seven signings and none today: 7 % 7 gives day 0 of the second box round, while the 28-day
  // calendar stands at 7.
  expect(ask(30101)).toMatchObject({ acc_days: 7, cont_days: 0, cont_cycle: 2 });
});

test('a round of the calendar is over with the day that fills it', () => {
  // One short of a full round: signing makes 28 and still shows round 1, and the next day shows
  // day 0 of round 2.
  const { ask, nextDay } = begin({ sign_in: { times: 27, day: 0, second_day: 0, box: 0 } });
  ask(30102);
  expect(ask(30101)).toMatchObject({ acc_days: 28, acc_cycle: 1 });
  nextDay();
  expect(ask(30101)).toMatchObject({ acc_days: 0, acc_cycle: 2 });
});

test('recharges fill the month cards, which pay on thirty days', () => {
  const { zone, role, ask, nextDay } = begin();
  const cards = () => (ask(30105) as Answer<30105>).card_list;
  pay(role, 401, 'money', zone);
  // The same 6 yuan count towards both cards at once. The second payment brings the other card to
  // 36, still not running, while the first card has started and its charge is back at 0.
  expect([cards().map(card => card.charge), ask(30107, { card_id: 1 })]).toEqual([[6, 6], '月卡尚未激活']);
  pay(role, 402, 'money', zone);
  expect(cards()).toMatchObject([{ charge: 0, buy_times: 1, is_award: 0 }, { charge: 36, expire: 0 }]);
  let paid = 0;
  // Asks on 40 days in a row; once the card has run out, `ask` returns a text without `res`, so
  // `paid` stops at 30.
  for (let day = 0; day < 40; day++, nextDay()) if (ask(30107, { card_id: 1 }).res === 1) paid++;
  expect([paid, role.gold]).toEqual([30, 3000]);
});

test('a grade of the growth fund pays for levels, all at once too; then the next one is on offer', () => {
  const { zone, role, ask } = begin({ lev: 20 });
  expect([ask(30114, { fund_id: 0 }), pay(role, 16002, 'money', zone)]).toEqual(['尚未购买成长基金', '请先领完上一档成长基金']);
  expect([pay(role, 16001, 'money', zone), pay(role, 16001, 'money', zone)]).toEqual(['', '已经购买过了']);
  // At level 20, rung 104 is out of reach but 102 is not. Asking with 0 then takes the other
  // reached rungs, and `reward_all` stays 0 because the grade isn't finished.
  expect([ask(30114, { fund_id: 104 }), ask(30114, { fund_id: 102 }).res, role.gold]).toEqual(['没有可领取的奖励', 1, 150]);
  expect([ask(30114, { fund_id: 0 }).reward_all, ask(30114, { fund_id: 0 }), role.gold]).toEqual([0, '没有可领取的奖励', 450]);
  role.lev = 45;
  expect([ask(30114, { fund_id: 0 }).reward_all, ask(30112)]).toEqual([1, { grade: 2, fund_list: [] }]);
});

test('the reward for sharing, and growth gifts, are taken once', () => {
  const { role, ask } = begin({ gold: 300, money: 6 });
  // A refusal is a string without `status`, so the request is made again to get its text; this
  // works because a refusal changes nothing.
  const share = (type: number) => ask(31006, { type }).status ?? ask(31006, { type });
  expect([share(3), share(2), share(3), share(2), share(3)]).toEqual(['尚未分享', 1, 2, 2, '奖励已领取']);
  // The sharing reward included gold, so the amount is set back before the gifts are bought.
  role.gold = 300;
  expect([999998, 999999, 999999, 7].map(gift_id => ask(30119, { gift_id }).res ?? ask(30119, { gift_id })))
    .toEqual(['累计充值30元可购买', 1, '购买次数已用完', '没有这件礼包']);
  expect(role.gold).toBe(62);
});
