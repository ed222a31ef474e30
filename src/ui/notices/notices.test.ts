import { expect, test } from 'vitest';
import { openGame, play, type Player } from '../../../test/player.ts';
import { g } from '../../core/g.ts';
import { alertType, type AlertVo } from './AlertConst.ts';

const dialog = 'aletNormalUi';

function ask(question: Partial<AlertVo> = {}) {
  g.AlertCtrl.showAlert({ type: alertType.normal, str: '?', ...question });
}

/** Taps a part of the dialog, or beside it. */
async function tap(player: Player, part: string) {
  if (part !== 'beside') return player.tap(dialog, part);
  // He has seen what he answers.
  await player.wait(350);
  player.stage.touches.begin(20, 20);
  player.stage.touches.end(20, 20);
  return player.wait(50);
}

const cases: { that: string; question?: Partial<AlertVo>; taps: string[]; answers?: unknown[]; stays?: boolean }[] = [
  { that: 'the right button agrees', taps: ['okBtn'], answers: [['yes', false]] },
  { that: 'the left one refuses', taps: ['noBtn'], answers: [['no', false]] },
  { that: 'a tap beside it is no answer', taps: ['beside'] },
  { that: 'nor is the closing button', question: { showClose: true }, taps: ['closeBtn'] },
  { that: 'who does not want to be asked again ticks the box', question: { isShowNoTips: true }, taps: ['noTipsCheckBox', 'okBtn'], answers: [['yes', true]] },
  { that: 'a refusal tells it too', question: { isShowNoTips: true }, taps: ['noTipsCheckBox', 'noBtn'], answers: [['no', true]] },
  { that: 'a notice that must be answered stays', question: { isEmptyClose: true, isSingle: true }, taps: ['beside'], stays: true },
  { that: 'the question after it does not', taps: ['beside'] },
];

test('a question is answered, or left', async () => {
  const player = await openGame();
  for (const { that, question, taps, answers = [], stays = false } of cases) {
    const heard: unknown[] = [];
    const answer = (...words: unknown[]) => heard.push(words);
    ask({ backFun: answer, backFunArg: 'yes', backFun2: answer, backFunArg2: 'no', ...question });
    await player.wait(50);
    for (const part of taps) await tap(player, part);
    expect([heard, player.sees(dialog)], that).toEqual([answers, stays]);
  }
});

test('an answer may lead to the next question, which begins as if there had been none', async () => {
  const player = await openGame();
  ask({
    title: '出山', leftName: '留下', showClose: true, isShowNoTips: true,
    backFun2: () => ask({ isSingle: true, rightName: '知道了', backFun: () => ask({ type: alertType.fairyland }) }),
  });
  await player.wait(50);
  expect([player.read(dialog, 'panelSkin.titleDisplay'), player.read(dialog, 'noBtn')]).toEqual(['出山', '留下']);
  await player.tap(dialog, 'noBtn');
  const shown = () => ['noBtn', 'closeBtn', 'noTipsCon', 'fairylandCon'].filter(part => player.sees(dialog, part));
  expect([player.read(dialog, 'panelSkin.titleDisplay'), player.read(dialog, 'okBtn'), shown()]).toEqual(['提示', '知道了', []]);
  await player.tap(dialog, 'okBtn');
  expect([player.read(dialog, 'okBtn'), player.read(dialog, 'fairylandLab1'), shown()]).toEqual(['确定', '前往激活', ['noBtn', 'fairylandCon']]);
  await player.tap(dialog, 'fairylandLab1');
  expect(player.sees(dialog)).toBe(false);
  ask({ type: alertType.herotran });
  expect(player.sees(dialog)).toBe(false);
});

test('at midnight a question goes, which may cost something else by then; what a notice tells is still to be read', async () => {
  const player = await play();
  const staysOver = async (question?: Partial<AlertVo>) => {
    ask(question);
    await player.until(dialog);
    player.zone.setClock(player.zone.now() + 86_400_000);
    g.NetMgr.sendMsg(10010, {});
    await player.answer(12031);
    await player.wait(600);
    return player.sees(dialog);
  };
  expect([await staysOver(), await staysOver({ isSingle: true })]).toEqual([false, true]);
});

test('the combat power runs from its old value to the new one, and a new change takes its place', async () => {
  const player = await play({ lev: 4 });
  const change = async (last_power: number, cur_power: number) => {
    g.ChangePowerCtrl.updatePower({ last_power, cur_power });
    await player.wait(100);
  };
  const shown = () => ['powerLabel', 'changePowerLabel'].map(part => Number(player.read('changePowerUi', part)));
  expect(player.sees('changePowerUi')).toBe(false);
  await change(1000, 1100);
  const [rising, gain] = shown();
  expect([rising > 1000 && rising < 1020, gain]).toEqual([true, 100]);
  await change(1100, 900);
  const [falling, loss] = shown();
  expect([falling < 1100 && falling > 1080, loss]).toEqual([true, 200]);
  // What lies below it can be tapped.
  await player.tap('cityMainUi', 'taskFunGp');
  await player.wait(1200);
  expect(shown()[0]).toBe(900);
  await player.wait(600);
  expect(player.sees('changePowerUi')).toBe(false);
});

test('what crystals cover can be paid for with them', async () => {
  const player = await play({ crystal: 50, gold: 0 });
  g.RechargeCtrl.rechargeMoney(2);
  await player.until('specialGiftBuyUi');
  expect([player.read('specialGiftBuyUi', 'desLb'), player.read('specialGiftBuyUi', 'hasNumLb')]).toEqual(['您确定支付30仙元购买？', '：50']);
  await player.tap('specialGiftBuyUi', 'okBtn');
  await player.wait(600);
  const { crystal, gold } = g.RoleCtrl.getRoleInfo()!;
  expect([crystal, gold, player.sees('specialGiftBuyUi')]).toEqual([20, 600, false]);
  // Too few are left.
  g.RechargeCtrl.rechargeMoney(2);
  await player.wait(100);
  expect(player.sees('specialGiftBuyUi')).toBe(false);
});
