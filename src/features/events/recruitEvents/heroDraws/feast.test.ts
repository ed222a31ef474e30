/** The feast: the zone opened on the fifth of January, a Monday. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { roomOf } from '../../../../../zone/rules/heroes/roster.ts';
import { g } from '../../../../core/g.ts';
import { stageShare } from '../../halls/draws/stages.ts';

/**
 * Plays the weekly feast through its screens: the free draw, ten for gold, a stage reward, the end
 * on Sunday, a full roster and the trial battle. Each test starts a new player in the zone and
 * walks in from the city through the helpers below. The last test needs no player and checks the
 * arithmetic of the stage bar.
 */
const [hall, result] = ['swingGiftMainUi', 'swingGiftEffectUi'];
const button = 'actGroup.singDrinking';
const page = (part: string) => `currView.${part}`;
const start = (gold: number) => play({ lev: 30, gold, reg_time: new Date(2026, 0, 5, 9).getTime() / 1000 });

/**
 * The words follow year and month, so '11 19 59 50' means 11 January, ten seconds before eight in
 * the evening, and '12 10' is ten o'clock on the Monday after.
 */
async function goTo(player: Player, words: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 1 ${words}` });
  await player.answer(10110);
  await player.wait(1500);
}

async function enter(player: Player) {
  await player.tap('cityMainUi', button);
  await player.until(hall);
  await player.wait(600);
}

/** The show takes its time; rare heroes are looked at one by one. */
async function seeGuests(player: Player) {
  await player.until(result);
  for (let seconds = 0; seconds < 60 && !player.sees(result, 'confirmBtn'); seconds++) {
    if (g.ViewMgr.getViewByName('heroPreviewUi')) await player.touchAt(360, 1100);
    await player.wait(1000);
  }
  // The result is confirmed here as well, so callers are back on the page when this returns.
  await player.tap(result, 'confirmBtn');
  await player.wait(600);
}

test('a draw a day is free, then tokens and gold pay; five draws earn a reward', async () => {
  const player = await start(2600);
  expect(player.role.draw_runs.feast?.draws).toBe(0);
  await enter(player);
  await player.tap(hall, page('draws.freeBtn1'));
  await player.answer(19037);
  await seeGuests(player);
  // The free draw leaves the 2600 gold alone, hides its button and counts as the first of five.
  expect([player.role.gold, player.sees(hall, page('draws.freeBtn1')), player.read(hall, page('draws.onceRecruit1')), player.read(hall, page('stageLab'))])
    .toEqual([2600, false, '250', '下一阶段 : 1/5']);

  await player.tap(hall, page('draws.onceBtn2'));
  await player.until('recruitTipsUi');
  await player.tap('recruitTipsUi', 'confirmBtn');
  await player.answer(19037);
  // Ten draws at 250 take 2500 of the 2600 gold. The free guest and these ten make at least 11
  // heroes.
  expect([player.role.gold, player.role.heroes.length >= 11]).toEqual([100, true]);
  await seeGuests(player);
  await player.tap(hall, page('stageGroup'));
  await player.answer(19039);
  await player.wait(600);
  // Stage 5 pays 120 gold, so 100 becomes 220.
  expect([player.role.draw_runs.feast?.taken, player.role.gold]).toEqual([[5], 220]);
});

test('on Sunday evening it is over, and what was earned comes by letter; on Monday somebody else is promised', async () => {
  const player = await start(0);
  await enter(player);
  const promised = player.read(hall, page('nameLab'));
  await player.tap(hall, 'closeBtn');
  // Seven draws pass stage 5 but not stage 10, so exactly one letter with 120 is expected.
  player.role.draw_runs.feast!.draws = 7;
  await goTo(player, '11 19 59 50');
  // Read ten seconds before the end; the 30 seconds waited next carry the clock past it.
  const before = player.sees('cityMainUi', button);
  await player.wait(30_000);
  const prizes = player.role.letters.filter(({ subject }) => subject === '群贤宴奖励').map(({ assets }) => assets[0].val);
  expect([before, player.sees('cityMainUi', button), prizes]).toEqual([true, false, [120]]);
  await goTo(player, '12 10');
  await enter(player);
  expect([player.read(hall, page('nameLab')) === promised, player.read(hall, page('stageLab'))]).toEqual([false, '下一阶段 : 0/5']);
});

test('who has no room for a guest is asked to make some, and can draw again', async () => {
  const player = await start(0);
  // Fills the roster to the last place, so that even one free draw has to be refused.
  player.role.recruit(Array<number>(roomOf(player.role) - player.role.heroes.length).fill(105060));
  await enter(player);
  await player.tap(hall, page('draws.freeBtn1'));
  await player.answer(19037);
  await player.until('aletNormalUi');
  // The refusal must also release m_isReqing, or the next draw would be turned away as still
  // running.
  expect([player.read('aletNormalUi', 'descLabel'), g.SwingGiftCtrl.m_isReqing]).toEqual([expect.stringContaining('当前修士空间剩余不足'), false]);
});

test('the promised hero can be seen in a battle, which leads back to his page', async () => {
  const player = await start(0);
  await enter(player);
  await player.tap(hall, page('recordBtn'));
  await player.until(() => g.EntityMgr.getIsFighting());
  // The page has to be gone during the battle, otherwise finding it afterwards would prove
  // nothing.
  expect(player.sees(hall)).toBe(false);
  g.EntityMgr.fightPass(true);
  await player.until(hall);
  expect(player.sees(hall, page('recordBtn'))).toBe(true);
});

// Stages have equal widths whatever number of draws they need. With five stages each is worth .2:
// 15 draws lie halfway between 10 and 20, so 2.5 / 5 = .5. Beyond the last stage the bar stays at
// 1.
test.each<[draws: number, share: number]>([[0, 0], [5, .2], [15, .5], [60, 1], [99, 1]])('%i draws fill the bar of stages up to %f', (draws, share) => {
  expect(stageShare(draws, [5, 10, 20, 40, 60])).toBeCloseTo(share);
});
