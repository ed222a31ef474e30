import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { GROWTH_GIFT_TYPE, SHARING_REWARDED_EVT, tabType } from '../../../core/lists/WelfareConst.ts';
import type { TabViewBase } from '../../../core/view/TabViewBase.ts';
import type { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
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
  const player = await play({ lev: 5, gold: 0 });
  const button = 'actGroup.welfareGroup';
  expect(player.sees('cityMainUi', `${button}.red`)).toBe(true);
  await player.tap('cityMainUi', button);
  await player.until(hall);
  const day = (place: number) => `currView.dayList.0.item${place}`;
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(hall, day(2));
  await player.tap(hall, day(1));
  await player.answer(30102);
  expect([tips.mock.calls[0], player.owns(jade), player.read(hall, 'currView.barLab')]).toEqual([['未达到签到天数'], 60, '1/7']);
  // The same day waits for a recharge, and leads there.
  await player.tap(hall, day(1));
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('rechargeHallUi');
  await player.tap('rechargeHallUi', 'packList.1');
  await thank(player);
  await player.tap('rechargeHallUi', 'closeBtn');
  await player.wait(600);
  await player.tap(hall, day(1));
  await player.answer(30104);
  expect([player.owns(jade), badges(player)]).toEqual([720, [tabType.monthCard, tabType.xianGouGift]]);

  await open(player, tabType.monthCard);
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
  expect([player.read(hall, 'currView.barLab'), player.owns(1000110)]).toEqual(['2/7', 3]);
});

test('the growth fund pays at once for all levels that are reached; then the next grade is sold, and after the last one its tab goes', async () => {
  const player = await play({ lev: 90, gold: 0 });
  g.WelfareCtrl.openWelfareUi(tabType.growUpFund);
  await player.until(hall);
  const offer = () => [player.read(hall, 'currView.buyBtn'), player.sees(hall, 'currView.lockImg'), player.read(hall, 'currView.levelList.0.levelLab')];
  expect(offer()).toEqual(['30元', true, '10级']);
  await player.tap(hall, 'currView.buyBtn');
  await player.answer(30112);
  expect([offer(), badges(player)]).toEqual([['已购买', false, '10级'], [tabType.signIn, tabType.monthCard, tabType.growUpFund, tabType.xianGouGift]]);
  await player.tap(hall, 'currView.gainBtn');
  await player.until('aletNormalUi');
  expect(player.owns(jade)).toBe(2200);
  await player.tap('aletNormalUi', 'okBtn');
  expect(offer()).toEqual(['98元', true, '48级']);

  player.role.growth_fund = { grade: 3, isBought: true, taken: [301, 302, 303, 304, 305, 306, 307, 308] };
  player.tell();
  await player.wait(300);
  await player.tap(hall, 'closeBtn');
  g.WelfareCtrl.openWelfareUi(tabType.growUpFund);
  await player.until(hall);
  expect([player.sees(hall, `tabBtnGroup.tab${tabType.growUpFund}`), player.sees(hall, 'currView.dayList')]).toEqual([false, true]);
});

test('free packs of the week and the month put out their badges; who may not be sold anything can only sign in', async () => {
  const player = await play({ lev: 30 });
  g.WelfareCtrl.openWelfareUi(tabType.xianGouGift);
  await player.until(hall);
  const marks = () => ['weekRed', 'monthRed'].map(part => player.sees(hall, `currView.${part}`));
  const pack = (part: string) => `currView.giftList.0.${part}`;
  expect([marks(), player.read(hall, pack('nameLab')), player.read(hall, 'currView.timeLab')]).toEqual([[true, true], '每周福利礼包', '重置时间：6天13小时']);
  for (const [name, left] of [['每周福利礼包', [false, true]], ['每月福利礼包', [false, false]]] as const) {
    expect(player.read(hall, pack('nameLab'))).toBe(name);
    await player.tap(hall, pack('buyBtn'));
    await thank(player);
    expect([marks(), player.sees(hall, pack('soldImg')), player.sees(hall, pack('buyBtn'))]).toEqual([left, true, false]);
    await player.tap(hall, 'currView.monthBtn');
    await player.wait(300);
  }
  expect(badges(player)).toEqual([tabType.signIn]);

  vi.spyOn(g.GameConfig, 'isShieldCharge', 'get').mockReturnValue(true);
  g.WelfareCtrl.sendEvent(SHARING_REWARDED_EVT, false);
  await player.wait(300);
  expect([tabType.signIn, tabType.monthCard, tabType.growUpFund, tabType.xianGouGift].filter(tab => player.sees(hall, `tabBtnGroup.tab${tab}`)))
    .toEqual([tabType.signIn]);
});

/** Shows a page that no hall has a tab for yet. */
async function showPage(player: Player, clz: new () => ViewUiBase) {
  g.WelfareCtrl.openWelfareUi();
  await player.until(hall);
  const screen = g.ViewMgr.getViewByName(hall) as TabViewBase;
  screen.currBtn = undefined;
  screen.initTabList([{ idx: 99, label: '试看', clz }]);
  screen.setSelectIdx(99);
  await player.wait(600);
}

test('growth gifts for gold wait for what was paid in all; the one that was bought makes way for the others', async () => {
  const player = await play({ money: 30, gold: 700 });
  await showPage(player, RechargeGrowUpGiftNewUi);
  const row = (place: number, part: string) => player.read(hall, `currView.giftList.${place}.${part}`);
  expect([row(0, 'descLab'), row(2, 'descLab'), row(2, 'priceLab')]).toEqual(['累计充值0元（30/0）可购买', '累计充值30元（30/30）可购买', '688']);
  await player.tap(hall, 'currView.giftList.2.buyBtn');
  await thank(player);
  expect([player.owns(jade), row(2, 'descLab'), player.role.growth_gifts]).toEqual([12, '累计充值100元（30/100）可购买', [999998]]);
});

test('old servers sell growth gifts for money, until the offer is over', async () => {
  const player = await play();
  const gift = { gift_id: 16301, gift_type: GROWTH_GIFT_TYPE, price: 6, gold: 0, purchase_time: 1, award: ['gold,60'] } as unknown as GiftPackRow;
  const free = { ...gift, gift_id: 16302, price: 0 };
  vi.spyOn(g.WelfareCtrl.m_curModel, 'getGiftListByType').mockReturnValue([gift, free]);
  const pay = vi.spyOn(g.RechargeCtrl, 'rechargeMoney').mockReturnValue();
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await showPage(player, RechargeGrowUpGiftUi);
  await player.tap(hall, 'currView.giftList.0.buyBtn');
  expect([player.read(hall, 'currView.timeLab'), tips.mock.lastCall]).toEqual(['剩余时间：活动已结束', ['活动已结束']]);
  g.WelfareCtrl.rv30116({ end_time: g.NetMgr.getTime() + 90_000, is_test: 0, gift_list: [{ id: 16302, buy_times: 1 }] });
  await player.wait(300);
  await player.tap(hall, 'currView.giftList.0.buyBtn');
  expect([player.read(hall, 'currView.timeLab'), pay.mock.lastCall, player.read(hall, 'currView.giftList.1.buyBtn')]).toEqual([
    '剩余时间：1天1小时', [16301], '已售完']);
});

test('packs for who has come far say how often they can be had', async () => {
  const player = await play({ lev: 45 });
  await showPage(player, AdvDisCountUi);
  expect([player.read(hall, 'currView.giftList.0.countLab'), player.read(hall, 'currView.timeLab')]).toEqual(['限购次数：3/3', '重置时间：6天13时']);
});

test('a shared game counts after a while, if the page stays open so long, and is rewarded once', async () => {
  const player = await play({ gold: 0 });
  await showPage(player, AdShareUi);
  await player.tap(hall, 'currView.stateBtn');
  await player.tap(hall, 'closeBtn');
  await player.wait(6000);
  expect(player.role.share_state).toBe(0);
  await showPage(player, AdShareUi);
  await player.tap(hall, 'currView.shareBtn');
  await player.until('adInfo');
  expect(player.read('adInfo', 'nameLab')).toBe('角色名：云中鹤  V0');
  await player.touchAt(360, 300);
  await player.wait(6000);
  expect([player.sees('adInfo'), player.read(hall, 'currView.progressLab')]).toEqual([false, '分享一次（1/1）']);
  await player.tap(hall, 'currView.stateBtn');
  await player.answer(31006);
  expect([player.owns(jade), player.sees(hall, 'currView.stateBtn')]).toEqual([100, false]);
});
