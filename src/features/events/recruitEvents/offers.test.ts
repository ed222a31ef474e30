import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import { tabType as welfare } from '../../../core/lists/WelfareConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';

const [city, offer, button] = ['cityMainUi', 'xrscActUi', 'actGroup.xrscAct'];
const newcomer = { reg_time: new Date(2026, 0, 5, 10).getTime() / 1000 };
const largest = 7;

test.each([['on his first day', 5, '2天13小时'], ['after three days', 2, undefined]])('the offer for new players, %s', async (_, day, left) => {
  const player = await play({ reg_time: new Date(2026, 0, day, 10).getTime() / 1000 });
  expect(player.sees(city, button) ? player.read(city, `${button}.timeTxt`) : undefined).toBe(left);
});

test('purchases of jade bring new players as much again, until the pool is dry', async () => {
  const player = await play(newcomer);
  await player.tap(city, button);
  await player.until(offer);
  expect([player.read(offer, 'percentLab'), player.read(offer, 'leftLab')]).toEqual(['100p', '剩余仙玉：30000']);
  player.role.first_packs.push(largest);
  const bought = [];
  for (const _ of [1, 2, 3]) {
    const before = player.role.gold;
    g.GmCtrl.send10110Msg(`模拟后台充值 ${largest}`);
    await player.wait(1000);
    bought.push(player.role.gold - before);
  }
  expect(bought).toEqual([19980 + 3500 + 19980, 19980 + 3500 + 10020, 19980 + 3500]);
  expect([player.read(offer, 'leftLab'), player.read(offer, 'buyBtn')]).toEqual(['剩余仙玉：0', '已领完']);
});

test('its button leads to what suits who has paid so much', async () => {
  await play(newcomer);
  const shown = [vi.spyOn(g.RechargeCtrl, 'showRechargeView'), vi.spyOn(g.WelfareCtrl, 'openWelfareUi')].map(one => one.mockReturnValue(undefined));
  const paid = [[0], [10], [11], [97], [98, 1, 0], [98, 1, 1]].map(([money, month_flag = 0, week_flag = 0]) => {
    g.RoleCtrl.getRoleInfo()!.money = money;
    g.SwingGiftCtrl.btnBuy({ activity_id: activityIds.newPlayers, month_flag, week_flag } as Answer<19088>);
    return shown.map(({ mock }) => mock.calls.splice(0)[0]?.[0]);
  });
  const { charge, dayGift, privilegeShop } = tabType;
  expect(paid).toEqual([[charge], [dayGift], [privilegeShop], [privilegeShop], [undefined, welfare.xianGouGift], [charge]].map(([one, other]) => [one, other]));
});
