import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { ERecruitType } from '../../../core/lists/RecruitConst.ts';
import { EType } from '../tasks/AcvConst.ts';
import { taskWays } from '../tasks/ways.ts';

const screen = 'vipUi';
/** A part of a task: they stand two in a row. */
const task = (place: number, part: string) => `taskList.${Math.floor(place / 2)}.item${place % 2}.${part}`;
const line = (player: Player) => [1, 2].map(number => player.read('cityMainUi', `jingJieTask.jingJieTaskLb${number}`));

test('who reaches the sixth level is told what leads to his first realm, and led there; breaking through makes his heroes stronger', async () => {
  const player = await play({ lev: 5, stage: 10 });
  const { role } = player;
  expect(player.sees('cityMainUi', 'jingJieTask.jingJieGp')).toBe(false);
  role.lev = 6;
  player.tell();
  await player.until('guideRoleLevUi');
  await player.wait(2000);
  await player.tap('guideRoleLevUi', 'cp13');
  expect(line(player)).toEqual(['炼气初期：全员属性+2%', '招募修士(0/5)']);
  await player.tap('cityMainUi', 'jingJieTask.jingJieGp');
  await player.until(screen);
  await player.tap(screen, task(0, 'goBtn'));
  await player.until('recruitMainUi');
  g.RecruitCtrl.snMsg(30402, { type: ERecruitType.friend, times: 10 });
  await player.answer(12402);
  g.MainCtrl.selectMainFunc(0);
  expect([line(player)[1], player.sees('cityMainUi', 'jingJieTask.redImg')]).toEqual(['招募修士(5/5)', true]);
  // The rest of what he does.
  g.HangupCtrl.snMsg(14105);
  role.heroes[0].lev = 10;
  role.is_stage_beaten = true;
  await player.answer(14105);
  await player.until('hgGainUi');
  g.HangupCtrl.closeGainView();
  await player.until('guideRoleLevUi');
  await player.wait(2000);
  await player.tap('guideRoleLevUi', 'cp13');
  await player.tap('cityMainUi', 'jingJieTask.jingJieGp');
  await player.until(screen);
  expect([0, 1, 2, 3].map(place => player.read(screen, task(place, 'titleLb')))).toEqual([
    '招募修士(5/5)', '最高修士等级(10/10)', '快速作战(1/1)', '通关主线关卡(10/10)']);
  for (const place of [0, 1, 2, 3]) {
    expect(player.sees(screen, 'breakBtn')).toBe(false);
    await player.tap(screen, task(place, 'getBtn'));
    await player.answer(12403);
  }
  const before = role.fc;
  await player.tap(screen, 'breakBtn');
  await player.until('jingJieUpSuccessUi');
  expect(player.read('jingJieUpSuccessUi', 'attrList.0.lastLb')).toBe('生命加成：0%');
  expect(role.fc).toBeGreaterThan(before * 1.01);
  // What he did before doesn't count for the next realm.
  expect([player.read('mainUpUi', 'realmLab'), player.read(screen, task(0, 'titleLb')), player.sees(screen, 'breakBtn')]).toEqual([
    '炼气初期', '招募修士(0/10)', false]);
});

test('rewards are paid once, realms come one after another, and testers may hurry them', async () => {
  const player = await play({ lev: 40, stage: 61, gold: 0 });
  const refusals = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  const order = async (words: string) => {
    g.GmCtrl.send10110Msg(words);
    await player.answer(10110);
  };
  await order('设置境界等级 5');
  const ids = g.VipCtrl.vipInfo!.task_list.map(({ task_id }) => task_id);
  g.VipCtrl.send12403(ids[0]);
  await player.answer(12403);
  g.VipCtrl.send12405(6);
  await player.answer(12405);
  await order('完成境界任务');
  for (let time = 0; time < 2; time++) {
    g.VipCtrl.send12403(ids[0]);
    await player.wait(200);
  }
  expect(refusals.mock.calls.flat()).toEqual(['境界任务尚未完成', '尚不能突破此境界', '境界任务尚未完成']);
  expect([player.role.gold, g.VipCtrl.vipInfo!.num]).toEqual([60, 1]);
});

test('the highest realm has nothing left to do; whoever grows powerful is told of it, however large the number', async () => {
  const player = await play({ lev: 60 });
  player.role.realm_lv = 9;
  player.tell();
  g.VipCtrl.openVipUi();
  await player.until(screen);
  for (const hero of player.role.heroes) Object.assign(hero, { lev: 110, star: 10, stage: 11 });
  player.tell();
  await player.wait(300);
  expect(player.role.fc).toBeGreaterThan(0xffff);
  expect(player.read(screen, task(2, 'titleLb'))).toBe(`队伍战力(${player.role.fc}/165000)`);
  player.role.realm_lv = 12;
  player.tell();
  await player.wait(1000);
  expect(['topImg', 'contentGroup', 'breakBtn'].map(part => player.sees(screen, part))).toEqual([true, false, false]);
  expect(g.VipCtrl.getJingJieName(12)).toBe(player.read('mainUpUi', 'realmLab'));
});

test('realms ask only for what can be done; kinds without a way leave the player where he is', async () => {
  const player = await play({ lev: 60 });
  const kinds = Object.values(g.VipCtrl.getCurlModel().getTaskConfig()).map(row => row!.type);
  expect(kinds.filter(type => !taskWays[type]?.length)).toEqual([]);
  g.VipCtrl.openVipUi();
  await player.until(screen);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  for (const type of [EType.none, EType.fires, EType.hdsq, 99]) g.AcvCtrl.jumpToFunc(type);
  expect(tips).not.toHaveBeenCalled();
  expect(player.sees(screen)).toBe(true);
  g.AcvCtrl.jumpToFunc(EType.lvPs);
  await player.until('hangupUi');
  expect(player.sees(screen)).toBe(false);
});
