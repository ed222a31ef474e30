/** The festivals: the zone opened on the fifth of January, a Monday, and the week behind that is one. */
import { expect, test, vi } from 'vitest';
import { at } from '../../../../test/evening.ts';
import { play, type Player } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { g } from '../../../core/g.ts';
import { runningSkeletons } from '../../../engine/skeleton/running.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { tabType } from './MidAutumnActivityConst.ts';

const [city, hall, button] = ['cityMainUi', 'midAutumnActivityUi', 'actGroup.zhongqiuActivity'];
const page = (part: string) => `currView.${part}`;
const [treasure, wine] = [1000190, 1000290];

/**
 * A player registered on the first of December enters on Tuesday the thirteenth of January at ten,
 * while the festival runs.
 */
async function begin(lev = 40): Promise<Player> {
  const player = await play({ lev, reg_time: new Date(2025, 11, 1, 9).getTime() / 1000 });
  await at(player, 13, 10);
  return player;
}

/**
 * Without a tab the way leads through the city's button, which must then be visible; with one the
 * controller opens the hall directly.
 */
async function enter(player: Player, tab?: number) {
  if (tab) g.MidAutumnActivityCtrl.selectTab(tab);
  else await player.tap(city, button);
  await player.until(hall);
  await player.wait(1000);
}

/**
 * One array for each letter of that title, items first and then assets, so [[treasure, wine]]
 * means a single letter with both.
 */
const letters = ({ role }: Player, title: string) =>
  role.letters.filter(({ subject }) => subject === title).map(({ items, assets }) => [...items.map(one => one.base_id), ...assets.map(one => one.val)]);

test('a task is one tap from its place, and what is done brings its reward', async () => {
  const player = await begin();
  await enter(player);
  await player.tap(hall, 'tab1');
  await player.wait(600);
  expect(player.read(hall, page('goalList.1.descLab'))).toBe('在斗仙台切磋10场（0/10）');
  await player.tap(hall, page('goalList.1.goBtn'));
  await player.until('arenaUi');
  // Raises the count to the ten that the task wants, in place of ten real fights.
  player.role.deeds[10] = 10;
  player.tell();
  await enter(player, tabType.tasks);
  await player.tap(hall, page('goalList.0.buyBtn'));
  await player.answer(19156);
  await player.wait(500);
  // Others that this has done come next.
  expect([player.role.secret, g.PropsCtrl.getGoodsNumByBaseId(54), player.read(hall, page('goalList.0.descLab')).includes('切磋10场')]).toEqual([20, 20, false]);
  // Sent past the page, straight through the controller. An answer comes, but secret stays at 20,
  // so nothing is paid for it.
  g.MidAutumnActivityCtrl.send19156(190202);
  await player.answer(19156);
  expect(player.role.secret).toBe(20);
});

test('each day lights a lantern, also while the player stays over midnight; what he leaves comes by letter', async () => {
  // The lucky beast, which stays longer, comes to guilds.
  const player = await begin(15);
  await enter(player, tabType.signIn);
  // Its turn comes at another festival.
  g.MidAutumnActivityCtrl.selectTab(tabType.boss);
  await player.tap(hall, page('day1'));
  await player.answer(19146);
  // Day 2 isn't due yet, so this tap must send nothing; the statuses below would otherwise show it
  // as taken.
  await player.tap(hall, page('day2'));
  await player.wait(500);
  // Ten seconds before midnight; the wait of thirty carries the open page into the next day.
  await at(player, 13, 23, 59, 50);
  await player.wait(30_000);
  // Day 1 was taken (2), day 2 fell due at midnight (1), the others lie ahead (0).
  expect([player.role.secret, g.MidAutumnActivityCtrl.getCurlModel().scmd19145Data?.list.map(({ status }) => status)]).toEqual([20, [2, 1, 0, 0, 0, 0, 0]]);

  // This task is done but never taken, so that its reward has to come by letter too.
  player.role.deeds[9] = 10;
  await player.tap(hall, 'closeBtn');
  // Twenty seconds before eight in the evening. The button is still there now and gone after the
  // forty seconds that follow.
  await at(player, 18, 19, 59, 40);
  const before = player.sees(city, button);
  await player.wait(40_000);
  expect([before, player.sees(city, button)]).toEqual([true, false]);
  // Day 2, due since the fourteenth and left alone, yields one letter; the finished task yields
  // the other. Day 1 was taken and isn't sent again.
  expect([letters(player, '签到好礼奖励'), letters(player, '庆典任务奖励')]).toEqual([[[treasure, wine]], [[wine]]]);
});

test('days on which he pays enough count; their stages are taken, or shown, by a tap', async () => {
  const player = await begin();
  const tokens = player.owns(1000080);
  // 87 yesterday falls one short of the 88 that a day needs, and 88 today just reaches it, so one
  // day counts.
  player.role.charged_on[player.role.day - 1] = 87;
  player.role.charged_on[player.role.day] = 88;
  await enter(player, tabType.rechargeDays);
  expect([player.read(hall, page('dayLab')), player.read(hall, page('goalList.1.hintLab'))]).toEqual(['累计充值：1天', '再充1天开启']);
  // The second stage wants two days and only one counts, so the tap opens the preview instead of
  // taking.
  await player.tap(hall, page('stages.cpG1'));
  await player.until('midAutumnActivityAwardPreviewUi');
  expect(player.read('midAutumnActivityAwardPreviewUi', 'descLab')).toBe('连续充值2天后可获得以下物品奖励');
  await player.tap('midAutumnActivityAwardPreviewUi', 'okBtn');
  await player.wait(600);
  await player.tap(hall, page('stages.cpG0'));
  await player.answer(19152);
  await player.tap(hall, page('goalList.0.buyBtn'));
  await player.answer(19151);
  // The first stage and the first day together bring two tokens on top of those owned at the
  // start.
  expect(player.owns(1000080)).toBe(tokens + 2);
});

test('between festivals heroes who reach a star are honoured, whatever they had reached before', async () => {
  const player = await begin();
  await at(player, 20, 10);
  // Entered under today's day, since only stars reached while the event runs are meant to count.
  player.role.stars_on[player.role.day] = [{ hero: 10506, star: 6 }];
  player.tell();
  // The same page of star rewards is reached here through another hall, by its tab 14.
  g.SwingGiftCtrl.selectTab(14);
  await player.until('swingGiftMainUi');
  await player.wait(1000);
  expect(player.read('swingGiftMainUi', page('goalList.0.descLab'))).toContain('到6星');
  await player.tap('swingGiftMainUi', page('goalList.0.buyBtn'));
  await player.answer(19141);
  expect(player.owns(1000120)).toBe(1);
});

test('who is still there when the festival is over reads that on pages that he has seen, and is told so instead of others', async () => {
  const player = await begin();
  await enter(player, tabType.tasks);
  await player.tap(hall, `tab${tabType.signIn}`);
  await at(player, 18, 20);
  // The spy starts after the halls were opened, so it records only what the next tap brings.
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(hall, `tab${tabType.risingStars}`);
  // The tab of rising stars was never opened, so the tap gives one tip and the sign-in page stays.
  // Tasks had been opened before, and can be shown again below.
  expect([player.sees(hall, page('day1')), tips.mock.calls]).toEqual([true, [['活动已结束']]]);
  await player.tap(hall, `tab${tabType.tasks}`);
  await player.wait(600);
  expect(player.read(hall, page('timeLab'))).toBe('剩余时间：活动已结束');
});

// No hall is opened here: the pushed task has to reach the model, and light its red mark, without
// any page asking.
test('tasks move on by themselves', async () => {
  const player = await begin();
  const model = g.MidAutumnActivityCtrl.getCurlModel();
  const lit = () => model.getRedById(activityIds.festivalTasks);
  const task = { id: 190203, value: 10, target_value: 10, status: 1 };
  const before = lit();
  // Message 19157 comes unasked from the zone. Its first task is one that the model already lists,
  // now at 10/10 with status 1.
  push(player.role, 19157, { list: [task, { ...task, id: 7 }] });
  await player.wait(100);
  expect([before, lit(), model.scmd19155Data?.list.find(({ id }) => id === task.id)]).toMatchObject([false, true, task]);
});

test('what moves on a page stops with its hall', async () => {
  const player = await begin();
  const before = runningSkeletons();
  await enter(player, tabType.chosenRecruit);
  const open = runningSkeletons();
  g.ViewMgr.closeView(hall);
  await player.wait(1000);
  // The first check shows that the page ran skeletons at all; without it, an equal count after
  // closing would prove nothing.
  expect([open > before, runningSkeletons()]).toEqual([true, before]);
});
