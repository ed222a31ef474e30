/** Restrictions and wished heroes are drawn behind 限时, which opens some days after the server. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';
import { tabType, WISH_DRAW_EVT } from '../DesenoActivityConst.ts';

const [hall, reward] = ['desenoActivityUi', 'backpackGetAwardTipsUi'];
const [jadeToken, heroToken] = [1000380, 1000400];
const page = (part: string) => `currView.${part}`;

async function order(player: Player, cmd: string) {
  g.NetMgr.sendMsg(10110, { cmd });
  await player.answer(10110);
  await player.wait(1500);
}

async function start(lev: number, gold = 0) {
  const player = await play({ lev, gold, reg_time: new Date(2026, 0, 5, 9).getTime() / 1000 });
  await order(player, '设服务器时间 2026 1 13 10');
  return player;
}

async function enter(player: Player, tab: number) {
  await player.tap('cityMainUi', 'actGroup.LimitedTimeActivities');
  await player.until(hall);
  await player.wait(600);
  await player.tap(hall, `tab${tab}`);
  await player.wait(600);
}

async function seeReward(player: Player) {
  await player.until(reward);
  g.ViewMgr.closeView(reward);
  await player.wait(600);
}

test('a restriction is free every other day; then tokens pay, then gold; each reward shows once', async () => {
  const player = await start(64, 1700);
  const model = g.DesenoActivityCtrl.getCurlModel();
  const before = model.scmd19305Data;
  await order(player, '设等级 65');
  expect([before, model.isTabRed(tabType.tgys)]).toEqual([undefined, true]);
  g.ViewMgr.closeView('roleLevelUpUi');
  g.DesenoActivityCtrl.openDesenoActivityUi(tabType.tgys);
  await player.until(hall);
  await player.wait(600);

  await player.tap(hall, page('draws.freeBtn1'));
  await player.answer(19308);
  // A second tap changes nothing: the first draw isn't seen yet.
  await player.tap(hall, page('draws.onceBtn2'));
  expect(player.sees('recruitTipsUi')).toBe(false);
  await seeReward(player);
  expect([player.role.gold, player.read(hall, page('draws.onceRecruit1')), player.sees(hall, page('draws.freeBtn1'))]).toEqual([1700, '150', false]);

  player.role.gain([{ base_id: jadeToken, num: 9 }]);
  player.tell();
  await player.wait(600);
  expect([player.read(hall, page('assetLab')), player.read(hall, page('draws.onceRecruit2'))]).toEqual(['9', '1500']);
  await player.tap(hall, page('draws.onceBtn2'));
  await player.until('recruitTipsUi');
  await player.tap('recruitTipsUi', 'confirmBtn');
  await player.answer(19308);
  await seeReward(player);
  expect([player.role.gold, player.owns(jadeToken), player.read(hall, page('draws.ybTimeLab'))]).toEqual([200, 9, '仙玉次数：10/20']);
  await player.wait(3000);
  expect(player.sees(reward)).toBe(false);

  // Eleven draws have earned two stages.
  await player.tap(hall, page('stages.cpG0'));
  await player.answer(19309);
  expect(player.role.draw_runs.restrictions?.taken).toEqual([5]);
});

test('who leaves the page during the show sees at once what has come', async () => {
  const player = await start(65);
  await enter(player, tabType.tgys);
  await player.tap(hall, page('draws.freeBtn1'));
  await player.answer(19308);
  expect(player.sees(reward)).toBe(false);
  await player.tap(hall, 'closeBtn');
  await player.until(reward);
  expect([player.sees(hall), g.DesenoActivityCtrl.drawing.isBusy]).toEqual([false, false]);
});

test('wishes: one restriction of each library, and a hero who is called by tokens', async () => {
  const player = await start(65);
  await enter(player, tabType.tgys);
  await player.tap(hall, page('wishBtn'));
  await player.answer(19306);
  await player.wait(1000);
  await player.tap('tgysActWishUi', 'cpL1.0.wishList.2.cpCk1');
  await player.tap('tgysActWishUi', 'cpL1.0.wishList.1.cpCk1');
  await player.tap('tgysActWishUi', 'closeBtn');
  await player.answer(19307);
  expect(player.role.jade_wishes).toMatchObject({ is_seen: true, stones: { 1: 2520510 } });
  await player.wait(600);

  await player.tap(hall, `tab${tabType.pjSetis}`);
  await player.wait(600);
  await player.tap(hall, page('addBtn'));
  await player.until('pjSetsWishUi');
  await player.wait(1000);
  await player.tap('pjSetsWishUi', 'cpL1.1.cpCk1');
  await player.tap('pjSetsWishUi', 'cpB1');
  await player.answer(30608);
  await player.wait(600);
  expect([player.sees('pjSetsWishUi'), player.read(hall, page('nameLab'))]).toEqual([false, '烛幽']);

  // No draw is free before the server says so, whatever the time.
  const model = g.DesenoActivityCtrl.getCurlModel();
  Object.assign(model.scmd30607Data!, { left_free_times: 0, next_free_time: g.NetMgr.getTime() + 1 });
  model.sendEvent(WISH_DRAW_EVT);
  await player.wait(2500);
  expect([player.sees(hall, page('draws.freeBtn1')), player.sees(hall, page('draws.onceBtn1'))]).toEqual([false, true]);

  player.role.gain([{ base_id: heroToken, num: 10 }]);
  player.tell();
  await player.wait(600);
  await player.tap(hall, page('draws.onceBtn2'));
  await player.answer(30609);
  await player.until(reward);
  expect([player.owns(heroToken), player.role.draw_runs.wishes?.draws]).toEqual([0, 10]);
});
