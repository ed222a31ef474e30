import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import type { ListedDungeon } from '../states.ts';
import { stagesShown } from './FaSelectUi.ts';

const [hub, lands, stages, lineUp, won, question] = ['epncUi', 'faMainUi', 'faSelectUi', 'embattleUi', 'fightSuccessUi', 'aletNormalUi'];
/** Two of them belong to the faction that the first land asks for. */
const team = [205030, 203010, 305020, 105020, 104010, 403010];

test('a player sets a line-up for the first stage, wins, is back before it and sweeps; then attempts are for sale', async () => {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play({
    lev: 45, stage: 60, gold: 1000, heroes: team.map((id, place) => hero(place + 1, id, { lev: 140, star: 9 })),
    lineups: { 1: team.map((_, place) => ({ pos: place + 1, id: place + 1 })), 16: [{ pos: 1, id: 3 }] },
  });
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  await player.wait(500);
  await player.tapRow(hub, g.EpncCtrl.getLLDtls().findIndex(one => one.bgImg === 'll_fairyland'), 'goodsList');
  await player.until(lands);
  await player.wait(500);
  // Two lands are closed today.
  expect([0, 1, 2, 3].map(place => player.sees(lands, `buildCom${place}.buildGp.lockImg`))).toEqual([false, false, true, true]);
  await player.tap(lands, 'buildCom0');
  await player.until(stages);
  await player.wait(900);
  const button = (row: number) => player.read(stages, `stageList.${row}.actBtn`);
  expect([0, 1, 2].map(button)).toEqual(['挑 战', '未开启', '未开启']);

  await player.tap(stages, 'stageList.0.actBtn');
  await player.until(lineUp);
  await player.wait(500);
  expect(player.read(lineUp, 'cp12')).toBe('需要上阵2个仙庭修士');
  await player.tap(lineUp, 'onKeyBtn');
  await player.tap(lineUp, 'challengeBtn');
  await player.answer(14002);
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
  await player.until(won);
  await player.wait(2500);
  await player.tap(won, 'sureBtn');
  await player.until(stages);
  await player.wait(900);
  expect([player.read(stages, 'countLb'), button(0), button(1)]).toEqual(['今日免费次数:  3', '扫 荡', '挑 战']);

  for (const left of ['今日免费次数:  2', '今日免费次数:  1', '今日可购买次数:  2']) {
    await player.tap(stages, 'stageList.0.actBtn');
    await player.answer(11005);
    await player.wait(1500);
    if (player.sees('backpackGetAwardTipsUi')) await player.touchAt(360, 1200);
    await player.wait(600);
    expect(player.read(stages, 'countLb')).toBe(left);
  }
  await player.tap(stages, 'stageList.1.actBtn');
  await player.until(question);
  const { gold } = player.role;
  await player.tap(question, 'okBtn');
  await player.until(lineUp);
  expect([gold - player.role.gold, g.DailyDungeonCtrl.gFaId()]).toEqual([50, 7001002]);
});

test('a land lists at least three stages, and the one that comes next', () => {
  const list = (passed: number) => Array.from({ length: 10 }, (_, place) => ({ index: place + 11, is_pass: place < passed })) as ListedDungeon[];
  const shown = (passed: number) => {
    const { rows, next } = stagesShown(list(passed), 3);
    return [rows.length, next];
  };
  expect([0, 4, 10].map(shown)).toEqual([[3, 1], [5, 5], [10, 10]]);
});
