import { expect, test, vi } from 'vitest';
import { findPart, openViews } from '../../../../test/parts.ts';
import { middleOf, play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { answers, type Answer } from '../../../net/schema/index.ts';
import { emptyRecord } from '../../../net/schema/kinds.ts';
import { EType, passReds } from './AcvConst.ts';
import { dailyWays, taskWays } from './ways.ts';

const screen = 'taskMainUi';
const page = (part: string) => `currView.${part}`;
const task = (place: number, part: string) => page(`itemList.${place}.${part}`);
const names = (player: Player, count: number) => Array.from({ length: count }, (_, place) => player.read(screen, task(place, 'cp5')));
const isLit = (player: Player) => player.sees('cityMainUi', 'taskRed');

async function order(player: Player, words: string) {
  g.GmCtrl.send10110Msg(words);
  await player.answer(10110);
}

/** What he gains lies over the screen. */
async function putAway(player: Player) {
  await player.until('backpackGetAwardTipsUi');
  await player.touchAt(360, 1240);
  await player.wait(600);
}

/** A rare hero is presented before the show ends. */
async function seeHero(player: Player) {
  await player.until('recruitEffectUi');
  while (!player.sees('recruitEffectUi', 'confirmBtn')) {
    await player.wait(500);
    if (player.sees('heroPreviewUi')) await player.tap('heroPreviewUi', 'bigBgCon');
  }
  await player.tap('recruitEffectUi', 'confirmBtn');
}

test('who is new finds one reward waiting, is led to his first recruit, and opens all boxes of his first day; at midnight all begins anew', async () => {
  const player = await play({ lev: 9 });
  expect(isLit(player)).toBe(true);
  await player.tap('cityMainUi', 'taskGp');
  await player.until(screen);
  expect(names(player, 3)).toEqual(['今日入山', '赠送友情点1次', '招募修士1次']);
  await order(player, '增加任务进度 daily_task_data 2');
  g.AcvCtrl.send30503(2);
  await player.answer(30503);
  await player.wait(300);
  await player.tap(screen, task(0, 'cp3'));
  await player.answer(30503);
  expect([player.read(screen, page('hydLab')), player.read(screen, page('cp0'))]).toEqual(['67', '每日活跃度达到50可领取']);
  // What is claimed goes to the end.
  expect(names(player, 3)[0]).toBe('招募修士1次');
  await player.tap(screen, task(0, 'cp4'));
  await player.until('recruitMainUi');
  await player.tap('recruitMainUi', 'currView.oneBtn');
  await player.answer(30402);
  await seeHero(player);
  await player.tap('recruitMainUi', 'closeBtn');
  expect(isLit(player)).toBe(true);
  await player.tap('cityMainUi', 'taskGp');
  await player.until(screen);
  await player.tap(screen, task(0, 'cp3'));
  await player.answer(30503);
  expect(player.read(screen, page('hydLab'))).toBe('100');
  const { gold } = player.role;
  for (const box of [0, 1, 2, 3]) {
    await player.tap(screen, page(`boxGroup${box}`));
    await putAway(player);
  }
  expect(player.role.gold - gold).toBe(50);
  await player.tap(screen, 'tabBtnGroup.tab1');
  // For two levels, and for his first recruit.
  for (let deed = 0; deed < 3; deed++) {
    await player.tap(screen, task(0, 'cp3'));
    await player.answer(12503);
  }
  expect(player.read(screen, task(names(player, 5).indexOf('累计招募修士10次'), 'barLb'))).toBe('1/10');
  await player.tap(screen, 'closeBtn');
  expect(isLit(player)).toBe(false);
  await player.tap('cityMainUi', 'taskGp');
  await player.until(screen);
  await order(player, '设服务器时间 2026 1 6');
  await player.answer(30501);
  expect([player.read(screen, page('hydLab')), names(player, 2), player.sees(screen, page('boxGroup0'))]).toEqual(['0', ['今日入山', '赠送友情点1次'], false]);
  await player.tap(screen, 'closeBtn');
  expect(isLit(player)).toBe(true);
});

test('what opens during the day joins its tasks, and whoever does them all still opens the last box', async () => {
  const player = await play({ lev: 11, stage: 10 });
  g.AcvCtrl.openAcvAct();
  await player.until(screen);
  await player.tap(screen, task(0, 'cp3'));
  await player.answer(30503);
  expect([names(player, 4).toSorted(), player.read(screen, page('hydLab'))]).toEqual([['今日入山', '快速作战1次', '招募修士1次', '赠送友情点1次'], '25']);
  player.role.lev = 12;
  player.tell();
  await player.until('guideRoleLevUi');
  await player.wait(2000);
  await player.tap('guideRoleLevUi', 'cp13');
  expect(names(player, 5)).toContain('斗仙台切磋2场');
  for (const id of [2, 3, 4, 5]) await order(player, `增加任务进度 daily_task_data ${id} 2`);
  for (const id of [2, 3, 4, 5]) g.AcvCtrl.send30503(id);
  await player.answer(30503);
  await player.wait(300);
  expect(player.read(screen, page('hydLab'))).toBe('100');
});

test('who takes rewards quickly is not led away by a task that has come under his finger', async () => {
  const player = await play({ lev: 9 });
  await player.tap('cityMainUi', 'taskGp');
  await player.until(screen);
  await order(player, '增加任务进度 daily_task_data 2');
  const [first, second] = [0, 1].map(place => middleOf(findPart(player.stage, screen, task(place, 'cp3'))!));
  await player.tap(screen, task(0, 'cp3'));
  await player.answer(30503);
  expect(player.sees(screen, task(1, 'cp4'))).toBe(true);
  const { touches } = player.stage;
  expect([first, second].map(({ x, y }) => touches.isSurprised(x, y))).toEqual([false, true]);
  await player.wait(600);
  expect(touches.isSurprised(second.x, second.y)).toBe(false);
});

test('rewards are paid once, and only for what is done; testers may begin anew', async () => {
  const player = await play({ lev: 30, stage: 30, gold: 0 });
  const refusals = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  for (let time = 0; time < 2; time++) {
    for (const id of [1, 3, 99]) g.AcvCtrl.send30503(id);
    for (const box of [0, 1, 9]) g.AcvCtrl.send30504(box);
    for (const id of [101, 103, 301, 7]) g.AcvCtrl.send12503(id);
    await player.wait(1000);
  }
  // One task, no box for a part of the day, and the first level that an achievement asks for.
  expect(player.role.gold).toBe(20);
  const refused = (tasks: number, achievements: number) =>
    [...Array<string>(tasks).fill('任务尚未完成'), ...Array<string>(3).fill('宝箱尚不可开启'), ...Array<string>(achievements).fill('成就尚未达成')];
  expect(refusals.mock.calls.flat()).toEqual([...refused(2, 3), ...refused(3, 4)]);
  await order(player, '重置任务进度 daily_task_data');
  expect(new Set(g.AcvCtrl.taskDt!.map(({ progress, status }) => progress + status))).toEqual(new Set([0]));
  await order(player, '增加任务进度 daily_task_data 1');
  g.AcvCtrl.send30503(1);
  await player.answer(30503);
  expect(player.role.gold).toBe(30);
});

test('each way of a task leads to a screen, or says why not', async () => {
  const player = await play({ lev: 70, stage: 70 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  for (const id of [1, 17]) g.AcvCtrl.taskGoFunc(id);
  expect(tips).not.toHaveBeenCalled();
  for (const id of Object.keys(dailyWays)) {
    tips.mockClear();
    g.ViewMgr.closeAllView();
    const before = openViews().join();
    g.AcvCtrl.taskGoFunc(Number(id));
    await player.wait(700);
    expect(tips.mock.calls.length > 0 || openViews().join() !== before, id).toBe(true);
  }
  g.AcvCtrl.jumpToFunc(EType.daily_task);
  await player.until(screen);
  expect(taskWays[EType.daily_task]).toHaveLength(1);
});

test('while a season of the general pass runs, the city has its button, lit by what can be claimed; with its end all of it goes', async () => {
  const player = await play({ lev: 30 });
  const season = (more: Partial<Answer<19121>>) => g.AcvCtrl.scmd19121({
    ...emptyRecord(answers[19121]), id: 2, status: 1, lev: 2, lev_award_list: [1, 2, 3].map(lev => ({ lev, award: lev === 1 ? [{ base_id: 2, quantity: 5 }] : [] })), ...more,
  });
  const isRed = () => g.RedCtrl.getRedDotIsShow(passReds.root);
  const claims = { ...emptyRecord(answers[19122]), id: 2, status: 1, lev: 2 };
  const task = { id: 4, value: 1, target_value: 1, status: 1 };
  // As before the zone has told anything.
  g.AcvCtrl.clearCtrlState();
  season({});
  g.AcvCtrl.scmd19124({ week_tasks: [task] });
  expect([g.CityCtrl.isHasShow(EActivityId.zhanling2), isRed()]).toEqual([true, false]);
  g.AcvCtrl.scmd19122(structuredClone(claims));
  expect(isRed()).toBe(true);
  g.AcvCtrl.scmd19123({ lev_award: [{ lev: 1, is_reward: 1, is_adv_reward: 0 }] });
  // The second level holds nothing for who hasn't paid.
  expect(isRed()).toBe(false);
  season({ is_adv: 1, is_reward_week: 1 });
  expect(isRed()).toBe(true);
  g.AcvCtrl.scmd19123({ lev_award: [1, 2].map(lev => ({ lev, is_reward: 1, is_adv_reward: 1 })) });
  expect(isRed()).toBe(false);
  g.AcvCtrl.scmd19124({ week_tasks: [task] });
  expect([isRed(), g.AcvCtrl.gHvGainAct()]).toEqual([true, true]);
  season({ status: 0 });
  expect([isRed(), g.CityCtrl.isHasShow(EActivityId.zhanling2)]).toEqual([false, false]);
  await player.wait(100);
});
