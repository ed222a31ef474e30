/** The draw that favours a hero of choice: a festival began on the twelfth of January. */
import { expect, test } from 'vitest';
import { at } from '../../../../../test/evening.ts';
import { play, type Player } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';

/**
 * Plays the festival draw through the real screens, from the city to the reward letters. The first
 * test is one long chain in which gold, wine and the count of draws carry over from step to step,
 * so its expected numbers depend on the order. The other two tests start afresh: one sets a choice
 * and a count directly on the role, the other enters by the wine's own link.
 */
const [hall, result, choice] = ['midAutumnActivityUi', 'swingGiftEffectNewUi', 'xjSelUi'];
const page = (part: string) => `currView.${part}`;
const wine = 1000290;

/**
 * Months count from zero, so 11 is December, and reg_time is in seconds, hence the division. The
 * role is spread last, so a test can override any of these defaults.
 */
const start = (role: object) => play({ lev: 30, gold: 0, reg_time: new Date(2025, 11, 1, 9).getTime() / 1000, ...role });

/**
 * Closes hero previews until the confirm button appears. After 60 rounds it gives up without
 * failing; the caller's next step then has to notice.
 */
async function seeGuests(player: Player) {
  await player.until(result);
  for (let seconds = 0; seconds < 60 && !player.sees(result, 'confirmBtn'); seconds++) {
    if (g.ViewMgr.getViewByName('heroPreviewUi')) await player.touchAt(360, 1100);
    await player.wait(1000);
  }
}

test('from the city on: the first draw is free, another hero is chosen, wine and gold pay, and so many earn more', async () => {
  const player = await start({ gold: 2500 });
  await at(player, 13, 10);
  await player.tap('cityMainUi', 'actGroup.zhongqiuActivity');
  await player.until(hall);
  await player.wait(600);
  await player.tap(hall, 'tab2');
  await player.wait(600);
  expect([player.read(hall, page('nameLab')), player.read(hall, page('draws.ybTimeLab'))]).toEqual(['烛幽', '今日次数：0/300']);

  await player.tap(hall, page('changeBtn'));
  await player.until(choice);
  await player.wait(600);
  await player.tap(choice, 'heroList.2.cpCk1');
  await player.tap(choice, 'okBtn');
  await player.answer(19342);
  await player.wait(600);
  // The third cell, index 2, was hero 305030. Name, closed popup and role are checked together,
  // because the choice must reach both the page and the zone.
  expect([player.read(hall, page('nameLab')), player.sees(choice), player.role.favoured_hero]).toEqual(['凤栖梧', false, 305030]);

  await player.tap(hall, page('draws.freeBtn1'));
  await player.answer(19341);
  await seeGuests(player);
  // One wine is given so that the repeat is paid with it and not with gold. That leaves 0 wine, 2
  // draws of the 5 needed, and 250 gold as the next price.
  player.role.gain([{ base_id: wine, num: 1 }]);
  await player.wait(2500);
  // What is repeated is this draw, though its result looks like others.
  await player.tap(result, 'againBtn');
  await player.answer(19341);
  await seeGuests(player);
  await player.tap(result, 'confirmBtn');
  expect([player.owns(wine), player.read(hall, page('stageLab')), player.read(hall, page('draws.onceRecruit1'))]).toEqual([0, '下一阶段 : 2/5', '250']);

  // Copied now, since the role goes on changing while the test runs.
  const { hero_exp } = player.role;
  await player.tap(hall, page('draws.onceBtn2'));
  await player.until('recruitTipsUi');
  expect(player.read('recruitTipsUi', 'label1')).toMatch(/购买10个雨前酿/);
  await player.tap('recruitTipsUi', 'confirmBtn');
  await player.answer(19341);
  // Ten draws at 250 use up the 2500 gold exactly, and the hero experience grows by 50,000, which
  // is 5,000 a draw.
  expect([player.role.gold, Number(player.role.hero_exp) - Number(hero_exp)]).toEqual([0, 50_000]);
  await seeGuests(player);
  await player.tap(result, 'confirmBtn');
  await player.wait(600);
  await player.tap(hall, page('stageGroup'));
  // Waits for 19344 and not 19343, because the new stages come with the former.
  await player.answer(19344);
  await player.wait(600);
  // 2 + 10 draws make 12. Taking stage 5 brings 120 gold, and the label moves on to stage 10,
  // already passed.
  expect([player.role.gold, player.role.draw_runs.chosen?.taken, player.read(hall, page('stageLab'))]).toEqual([120, [5], '下一阶段 : 12/10']);
});

test('who keeps his choice finds it again, nobody else can be chosen, and in the end letters bring what was earned', async () => {
  const player = await start({ favoured_hero: 405030 });
  await at(player, 13, 10);
  const { up_list } = g.SwingGiftCtrl.getCurlModel().scmd19340Data!;
  expect(up_list.map(({ status }) => status)).toEqual([0, 0, 0, 1]);
  g.SwingGiftCtrl.send19342(105020);
  await player.answer(19342);
  expect(player.role.favoured_hero).toBe(405030);
  // Five draws reach the first stage without its reward being taken, so the letter must bring the
  // same 120 that a touch would have brought.
  player.role.draw_runs.chosen!.draws = 5;
  await at(player, 18, 20);
  const prizes = player.role.letters.filter(({ subject }) => subject === '新将招募奖励').map(({ assets }) => assets[0].val);
  expect([prizes, g.MidAutumnActivityCtrl.getCurlModel().getStatusById(activityIds.chosenRecruit)]).toEqual([[120], false]);
});

test('who has wine finds where it is drunk, and sees whom he has chosen in a battle', async () => {
  const player = await start({});
  await at(player, 13, 10);
  // Follows the link in the wine's own item data, so the test also covers that configuration.
  g.GetWayCtrl.getWayHandler(g.GetWayCtrl.getGetWayDataByKey(g.PropsCtrl.getItemDataConfigByBaseId(wine)!.openview!));
  await player.until(hall);
  await player.wait(1000);
  expect(player.read(hall, page('nameLab'))).toBe('烛幽');
  await player.tap(hall, page('recordBtn'));
  await player.until(() => g.EntityMgr.getIsFighting());
});
