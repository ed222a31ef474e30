import { expect, test } from 'vitest';
import { lead, meet } from '../../../../test/meet.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { taskGroup, treasureStatus } from '../../../../src/features/events/devilSea/DevilSeaConst.ts';
import { ZhanLingType } from '../../../../src/core/lists/RechargeConst.ts';
import { DEVIL_STONE_EXP_SHOP_ID } from '../../../../src/core/lists/ShopConst.ts';
import { pay } from '../../shops/pay.ts';
import { rewardCells } from './board.ts';

const day = 86_400;
const [pearl, passCharge, freePack, goldPack] = [1_000_040, 20130, 20131, 20132];

/** A player of level 60 in a zone that opened on a Monday, so many days later. */
function sail(days: number) {
  const { roles: [role], ...met } = meet([60]);
  lead(role);
  met.wait(days * day);
  const { ask } = met;
  const letters = () => role.letters.map(({ subject }) => subject).filter(subject => subject.startsWith('魔海'));
  const msg = (reply: any): string => Array.isArray(reply) ? reply[0].record.msg : reply.msg;
  const unseal = (times: number) => msg(ask(role, 19371, { times }));
  return { ...met, role, letters, msg, unseal };
}

/** The first day of the first run. */
const first = 14;

test('it opens every other week from the third on, for who is there before its board is all that is left', () => {
  const { role, ask, wait, unseal } = sail(0);
  role.gain([{ base_id: pearl, num: 99 }]);
  const isListed = (one = role, asked = ask) => asked(one, 19002, {}).activity_list.some((activity: any) => activity.activity_id === activityIds.devilSea);
  const seen: Record<number, boolean[]> = {};
  let now = 0;
  for (const next of [0, 13, 14, 20, 21, 22, 28]) {
    wait((next - now) * day);
    now = next;
    seen[now] = [isListed(), !unseal(1), !ask(role, 19376, {}).msg];
  }
  const [none, all, board] = [[false, false, false], [true, true, true], [true, true, false]];
  expect(seen).toEqual({ 0: none, 13: none, 14: all, 20: all, 21: board, 22: none, 28: all });
  const late = sail(first + 7);
  expect(isListed(late.role, late.ask)).toBe(false);
});

test('a seal costs a pearl, the last ones only what they are; whoever takes the last reward pays two on the next board', () => {
  const { role, ask, msg, unseal } = sail(first);
  role.gain([{ base_id: pearl, num: 27 }]);
  for (const times of [5, 5, 5, 5, 3]) unseal(times);
  expect([role.count(pearl), unseal(5), role.count(pearl), unseal(1)]).toEqual([4, '', 2, '封印已尽数解开，请先领取奖励']);
  const { times, round, unlock_grid_list, grid_award_list } = ask(role, 19370, {});
  const crystals = unlock_grid_list.reduce((sum: number, { items: [{ num }] }: any) => sum + num, 0);
  expect([times, round, crystals, role.devilcrystal]).toEqual([25, 1, 242, 242]);
  expect(grid_award_list.map((one: any) => one.state)).toEqual(Array(11).fill(treasureStatus.CAN_GET));
  ask(role, 19372, {});
  expect(ask(role, 19370, {})).toMatchObject({ times: 25, round: 2, unlock_grid_list: [] });
  expect([msg(ask(role, 19372, {})), unseal(1), role.count(pearl), unseal(1)]).toEqual(['暂无可领取的奖励', '', 0, '沉海古珠不足']);
});

test('a full row or column opens its reward, and no other', () => {
  const { devil_sea: sea } = sail(first).role;
  const open = () => rewardCells(sea).filter(({ state }) => state === treasureStatus.CAN_GET).map(({ id }) => id);
  sea.found = Object.fromEntries([6, 7, 8, 9, 10, 3, 13, 18].map(cell => [cell, cell]));
  expect(open()).toEqual([2]);
  sea.found[23] = 23;
  expect(open()).toEqual([2, 8]);
});

test('what was earned and not taken comes by letter: each midnight, when the week is over, and when the board closes', () => {
  const { role, ask, wait, letters, unseal, zone } = sail(first);
  const gains = () => role.letters.findLast(({ subject }) => subject === letters().at(-1))!.items.map(({ base_id, quantity }) => [base_id, quantity]);
  expect([letters(), gains()]).toEqual([['魔海开启'], [[pearl, 5]]]);
  role.gain([{ base_id: pearl, num: 5 }]);
  unseal(5);
  Object.assign(role.devil_sea, { damage: 12_000_000, best_day: 12_000_000 });
  wait(day);
  // The task of the day, too: two seals.
  expect([letters().at(-1), gains(), role.devil_sea.points, role.devil_sea.damage]).toEqual(['魔海挑战奖励', [[pearl, 2]], 30, 0]);

  pay(role, passCharge, 'money', zone);
  role.devil_sea.points = 200;
  wait(6 * day);
  expect(letters().slice(2)).toEqual(['魔海未领奖励', '魔海排行奖励']);
  expect([pay(role, passCharge, 'money', zone), ask(role, 12322, { type: ZhanLingType.zhanLingType_3, term_id: 1 }).msg]).toEqual(['活动已结束', '暂无可领取的奖励']);
  wait(day);
  expect([letters().at(-1), role.devil_sea.start]).toEqual(['魔海觅宝奖励', 0]);
  wait(6 * day);
  const { val, list: [{ is_buy }] } = ask(role, 12321, { type: ZhanLingType.zhanLingType_3 });
  expect([letters().at(-1), role.devil_sea.unsealed, val, is_buy]).toEqual(['魔海开启', 0, 0, 0]);
});

test('refused are a fourth battle, a second gift, what gold doesn\'t cover, and points before the last day or beyond the last reward', () => {
  const { role, ask, wait, msg, zone } = sail(first);
  const fights = Array.from({ length: 4 }, () => msg(ask(role, 19376, {})) ?? '');
  expect([fights, role.devilcrystal]).toEqual([['', '', '', '今日挑战次数已用完，明日再来'], 9]);
  const buy = (pack: number) => pay(role, pack, 'crystals', zone);
  role.gold = 100;
  expect([buy(freePack), buy(freePack), buy(goldPack), buy(goldPack), role.gold, role.count(pearl)]).toEqual(['', '购买次数已用完', '', '仙玉不足', 20, 4]);

  const points = (num: number) => msg(ask(role, 12101, { type: 1901, id: DEVIL_STONE_EXP_SHOP_ID, num, use_type: 0 })) ?? '';
  role.gold = 5000;
  expect(points(1)).toBe('活动最后一天才可购买魔雾石');
  wait(6 * day);
  role.devil_sea.points = 1750;
  expect([points(4), points(3), points(1), role.devil_sea.points, role.gold]).toEqual(['积分已满，无需购买', '', '积分已满，无需购买', 2050, 4700]);
  expect(ask(role, 30041, { type: taskGroup, id: 201 }).msg).toBe('试炼尚未完成');
});
