import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { did } from '../../../../zone/rules/deeds.ts';
import { g } from '../../../core/g.ts';
import { EType } from '../tasks/AcvConst.ts';

const view = 'sevenTargetMainUi';
const [token, coins] = [1000080, 1002110];
const page = 'currView';

async function setClock(player: Player, time: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 ${time}` });
  await player.answer(10110);
  await player.wait(300);
}

/** Whether the city has its button, and whether that is lit. */
const button = (player: Player) => ['', '.red'].map(part => player.sees('cityMainUi', `actGroup.sevenDayTarget${part}`));

async function open(player: Player) {
  await player.tap('cityMainUi', 'actGroup.sevenDayTarget');
  await player.until(view);
}

/** What the game says floating, from now on. */
function hear(): () => unknown[] {
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  return () => tips.mock.calls.splice(0).map(([text]) => text).filter(text => typeof text === 'string');
}

test('a newcomer claims what he has reached, takes his gift, and comes back for the second day', async () => {
  const player = await play({ lev: 7, stage: 6 });
  const said = hear();
  const row = (place: number, part: string) => player.read(view, `${page}.taskList.${place}.${part}`);
  const before = player.owns(coins);
  const gained = () => player.owns(coins) - before;
  const reds = () => [0, 1, 2, 3].map(place => player.sees(view, `${page}.tabList.${place}.redPoint`));
  expect(button(player)).toEqual([true, true]);
  await open(player);
  // What he reached before he came here counts; recruits count from now on.
  expect([row(0, 'descLab'), row(1, 'descLab'), player.read(view, `${page}.finishLab`), reds()])
    .toEqual(['通过主线关卡（5/5）', '通过主线关卡（5/10）', '2', [true, true, false, true]]);
  await player.tap(view, `${page}.taskList.0.getBtn`);
  await player.answer(30904);
  expect([gained(), player.sees(view, `${page}.taskList.0.getBtn`), reds()[0]]).toEqual([1, false, false]);
  did(player.role, EType.hStH, 5);
  player.tell();
  await player.wait(300);
  expect([reds()[2], player.read(view, `${page}.finishLab`)]).toEqual([true, '3']);

  await player.tapRow(view, 3, `${page}.tabList`);
  expect([row(0, 'priceLab'), player.sees(view, `${page}.taskList.0.priceIcon`)]).toEqual(['免费', false]);
  await player.tap(view, `${page}.taskList.0.getBtn`);
  await player.answer(30906);
  await player.until('backpackGetAwardTipsUi');
  expect([gained(), reds()[3]]).toEqual([2, false]);
  // Again, a day too early, what isn't reached, a box, and what only money buys.
  for (const id of [11, 21]) g.SeTgtCtrl.send30906(id);
  for (const id of [10011, 10012, 20011]) g.SeTgtCtrl.send30904(id);
  g.SeTgtCtrl.send30905(1);
  g.SeTgtCtrl.send30906(13);
  await player.wait(500);
  expect(said()).toEqual(['该礼包已售罄', '暂未到达指定天数', '目标尚未达成', '目标尚未达成', '暂未到达指定天数', '宝箱尚不可开启', '该礼包须充值购买']);
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  await player.tapRow(view, 1, `${page}.dayList`);
  expect(said()).toEqual(['暂未到达指定天数']);

  await setClock(player, '2026 1 6');
  expect([player.sees(view, `${page}.dayList.1.redImg`), player.sees(view, `${page}.dayList.1.lockImg`)]).toEqual([true, false]);
  await player.tapRow(view, 1, `${page}.dayList`);
  expect(row(0, 'descLab')).toMatch(/^战力达到/);
});

test('twenty targets open a box; a gift for money comes once, and its row knows it at once', async () => {
  const player = await play({ lev: 40, stage: 60 });
  await setClock(player, '2026 1 11');
  await open(player);
  const before = player.owns(token);
  expect(Number(player.read(view, `${page}.finishLab`))).toBeGreaterThanOrEqual(20);
  await player.tap(view, `${page}.boxList.0.item`);
  await player.answer(30905);
  await player.wait(300);
  expect([player.owns(token) - before, player.sees(view, `${page}.boxList.0.redImg`)]).toEqual([2, false]);
  g.RechargeCtrl.rechargeMoney(24101);
  await player.answer(30906);
  await player.wait(300);
  expect([player.owns(token) - before, g.SeTgtCtrl.getGiftVo(13)!.remain_num, player.role.money]).toEqual([4, 0, 6]);
});

test.each([
  ['2026 1 13', [true, true], '小试锋芒'], ['2026 1 14', [false, true], '百炼成钢'], ['2026 1 21', undefined, undefined],
])('on %s these periods are open: %j', async (day, tabs, chosen) => {
  const player = await play({ lev: 30, stage: 40 });
  await setClock(player, day);
  expect(button(player)[0]).toBe(!!tabs);
  if (!tabs) {
    g.SeTgtCtrl.openSevenTargetUi();
    await player.wait(600);
    return expect(player.sees(view)).toBe(false);
  }
  await open(player);
  expect([[0, 1].map(place => player.sees(view, `tab${place}`)), g.ViewMgr.getViewByName(view) && (g.ViewMgr.getViewByName(view) as any).getSelectVo().label])
    .toEqual([tabs, chosen]);
});
