import { expect, test, vi } from 'vitest';
import { findPart } from '../../../../test/parts.ts';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { BASE_ID_GOLD } from '../../../ui/item/PropsConst.ts';
import { optionsOf, type SyDxItem } from './options.ts';

const screen = 'surveyUi';
const door = 'surveyGroup';

async function open(player: Player) {
  await player.tap('cityMainUi', door);
  await player.until(screen);
  await player.wait(700);
}

async function tap(player: Player, ...parts: string[]) {
  for (const part of parts) await player.tap(screen, part);
}

/** Answers all but the last question. */
const answerFour = (player: Player) => tap(player,
  'cp4', 'cp9.option3', 'cp7', 'cp9.option1', 'cp7', 'cp14.option4', 'cp14.option2', 'cp12', 'cp12');

test('who has answered the questionnaire gets its reward once, even if he goes away in between', async () => {
  const player = await play({ lev: 8 });
  const sent = vi.spyOn(g.SurveyCtrl, 'send11143');
  await open(player);
  await answerFour(player);
  expect(sent).not.toHaveBeenCalled();
  player.type(screen, 'cp18', '山高水长');
  await tap(player, 'cp17');
  await player.answer(11143);
  const answers = sent.mock.calls[0][0];
  expect(answers.map(one => one.option)).toEqual(['3', '1', '2,4', '', '山高水长']);
  expect(player.sees(screen, 'cp20')).toBe(true);

  await tap(player, 'cp23');
  await player.wait(600);
  await open(player);
  expect([player.sees(screen, 'cp4'), player.sees(screen, 'cp20')]).toEqual([false, true]);
  const gold = player.owns(BASE_ID_GOLD);
  await tap(player, 'cp20');
  await player.answer(11144);
  await player.wait(600);
  expect([player.owns(BASE_ID_GOLD) - gold, player.sees(screen), player.sees('cityMainUi', door)]).toEqual([100, false, false]);

  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  g.SurveyCtrl.send11143(answers);
  g.SurveyCtrl.send11144();
  await player.wait(300);
  expect(tips.mock.calls.flat()).toEqual(['道友已经答过了', '谢礼已经领取']);
  expect(player.owns(BASE_ID_GOLD) - gold).toBe(100);
});

test('one option can be chosen, or up to three; a question that matters has to be answered', async () => {
  const player = await play({ lev: 8 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const chosen = (place: string, count: number) => Array.from({ length: count }, (_, index) => index + 1)
    .filter(id => (findPart(player.stage, screen, `${place}.option${id}`) as SyDxItem).selected);
  await open(player);
  await tap(player, 'cp4', 'cp7', 'cp9.option2', 'cp9.option4', 'cp9.option4');
  expect(chosen('cp9', 4)).toEqual([4]);
  await tap(player, 'cp7', 'cp9.option1', 'cp7', 'cp12', 'cp14.option1', 'cp14.option2', 'cp14.option3', 'cp14.option5');
  expect(chosen('cp14', 6)).toEqual([1, 2, 3]);
  await tap(player, 'cp14.option2', 'cp14.option5');
  expect(chosen('cp14', 6)).toEqual([1, 3, 5]);
  expect(tips.mock.calls.flat()).toEqual(['主公大人你还没选择答案呢~', '主公大人你还没选择答案呢~', '只能选择三个哦~']);
});

test('answers that were refused can be sent again, each question with one', async () => {
  const player = await play({ lev: 8 });
  const sent = vi.spyOn(g.SurveyCtrl, 'send11143');
  await open(player);
  await answerFour(player);
  player.role.survey = 1;
  await tap(player, 'cp17');
  await player.answer(11143);
  expect(player.sees(screen, 'cp17')).toBe(true);
  player.role.survey = 0;
  player.type(screen, 'cp18', '再会');
  await tap(player, 'cp17');
  await player.answer(11143);
  expect(sent.mock.calls.map(([list]) => [list.length, list[4].option])).toEqual([[5, ''], [5, '再会']]);
  expect(player.sees(screen, 'cp20')).toBe(true);
});

test('the questionnaire opens as soon as the role is old enough', async () => {
  const player = await play({ lev: 7 });
  expect(player.sees('cityMainUi', door)).toBe(false);
  player.role.lev = 8;
  g.SurveyCtrl.send11142();
  await player.answer(11142);
  await player.wait(100);
  expect(player.sees('cityMainUi', door)).toBe(true);
});

test.each([
  ['{1,甲},{2,乙}', [['1', '甲'], ['2', '乙']]],
  ['{"1","甲, 乙"\\r},{3,丙}', [['1', '甲'], ['3', '丙']]],
  ['', []],
])('options are taken out of %s', (text, options) => {
  expect(optionsOf(text).map(({ id, text: words }) => [id, words])).toEqual(options);
});
