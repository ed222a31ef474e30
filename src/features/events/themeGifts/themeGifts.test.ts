/** What the weeks offer, from a player's ninth day on. The zone is as old as he is: it opened on the fifth of January, a Monday. */
import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { did } from '../../../../zone/rules/deeds.ts';
import { g } from '../../../core/g.ts';
import { EType } from '../../goals/tasks/AcvConst.ts';

const gained = 'backpackGetAwardTipsUi';
const [jade, token, crystal] = [2, 1000080, 88];

const start = () => play({ lev: 52, gold: 0, reg_time: new Date(2026, 0, 5, 10).getTime() / 1000 });

/** A tester sets the zone's clock to a day of January; the player hears of it with his next request. */
async function goTo(player: Player, day: number, month = 1) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 ${month} ${day} 10` });
  await player.answer(10110);
  // A new day brings much.
  await player.wait(4000);
}

/** Which of the city's buttons show. */
const offered = (player: Player) =>
  ['themeGift_1', 'themeGift_2', 'dailyUpStar', 'voucherrebate', 'jingShop'].filter(name => player.sees('cityMainUi', `actGroup.${name}`));

async function open(player: Player, name: string, view: string) {
  await player.tap('cityMainUi', `actGroup.${name}`);
  await player.until(view);
}

/** Pays, and puts away what shows the goods. */
async function buy(player: Player, view: string, part: string) {
  await player.wait(3000);
  await player.tap(view, part);
  await player.until(gained);
  await player.touchAt(360, 40);
  await player.wait(600);
}

test('each week offers something else, and merchants beside it; who is new hears nothing', async () => {
  const player = await start();
  const days: Record<number, string[]> = {};
  for (const day of [12, 13, 19, 26]) {
    await goTo(player, day);
    days[day] = offered(player);
  }
  await goTo(player, 2, 2);
  expect([days, offered(player)]).toEqual([{
    12: [], 13: ['themeGift_1', 'jingShop'], 19: ['dailyUpStar', 'jingShop'], 26: ['voucherrebate', 'jingShop'],
  }, ['themeGift_2', 'jingShop']]);
});

test('a theme has a gift for each of its days: today\'s can be bought once, those to come not yet', async () => {
  const player = await start();
  const view = 'themeGiftUi';
  await goTo(player, 13);
  await open(player, 'themeGift_1', view);
  const shown = () => [player.read(view, 'dayLab'), player.read(view, 'buyBtn'), player.sees(view, 'buyBtn'), player.sees(view, 'boughtImg')];
  expect(shown()).toEqual(['开服第9天', '12元', true, false]);
  const tokens = player.owns(token);
  await buy(player, view, 'buyBtn');
  expect([shown(), player.owns(jade), player.owns(token) - tokens]).toEqual([['开服第9天', '12元', false, true], 120, 2]);

  await player.tap(view, 'rightBtn');
  expect(shown()).toEqual(['开服第10天', '18元', true, false]);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(view, 'buyBtn');
  expect(tips.mock.lastCall?.[0]).toBe('开服第10天可购买');
  // Whoever pays past the screen gets nothing either, and keeps his money.
  player.role.crystal = 100;
  player.tell();
  for (const id of [16612, 16613, 16621]) g.RechargeCtrl.send12323(id);
  await player.wait(600);
  expect([tips.mock.calls.slice(-3).map(([text]) => text), player.owns(crystal)]).toEqual([['礼包已购买', '开服第10天可购买', '活动已结束'], 100]);

  await player.tap(view, 'dayList.6');
  expect([player.read(view, 'dayLab'), player.sees(view, 'rightBtn'), player.sees(view, 'leftBtn')]).toEqual(['开服第14天', false, true]);
  await player.tap(view, 'dotGroup.dot0');
  expect([player.read(view, 'dayLab'), player.sees(view, 'rightBtn'), player.sees(view, 'leftBtn')]).toEqual(['开服第8天', true, false]);
  await goTo(player, 19);
  expect([player.sees(view), tips.mock.lastCall?.[0]]).toEqual([false, '活动已结束']);

  // When all themes have been, the first one returns, and its days come one by one as before.
  await goTo(player, 19, 5);
  await open(player, 'themeGift_1', view);
  expect(shown()).toEqual(['开服第135天', '12元', true, false]);
  await player.tap(view, 'rightBtn');
  await player.tap(view, 'buyBtn');
  g.RechargeCtrl.send12323(16613);
  await player.wait(600);
  expect(tips.mock.calls.slice(-2).flat()).toEqual(['开服第136天可购买', '开服第136天可购买']);
});

test('merchants sell each pack so often; when they have sold all, they leave until next week', async () => {
  const player = await start();
  const view = 'limitDiscountUi';
  await goTo(player, 13);
  await open(player, 'jingShop', view);
  const packs = () => [0, 1, 2].map(pack => [player.read(view, `pack${pack}.nameLab`), player.read(view, `pack${pack}.countLab`), player.read(view, `pack${pack}.buyBtn`)]);
  expect([packs(), player.read(view, 'sloganLab'), player.read(view, 'timeLab').slice(0, 7)]).toEqual([
    [['延贤礼包', '限购：0/3次', '12 元抢购'], ['升星礼包', '限购：0/2次', '30 元抢购'], ['炼器礼包', '限购：0/1次', '68 元抢购']],
    '商会每周换一批货，件数有限，售完为止！', '剩余时间：5天',
  ]);
  await buy(player, view, 'pack2.buyBtn');
  expect([packs()[2], player.owns(jade)]).toEqual([['炼器礼包', '限购：1/1次', '已购买'], 680]);
  for (const pack of [0, 0, 0, 1, 1]) await buy(player, view, `pack${pack}.buyBtn`);
  expect([packs().map(([, , label]) => label), offered(player)]).toEqual([Array(3).fill('已购买'), ['themeGift_1']]);
  await goTo(player, 20);
  expect([packs()[0], offered(player)]).toEqual([['修行礼包', '限购：0/3次', '12 元抢购'], ['dailyUpStar', 'jingShop']]);
  // Below its level an activity is closed, whatever still shows.
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  player.role.lev = 9;
  player.tell();
  await player.wait(2000);
  await player.tap(view, 'pack0.buyBtn');
  expect([tips.mock.lastCall?.[0], player.role.money]).toEqual(['活动已结束', 68 + 3 * 12 + 2 * 30]);
});

test('a star for a hero brings a reward, two and a payment a larger one; tomorrow anew', async () => {
  const player = await start();
  const view = 'dailyUpStar';
  await goTo(player, 20);
  await open(player, 'dailyUpStar', view);
  const shown = () => [player.read(view, 'starLab'), player.read(view, 'actBtn'), player.sees(view, 'red0'), player.sees(view, 'red1')];
  const raise = async () => {
    did(player.role, EType.mgHero);
    player.tell();
    await player.wait(300);
  };
  const isLit = () => player.sees('cityMainUi', 'actGroup.dailyUpStar.red');
  expect([shown(), isLit()]).toEqual([['0/1', '前往升星', false, false], false]);
  await raise();
  expect([shown(), isLit()]).toEqual([['1/1', '领取奖励', true, false], true]);
  await player.tap(view, 'actBtn');
  await player.answer(19014);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  for (const id of [520101, 520102, 7]) g.DesenoActivityCtrl.send19014(id);
  await player.wait(400);
  expect([shown(), isLit(), player.owns(jade), tips.mock.calls.slice(-3).map(([text]) => text)])
    .toEqual([['1/1', '已领取', false, false], false, 50, ['该奖励已领取', '奖励尚不可领取', '奖励尚不可领取']]);

  await player.tap(view, 'tab1');
  expect([shown().slice(0, 2), player.read(view, 'chargeLab')]).toEqual([['1/2', '前往升星'], '0/30']);
  await raise();
  expect(shown().slice(0, 2)).toEqual(['2/2', '前往充值']);
  await player.tap(view, 'actBtn');
  await player.until('rechargeHallUi');
  g.ViewMgr.closeView('rechargeHallUi');
  g.RechargeCtrl.rechargeMoney(2);
  await player.wait(600);
  expect([shown(), player.read(view, 'chargeLab')]).toEqual([['2/2', '领取奖励', false, true], '30/30']);
  await goTo(player, 21);
  expect([shown(), player.read(view, 'chargeLab')]).toEqual([['0/2', '前往升星', false, false], '0/30']);
});

test('packs of 仙元 bring jade beside it, twice each in their week', async () => {
  const player = await start();
  const buyPack = async () => {
    await player.wait(3000);
    g.RechargeCtrl.rechargeMoney(401);
    await player.wait(600);
    return [player.owns(crystal), player.owns(jade)];
  };
  expect(await buyPack()).toEqual([6, 0]);
  await goTo(player, 27);
  expect([await buyPack(), await buyPack(), await buyPack()]).toEqual([[12, 30], [18, 60], [24, 60]]);
});
