import { expect, test } from 'vitest';
import { findPart } from '../../../../../test/parts.ts';
import { play } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../../../core/lists/RechargeConst.ts';
import { daySeconds } from '../../../../core/utils/serverDay.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';

const hall = 'rechargeHallUi';

test('a newcomer finds a gift that makes him a master of the first rank; from then on he signs in each day', async () => {
  const player = await play({ lev: 8, gold: 100 });
  const isLit = () => g.RedMgr.getStatus('RechargeHall_GodVip');
  await player.tap('mainUpUi', 'vipGp');
  await player.until(hall);
  expect([player.read(hall, 'priceLb'), player.sees(hall, 'signGroup'), isLit()]).toEqual(['免费', false, true]);
  await player.tap(hall, 'buyBtn');
  await player.answer(12404);
  await player.wait(300);
  expect([player.read('mainUpUi', 'vipLv'), player.sees(hall, 'buyBtn'), player.sees(hall, 'signGroup')]).toEqual(['执事', false, true]);
  const sign = async () => {
    await player.tap(hall, 'signBox');
    await player.until('godVipSignUi');
    await player.tap('godVipSignUi', 'signBtn');
    await player.answer(12408);
    await player.wait(300);
    const day = player.read('godVipSignUi', 'dayLb');
    expect(player.read('godVipSignUi', 'signBtn')).toBe('明日可领取');
    await player.tap('godVipSignUi', 'closeBtn');
    return [day, player.role.vip_exp, isLit()];
  };
  expect(await sign()).toEqual(['1天', 65, false]);
  expect(player.read(hall, 'timeLb')).toMatch(/^13:\d+:\d+$/);
  // The gift of the first rank costs jade, and is there once.
  await player.tap(hall, 'rankList.1');
  await player.tap(hall, 'buyBtn');
  await player.answer(12404);
  g.VipCtrl.send12404(1);
  await player.answer(12404);
  expect([player.role.gold, player.role.vip_gifts]).toEqual([10, [0, 1]]);
  const days = async (count: number) => {
    player.zone.setClock(player.zone.now() + count * daySeconds * 1000);
    await player.answer(12031);
    await player.wait(300);
  };
  await days(1);
  expect(isLit()).toBe(true);
  expect(await sign()).toEqual(['2天', 70, false]);
  // Who misses a day begins anew.
  await days(2);
  expect(await sign()).toEqual(['1天', 75, false]);
});

test('what is paid raises the rank, as far as it goes', async () => {
  const player = await play({ lev: 20 });
  g.RechargeCtrl.showRechargeView(tabType.godVip);
  await player.until(hall);
  g.GmCtrl.send10110Msg('充值 98');
  await player.answer(10110);
  await player.wait(100);
  expect([player.read('mainUpUi', 'vipLv'), player.read(hall, 'expLb')]).toEqual(['客卿', '980/60']);
  expect(g.HangupCtrl.m_stageBaseInfo?.max_minute).toBe(9 * 60);
  g.GmCtrl.send10110Msg('充值 90000');
  await player.answer(10110);
  await player.wait(100);
  expect(player.role.vip_lev).toBe(12);
  expect([0, 1, 12, 20].map(rank => g.VipCtrl.getVipValueByType('onhook_coin_pro', rank))).toEqual([0, 500, 6000, 6000]);
});

test('a gift that still waits with an earlier rank is in sight, with its mark', async () => {
  const player = await play({ lev: 20, vip_lev: 3 });
  await player.tap('mainUpUi', 'vipGp');
  await player.until(hall);
  const { scrollH } = findPart(player.stage, hall, 'rankScroller') as Scroller;
  expect([scrollH, player.sees(hall, 'rankList.0.redImg')]).toEqual([0, true]);
});
