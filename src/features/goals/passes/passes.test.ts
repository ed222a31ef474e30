import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { claimOf, countCanGetAward, gProgress, type PassStep } from './steps.ts';

const jade = 2;
const view = 'zhanLingUi';

test('the realm pays on two sides: all at once, the second one after it is bought, and its badge goes out', async () => {
  const player = await play({ lev: 40, stage: 60, realm_lv: 3, realm_tasks: { since: {}, added: {}, done: [], taken: [41, 42, 43, 44] } });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  expect(player.sees('cityMainUi', 'jingJieTask.redImg')).toBe(true);
  g.VipCtrl.openVipUi();
  await player.until('vipUi');
  expect(player.sees('vipUi', 'passRed')).toBe(true);
  await player.tap('vipUi', 'passGroup');
  await player.until(view);
  const before = player.owns(jade);
  await player.tap(view, 'onekeyBtn');
  await player.answer(12322);
  await player.wait(300);
  // 30 of the first step; the others bring items.
  expect([player.owns(jade) - before, player.sees(view, 'tabList.0.redImg')]).toEqual([30, false]);
  g.ViewMgr.closeView('backpackGetAwardTipsUi');

  await player.tap(view, 'buyBtn');
  await player.until('zhanLingAdvUi');
  await player.tap('zhanLingAdvUi', 'cp9');
  await player.answer(12321);
  await player.wait(600);
  expect([player.sees(view, 'buyBtn'), player.sees(view, 'tabList.0.redImg'), player.role.money]).toEqual([false, true, 68]);
  await player.tap(view, 'onekeyBtn');
  await player.answer(12322);
  await player.wait(300);
  expect(player.owns(jade) - before).toBe(330);
  // Nothing comes twice, and the second term isn't sold before its time.
  g.RechargeCtrl.send12322(1, 1);
  await player.wait(300);
  expect([tips.mock.calls.at(-1)?.[0], player.owns(jade) - before]).toEqual(['暂无可领取的奖励', 330]);
  g.RechargeCtrl.rechargeMoney(24002);
  await player.wait(300);
  expect(player.role.money).toBe(68);
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  g.ViewMgr.closeView(view);
  await player.wait(300);
  expect(player.sees('vipUi', 'passRed')).toBe(false);
  g.ViewMgr.closeView('vipUi');
  await player.wait(300);
  expect(player.sees('cityMainUi', 'jingJieTask.redImg')).toBe(false);
});

test('the ladder\'s pass is asked for when play begins: its room comes later than the role', async () => {
  const player = await play({ lev: 52 });
  g.GzlCtrl.clearCtrlState();
  g.GzlCtrl.enterMain();
  await player.wait(300);
  expect(g.GzlCtrl.getInfo()).toBeDefined();
});

test('the ladder\'s pass has news when a term begins, knows at once that it was bought, and isn\'t sold after its end', async () => {
  const player = await play({ lev: 52 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const day = 86400;
  const tell = async (values: Partial<Answer<19158>>) => {
    push(player.role, 19158, { id: 1, end_time: player.zone.seconds + 10 * day, status: 1, win_num: 2, is_adv: 0, win_num_award: [], ...values });
    await player.wait(300);
  };
  expect(g.GzlCtrl.isShowRed).toBe(false);
  await tell({});
  expect(g.GzlCtrl.isShowRed).toBe(true);
  g.GzlCtrl.showZlView();
  await player.until('gzlUi');
  const row = (part: string) => player.read('gzlUi', `itemList.0.${part}`);
  expect([g.GzlCtrl.isShowRed, row('getBtn'), player.sees('gzlUi', 'buyGroup')]).toEqual([false, '未达成', true]);
  await tell({ win_num: 3, is_adv: 1 });
  expect([g.GzlCtrl.isShowRed, row('getBtn'), player.sees('gzlUi', 'buyGroup')]).toEqual([true, '领 取', false]);
  push(player.role, 19159, { lev_award: [{ win_num: 3, is_reward: 1, is_adv_reward: 1 }] });
  await player.wait(300);
  expect([g.GzlCtrl.isShowRed, row('getBtn')]).toEqual([false, '已领取']);
  await tell({ end_time: player.zone.seconds - 1 });
  g.GzlCtrl.activeHandler();
  expect([g.GzlCtrl.isShowRed, player.read('gzlUi', 'timeLab'), tips.mock.calls.at(-1)?.[0]]).toEqual([false, '活动已结束', '活动已结束']);
});

const reward = { base_id: jade, quantity: 1, bind: 0 };
const step = (values: Partial<PassStep>): PassStep => ({
  num: 20, normalGoods: [reward], gradeGoods: [reward], getNormal: false, getGrade: false, isUpgrade: 0, progress: 0, curT: 20, ...values,
});

test.each<[what: string, Partial<PassStep>, label: string, enabled: boolean]>([
  ['the free side waits', {}, '领 取', true],
  ['it isn\'t reached', { curT: 19 }, '未达成', false],
  ['the paid side waits', { getNormal: true, isUpgrade: 1 }, '领 取', true],
  ['all is taken', { getNormal: true, getGrade: true, isUpgrade: 1 }, '已领取', false],
  ['the paid side isn\'t bought', { getNormal: true }, '继续领取', true],
  ['there is no free side, and the other isn\'t bought', { normalGoods: [] }, '继续领取', true],
])('a step says what can be done where %s', (_, values, label, enabled) => {
  expect(claimOf(step(values))).toEqual({ label, enabled });
});

test('the bar of a pass has each threshold in the middle of its row, and is full beyond the last', () => {
  const bars = (now: number) => [10, 20, 30].map(threshold => gProgress([10, 20, 30], threshold, now));
  expect([9, 10, 14, 15, 18, 30, 31].map(bars)).toEqual([
    [0, 0, 0], [.5, 0, 0], [.9, 0, 0], [1, 0, 0], [1, expect.closeTo(.3), 0], [1, 1, .5], [1, 1, 1],
  ]);
  const steps = (curT: number, taken: number) => [10, 20, 30].map(num => step({ num, curT, getNormal: num <= taken }));
  expect([countCanGetAward(steps(5, 0)), countCanGetAward(steps(25, 10)), countCanGetAward(steps(25, 20)), countCanGetAward(steps(40, 30))]).toEqual([0, 1, 2, 2]);
});
