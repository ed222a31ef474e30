import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { dayOf } from '../../../../zone/rules/calendar.ts';
import { type Desk, refuse } from '../../../../zone/desk.ts';
import { int64 } from '../../../net/int64.ts';
import { g } from '../../../core/g.ts';
import { withBonus } from './yield.ts';

const ctrl = () => g.HangupCtrl;

test.each([[100, 0, 100], [100, 1500, 114], [0, 5000, 0], [7, 1000, 7], [25, 6000, 40]])('%i a minute with a bonus of %i are %i', (amount, bonus, sum) => {
  expect(withBonus(amount, bonus)).toBe(sum);
});

test('what the client promises for a minute is what the zone pays, whatever the VIP rank', async () => {
  const player = await play({ lev: 30, stage: 31, vip_lev: 3 });
  const { roleExp, heroExp, coinCount, intelligence } = ctrl().m_curModel.getStageHgInfo(31)!;
  expect([heroExp, coinCount]).toEqual([63, 56]);
  const minutes = 30;
  const promised = [[1, roleExp], [13, heroExp], [4, coinCount], [14, intelligence]].map(([base_id, rate]) => [base_id, rate * minutes]);
  expect(ctrl().SC14110Data!.list.slice(0, 4).map(({ base_id, num }) => [base_id, num])).toEqual(promised);
  const before = g.RoleCtrl.getRoleInfo()!.hero_exp!;
  ctrl().reqGetHangupAwards();
  ctrl().reqGetHangupAwards();
  await player.answer(14103);
  await player.wait(300);
  // The second time there is nothing left.
  expect([g.RoleCtrl.getRoleInfo()!.hero_exp! - before, player.role.hero_exp! - before]).toEqual([heroExp * minutes, heroExp * minutes]);
  expect(ctrl().getGgTime()).toBeLessThan(3);
});

test('a boss is challenged once; what a dropped line has kept from the player he learns when it stands again', async () => {
  const player = await play();
  const challenge = player.zone.desk[14102]!;
  const fought = vi.spyOn(player.zone.desk as { 14102: typeof challenge }, 14102).mockImplementationOnce((...asked) => {
    const answers = challenge(...asked);
    for (const session of player.zone.sessions) session.cutOff();
    return answers;
  });
  await player.tap('mainUpUi', 'funcBtn7');
  expect(player.read('hangupUi', 'mapTitle')).toBe('青竹谷·一');
  await player.tap('hangupUi', 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  ctrl().reqChanllgeStage();
  await player.answer(14101);
  expect([fought.mock.calls.length, player.role.stage, ctrl().m_curStageId, ctrl().ischanllaging]).toEqual([1, 2, 2, false]);
  expect([player.read('hangupUi', 'mapTitle'), g.RoleCtrl.getRoleInfo()!.lev, player.role.lev]).toEqual(['青竹谷·二', 2, 2]);
  fought.mockRestore();
});

test('after the last boss of a chapter the next one can be opened; if that is refused, it still can', async () => {
  const player = await play({ stage: 10, is_stage_beaten: true, lev: 9 });
  await player.tap('mainUpUi', 'funcBtn7');
  const buttons = () => ['challengeBtn', 'chapterBtn'].map(part => player.sees('hangupUi', part));
  expect(buttons()).toEqual([false, true]);
  const refused = vi.spyOn(player.zone.desk as Required<Pick<Desk, 14108>>, 14108).mockImplementation(() => refuse(14108, '稍后再试'));
  await player.tap('hangupUi', 'chapterBtn');
  await player.answer(14101);
  expect([buttons(), ctrl().m_needActiveChapterId]).toEqual([[false, true], 2]);
  refused.mockRestore();
  await player.tap('hangupUi', 'chapterBtn');
  await player.answer(14101);
  expect([buttons(), ctrl().m_curStageId, player.read('hangupUi', 'mapTitle')]).toEqual([[true, false], 11, '荷风泽·一']);
  // He lacks a level: half an hour of idling has earned 750 points of the 900 that it takes.
  expect(player.read('hangupUi', 'challengeTips')).toBe('10级可挑战');
  expect(player.read('hangupUi', 'challengeTime')).toMatch(/^需挂机：00:05:5\d$/);
  player.role.exp = new int64(0, 200);
  player.tell();
  await player.wait(1200);
  expect(player.read('hangupUi', 'challengeTime')).toBe('领取后可继续挑战');
});

test('awards for bosses: those that wait come first, those that are taken last; gifts come in pages of three', async () => {
  await play({ lev: 30, stage: 35, boss_awards: [2, 8], stage_gifts: [10, 20] });
  const { m_curModel: model, m_gainStageIdGroup: taken, m_ungainStageIdGroup: waiting } = ctrl();
  const awards = model.getAllBossAwards(taken, waiting, 34)!;
  expect(awards.map(one => one.stageId).filter(id => id < 45)).toEqual([5, 10, 15, 20, 25, 30, 35, 40, 2, 8]);
  expect([awards[0], awards.at(-1)].map(({ isPass, isGain } = awards[0]) => [isPass, isGain])).toEqual([[true, false], [true, true]]);
  const page = () => ctrl().getCurShowHaoLiList().map(row => row.stage_id);
  expect([page(), ctrl().getCurCanGetHaoLiIdList()]).toEqual([[10, 20, 30], [{ id: 30 }]]);
  // Where pages of three don't come out even, the last one begins with gifts of the page before.
  const gifts = model.getExtAdwData().map(row => row.stage_id);
  ctrl().m_stageBaseInfo!.ids = gifts.slice(0, -1).map(id => ({ id }));
  expect([page(), ctrl().getCurCanGetHaoLiIdList()]).toEqual([gifts.slice(-3), []]);
});

test.each(['stays', 'sleeps, and has lost his line'])('at midnight another day brings gifts for logging in, and a free quick idling, to a player who %s', async state => {
  const player = await play({ lev: 20, stage: 8, quick_idles: { day: dayOf(new Date(2026, 0, 5, 10).getTime()), times: 4 } });
  await player.wait(500);
  const due = () => g.WelfareCtrl.m_curModel.getWelfareLoginArr().filter(({ id }) => g.WelfareCtrl.getLogin10IsCanGet(id)).map(({ id }) => id);
  expect([due(), ctrl().getHangupQuickRed()]).toEqual([[], false]);
  if (state !== 'stays') for (const session of player.zone.sessions) session.cutOff();
  player.zone.setClock(new Date(2026, 0, 6, 0, 0, 1).getTime());
  // With the next heartbeat, or as soon as the line stands again.
  await player.wait(5000);
  expect([due().includes(6), ctrl().getHangupQuickRed()]).toEqual([true, true]);
});
