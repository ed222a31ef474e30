import { expect, test, vi } from 'vitest';
import { photograph } from '../../test/camera.ts';
import { play, type Player } from '../../test/player.ts';
import { g } from '../core/g.ts';
import { EVT4, GROWTH_GIFT_TYPE, tabType } from '../core/lists/WelfareConst.ts';
import type { TabViewBase } from '../core/view/TabViewBase.ts';
import type { ViewUiBase } from '../core/view/ViewUiBase.ts';
import type { GiftPackRow } from '../recharge/WelfareModel.ts';
import { AdShareUi } from './AdShareUi.ts';
import { AdvDisCountUi } from './AdvDisCountUi.ts';
import { RechargeGrowUpGiftNewUi } from './RechargeGrowUpGiftNewUi.ts';
import { RechargeGrowUpGiftUi } from './RechargeGrowUpGiftUi.ts';

const hall = 'welfareUi';
const gained = 'backpackGetAwardTipsUi';
const jade = 2;

async function open(player: Player, tab: number) {
  await player.tap(hall, `tabBtnGroup.tab${tab}`);
  await player.wait(300);
}

/** Puts the popup away that shows what was bought. */
async function thank(player: Player) {
  await player.until(gained);
  await player.touchAt(360, 40);
  await player.wait(600);
}

const badges = (player: Player) => [tabType.signIn, tabType.monthCard, tabType.growUpFund, tabType.xianGouGift]
  .filter(tab => player.sees(hall, `tabBtnGroup.tab${tab}.redIcon`));

test('a newcomer signs in, once more after a recharge, and again on the next day; his month card pays each day', async () => {
  const player = await play({ gold: 0 });
  const button = 'actGroup.welfareGroup';
  expect(player.sees('cityMainUi', `${button}.red`)).toBe(true);
  await player.tap('cityMainUi', button);
  await player.until(hall);
  await photograph(player, 'wf-a1');
  const day = (place: number) => `currView.dayList.0.item${place}`;
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(hall, day(2));
  await player.tap(hall, day(1));
  await player.answer(30102);
  expect([tips.mock.calls[0], player.owns(jade), player.read(hall, 'currView.barLab')]).toEqual([['未达到签到天数'], 60, '1/7']);
  // The same day waits for a recharge, and leads there.
  await player.tap(hall, day(1));
  await player.until('aletNormalUi');
  await photograph(player, 'wf-a2');
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('rechargeHallUi');
  await player.tap('rechargeHallUi', 'packList.1');
  await thank(player);
  await player.tap('rechargeHallUi', 'closeBtn');
  await player.wait(600);
  await photograph(player, 'wf-a3');
  await player.tap(hall, day(1));
  await player.answer(30104);
  expect([player.owns(jade), badges(player)]).toEqual([720, [tabType.monthCard, tabType.xianGouGift]]);

  await open(player, tabType.monthCard);
  await photograph(player, 'wf-a4');
  expect([player.read(hall, 'currView.card1.stateLab'), player.read(hall, 'currView.card2.stateLab')]).toEqual(['已充值:30元', '剩余天数:29天']);
  await player.tap(hall, 'currView.card2.gainBtn');
  await player.answer(30107);
  expect([player.owns(jade), player.read(hall, 'currView.card2.gainBtn'), badges(player)]).toEqual([820, '已领取', [tabType.xianGouGift]]);

  g.GmCtrl.send10110Msg('设服务器时间 2026 1 6 0 0 5');
  await player.wait(6000);
  expect([player.read(hall, 'currView.card2.gainBtn'), badges(player)]).toEqual(['领取', [tabType.signIn, tabType.monthCard, tabType.xianGouGift]]);
  await open(player, tabType.signIn);
  await player.tap(hall, day(2));
  await player.answer(30102);
  await photograph(player, 'wf-a5');
  expect([player.read(hall, 'currView.barLab'), player.owns(1000110)]).toEqual(['2/7', 3]);
});
