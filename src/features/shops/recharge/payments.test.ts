import { expect, test, vi } from 'vitest';
import { openGame, play } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { g } from '../../../core/g.ts';

test('payments begin three seconds apart; a refused one counts for nothing', async () => {
  const player = await play();
  const sent = vi.spyOn(g.GmCtrl, 'send10110Msg').mockImplementation(() => {});
  const told = vi.spyOn(g.GlobalCtrl, 'showErrorMsg').mockImplementation(() => {});
  g.RechargeCtrl.realRechargeMoney(1);
  for (const [wait, refusal] of [[900, '3秒内无法充值'], [1700, '1秒内无法充值'], [500, undefined]] as const) {
    player.hurry(wait);
    g.RechargeCtrl.realRechargeMoney(2);
    expect(told.mock.calls.pop()?.[0]).toBe(refusal);
  }
  expect(sent.mock.calls).toEqual([['模拟后台充值 1'], ['模拟后台充值 2']]);
  g.RechargeCtrl.rechargeMoney(99);
  expect(told.mock.calls.pop()).toEqual(['充值配置没配, id:99']);
});

test('counters of draws reach those who show them, in their order; what the news leave out stays', async () => {
  const player = await play();
  const told: string[] = [];
  vi.spyOn(g.XunBCtrl, 'upDayNums').mockImplementation(() => void told.push('treasure hunt'));
  vi.spyOn(g.RecruitCtrl, 'upDayNums').mockImplementation(kind => void told.push(`recruiting ${kind}`));
  const hear = async (...types: number[]) => {
    push(player.role, 12391, { stat_list: types.map(type => ({ type, today_num: told.length, max: 9 })) });
    await player.wait(100);
  };
  await hear(6, 1, 12);
  await hear(1);
  expect([told, g.RechargeCtrl.getCjInfo(6)?.cur, g.RechargeCtrl.getCjInfo(1)?.cur, g.RechargeCtrl.getCjInfo(12)?.max, g.RechargeCtrl.getCjInfo(13)])
    .toEqual([['treasure hunt', 'recruiting 1', 'recruiting 1'], 0, 2, 9, null]);
});

test("a channel's player pays there, and has what he ordered", async () => {
  const player = await openGame('?platform=release&userid=青石');
  await player.enterZone();
  g.RechargeCtrl.rechargeMoney(1);
  await player.wait(500);
  expect([player.owns(2), player.role.money]).toEqual([480, 6]);
});
