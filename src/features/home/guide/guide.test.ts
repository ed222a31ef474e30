import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { allGuides } from '../../../../zone/rules/home/guides.ts';
import { levels } from '../../../../zone/rules/levels.ts';
import { loadLaterRooms, setLaterRooms } from '../../../core/doors.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { Logger } from '../../../core/log/Logger.ts';
import { EType } from '../../goals/tasks/AcvConst.ts';
import type { HgQuickUi } from '../../battles/campaign/popups/HgQuickUi.ts';
import { functionWays } from './functionWays.ts';
import type { GuideRoleLevUpUi } from './GuideRoleLevUpUi.ts';
import type { GuideUi } from './GuideUi.ts';
import { GUIDE_LEVEL_UP_EVT, NAMING_EVT } from './GuideConst.ts';

async function follow(player: Player, id: number): Promise<void> {
  g.GuideCtrl.register(id);
  await player.wait(1500);
}

/** He taps where the finger points, until it has led him through these screens. */
async function followFinger(player: Player, screens: readonly string[]): Promise<void> {
  for (const screen of screens) {
    await player.until('guideUi');
    await player.wait(1000);
    await player.touchAt(g.GuideCtrl.starX, g.GuideCtrl.starY);
    await player.until(screen);
  }
}

test('taps beside the part that a guide points at reach nothing; one at its edge leads on', async () => {
  const player = await play({ stage: 4 });
  await follow(player, 100030);
  const { starX, starY } = g.GuideCtrl;
  await player.touchAt(starX, starY - 60);
  await player.touchAt(360, 400);
  expect([g.GuideCtrl.currentStep, player.sees('embattleUi')]).toEqual([0, false]);
  await player.touchAt(starX - 100, starY);
  await player.until('embattleUi');
  expect(g.GuideCtrl.currentStep).toBe(1);
});

test('under the finger a card answers on its name too, and what gives way at its very edge', async () => {
  const player = await play({ stage: 4 });
  await follow(player, 100085);
  await followFinger(player, ['heroSystemUi']);
  for (const [x, y, next] of [[-72, 95, 'heroMainUi'], [162, 0, '']] as const) {
    await player.until('guideUi');
    await player.wait(1500);
    await player.touchAt(g.GuideCtrl.starX + x, g.GuideCtrl.starY + y);
    if (next) await player.until(next);
  }
  await player.wait(500);
  expect(g.GuideCtrl.isGuideIng).toBe(false);
});

test('a guide whose part never shows ends by itself, and counts as done; a paused one goes on', async () => {
  const player = await play({ stage: 4 });
  const warned = vi.spyOn(Logger, 'warn').mockReturnValue();
  const [step] = g.GuideCtrl.m_curModel.getGuideStepListConfigById(100080);
  vi.spyOn(g.GuideCtrl.m_curModel, 'getGuideStepListConfigById').mockReturnValueOnce([{ ...step, targetPath: 'nowhere', save: 1 }]);
  await follow(player, 100080);
  expect([g.GuideCtrl.isGuideIng, player.sees('guideUi')]).toEqual([true, false]);
  await player.wait(10_000);
  expect([g.GuideCtrl.isGuideIng, player.role.guides]).toEqual([false, [100080]]);
  expect(warned.mock.lastCall?.[1]).toBe('引导100080第0步找不到目标');

  await follow(player, 100030);
  g.GuideCtrl.pause();
  await player.wait(10_500);
  expect([g.GuideCtrl.paused, g.GuideCtrl.currentStep]).toEqual([false, 1]);
});

test('the finger waits while the last screen still shows, and its own one is on its way', async () => {
  const player = await play({ stage: 4 });
  const isWaiting = vi.spyOn(player.stage, 'isWaiting', 'get').mockReturnValue(true);
  await follow(player, 100030);
  expect([player.sees('hangupUi'), player.sees('guideUi')]).toEqual([true, false]);
  isWaiting.mockRestore();
  await player.until('guideUi');
});

test('a guide that was skipped points no more, though its screen comes again', async () => {
  const player = await play({ stage: 4 });
  await follow(player, 100030);
  g.GuideCtrl.skipGuide(100030);
  const step = g.GuideCtrl.getCrtGuideStepData()!;
  g.ViewMgr.showViewGuideByName(step.uiName, step);
  await player.wait(500);
  expect([player.sees('hangupUi'), player.sees('guideUi')]).toEqual([true, false]);
});

test('who has just grown stronger sees by how much before the next guide leads him away', async () => {
  const player = await play({ stage: 4 });
  g.ChangePowerCtrl.setPowerUi(2000, 1000);
  await follow(player, 100030);
  expect([g.GuideCtrl.isGuideIng, g.ViewMgr.isUpViewVisible('changePowerUi')]).toEqual([false, true]);
  await player.wait(1500);
  expect([g.GuideCtrl.curGuideId, g.ViewMgr.isUpViewVisible('changePowerUi')]).toEqual([100030, false]);
});

test('the next guide waits until the title of a new chapter has been read', async () => {
  vi.stubEnv('ZONE_GUIDE', '1');
  const player = await play({ lev: 10, stage: 10, is_stage_beaten: true, rename_cnt: 1, guides: allGuides.filter(one => one !== 100120) });
  g.MainCtrl.selectMainFunc(funcGroup.fight);
  await player.until('hangupUi');
  await player.tap('hangupUi', 'chapterBtn');
  await player.until('chapterEffUi');
  await player.wait(2000);
  expect([player.sees('chapterEffUi'), g.GuideCtrl.isGuideIng]).toEqual([true, false]);
  await player.until('guideStoryUi');
  expect(player.sees('chapterEffUi')).toBe(false);
});

test('guides that follow one another leave nothing behind that looks for their steps', async () => {
  const player = await play({ stage: 4 });
  const warned = vi.spyOn(Logger, 'warn').mockClear().mockReturnValue();
  await follow(player, 100030);
  g.GuideCtrl.register(100080);
  g.GuideCtrl.skipGuide(100030);
  await player.wait(600);
  expect(g.GuideCtrl.curGuideId).toBe(100080);
  g.GuideCtrl.skipGuide(100080);
  await player.wait(11_000);
  expect(warned).not.toHaveBeenCalled();
});

test('the finger keeps its pictures while it points, though the screens that share them let them go', async () => {
  const player = await play({ lev: 8, stage: 4 });
  g.GuideCtrl.openGuideRoleLevUi(2, 3);
  await player.until('guideRoleLevUi');
  g.GuideCtrl.closeGuideRoleLevUi();
  await follow(player, 100030);
  g.ResMgr.destroyUiViewRes('guideRoleLevUi');
  const { mouseImg } = g.ViewMgr.showUpView('guideUi') as GuideUi;
  expect([mouseImg.width > 0, !!g.ResMgr.getDefaultRes('guide2_json')]).toEqual([true, true]);
});

test.each([
  { what: 'his first draw of cards', id: 100150, lev: 11, screens: ['TmqcMainUiSkin', 'TmqcHeroEffectUi'] },
  { what: 'the first star of a hero who can have one', id: 100170, lev: 15, screens: ['heroSystemUi', 'heroMainUi', 'heroMainUi', 'heroChoiceUi'] },
  { what: 'a guild that takes him', id: 100180, lev: 16, screens: ['guildListUi', 'guildMainUi'] },
  { what: 'his first rival in the arena', id: 100130, lev: 12, screens: ['douXianTaiMainUi', 'arenaUi', 'embattleUi'] },
  { what: 'his first daily copy', id: 100140, lev: 14, screens: ['epncUi', 'dailyDungeonSysUi', 'embattleUi'] },
])('who reaches level $lev is led to $what', async ({ id, lev, screens }) => {
  vi.stubEnv('ZONE_GUIDE', '1');
  const player = await play({
    lev: lev - 1, stage: 12, rename_cnt: 1, guides: allGuides.filter(one => one !== id), reg_time: new Date(2026, 0, 5).getTime() / 1000,
  });
  if (id === 100140) player.role.arena.ever = 1;
  if (id === 100170) player.role.recruit([103010, 103010]);
  await player.wait(1500);
  expect(player.sees('guideUi')).toBe(false);
  g.NetMgr.sendMsg(10110, { cmd: `设等级 ${lev}` });
  await followFinger(player, screens);
  expect(player.role.guides.toSorted()).toEqual(allGuides.toSorted());
});

test('who is led to his first rival fights him before he is led to the daily copies', async () => {
  vi.stubEnv('ZONE_GUIDE', '1');
  const player = await play({ lev: 11, stage: 12, rename_cnt: 1, guides: allGuides.filter(one => one !== 100130 && one !== 100140) });
  g.NetMgr.sendMsg(10110, { cmd: '设等级 14' });
  await followFinger(player, ['douXianTaiMainUi', 'arenaUi', 'embattleUi']);
  await player.wait(3000);
  expect([player.sees('embattleUi'), player.sees('guideUi')]).toEqual([true, false]);
  await player.tap('embattleUi', 'challengeBtn');
  await player.until('arenaFightSucUi');
  expect(player.sees('guideUi')).toBe(false);
  await player.tap('arenaFightSucUi', 'backBtn');
  await player.until('guideUi');
  expect(g.GuideCtrl.curGuideId).toBe(100140);
});

test('who is led to his first star gives it before he is led to a guild', async () => {
  vi.stubEnv('ZONE_GUIDE', '1');
  const player = await play({ lev: 14, stage: 12, rename_cnt: 1, guides: allGuides.filter(one => one !== 100170 && one !== 100180) });
  player.role.recruit([103010, 103010]);
  g.NetMgr.sendMsg(10110, { cmd: '设等级 16' });
  await followFinger(player, ['heroSystemUi', 'heroMainUi', 'heroMainUi', 'heroChoiceUi']);
  await player.wait(3000);
  expect([player.sees('heroChoiceUi'), player.sees('guideUi')]).toEqual([true, false]);
  player.role.deeds[EType.mgHero] = 1;
  player.tell();
  await player.until(() => g.GuideCtrl.curGuideId === 100180);
});

test('a new level waits for the gains to be seen, and tells the gold of all levels since', async () => {
  const player = await play({ lev: 8 });
  const told: unknown[] = [];
  g.GuideCtrl.m_curModel.addEventListener(GUIDE_LEVEL_UP_EVT, event => {
    const [[{ count }], functions, ...levels] = event.getDataArray();
    told.push([count, functions.map(row => row.id), ...levels]);
  });
  g.ViewMgr.showView('hgGainUi');
  g.GuideCtrl.openGuideRoleLevUi(2, 3);
  g.GuideCtrl.openGuideRoleLevUi(5, 8);
  await player.wait(500);
  expect(told).toEqual([]);
  g.HangupCtrl.closeGainView();
  await player.until('guideRoleLevUi');
  expect(told).toEqual([[60, [95, 1000], 5, 8]]);
  const { cp0: panel, cp13: hint } = g.ViewMgr.getViewByName('guideRoleLevUi') as GuideRoleLevUpUi;
  expect(hint.localToGlobal().y).toBeGreaterThan(panel.localToGlobal(0, panel.height).y);
  await player.wait(5000);
  expect(player.sees('guideRoleLevUi')).toBe(false);
  const functions = g.GuideCtrl.m_curModel.getExpConfig();
  expect(functions.filter(row => !functionWays[row.id])).toEqual([]);
  // Before level 40 battles lift a player over two levels at once, and idling over three: he hears of what opened on the way as well.
  const missed = functions.filter(({ open_lv: level, lv_max }) => lv_max < level + (level < 10 || level >= 40 ? 0 : level < 20 ? 1 : 2));
  expect(missed).toEqual([]);
  const crowded = Object.keys(levels).map(Number).filter(lev => functions.filter(row => row.lv_min <= lev && lev <= row.lv_max).length > 3);
  expect(crowded, 'levels that tell of more than fit').toEqual([]);
});

test.each([
  [20, 19, '通天塔', '主线20关开启'], [20, 20, '通天塔', '已开启'], [19, 20, '通天塔', '20级开启'], [46, 60, '群仙夺魁', '开服第3天开启'],
])('at level %i, stage %i, it says of %s: %s', async (lev, stage, name, opening) => {
  const player = await play({ lev, stage });
  g.GuideCtrl.openGuideRoleLevUi(lev - 1, lev);
  await player.until('guideRoleLevUi');
  const rows = g.GuideCtrl.m_curModel.getExpConfig().filter(row => row.lv_min <= lev && lev <= row.lv_max);
  expect(player.read('guideRoleLevUi', `cp15.${rows.findIndex(row => row.function === name)}.cp3`)).toBe(opening);
});

test('a new level waits for the very first battle too, whose show is still on its way', async () => {
  const player = await play();
  let arrive = () => {};
  const show = new Promise<object>(done => arrive = () => done({}));
  setLaterRooms(() => Promise.resolve([[['RoundFightNode'], () => show]]));
  await loadLaterRooms();
  await player.tap('mainUpUi', 'funcBtn7');
  await player.tap('hangupUi', 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(12075);
  await player.wait(1000);
  expect(player.sees('guideRoleLevUi')).toBe(false);
  arrive();
  await player.until(() => g.EntityMgr.getIsFighting());
  await player.wait(1000);
  expect(player.sees('guideRoleLevUi')).toBe(false);
});

test('a new level whose window is given up on its way comes with the next occasion, and holds no offer back', async () => {
  const player = await play({ lev: 8 });
  let arrive = () => {};
  vi.spyOn(g.ResMgr, 'loadUiUrlRes').mockImplementationOnce((name, _, loaded) => arrive = () => loaded(true, name));
  g.GuideCtrl.openGuideRoleLevUi(7, 8);
  await player.wait(100);
  expect(g.GuideCtrl.isLevelShown).toBe(true);
  g.MainCtrl.selectMainFunc(funcGroup.city);
  arrive();
  expect([player.sees('guideRoleLevUi'), g.GuideCtrl.isLevelShown]).toEqual([false, false]);
  g.GuideCtrl.finishOpenRoleLevUi();
  await player.until('guideRoleLevUi');
  g.MainCtrl.selectMainFunc(funcGroup.city);
  expect(g.GuideCtrl.isLevelToCelebrate).toBe(false);
});

test('the guide that a new level brings waits for its window, also while that is on its way', async () => {
  const player = await play({ lev: 8, stage: 4 });
  let arrive = () => {};
  vi.spyOn(g.ResMgr, 'loadUiUrlRes').mockImplementationOnce((name, _, loaded) => arrive = () => loaded(true, name));
  g.GuideCtrl.openGuideRoleLevUi(7, 8);
  await follow(player, 100030);
  expect(g.GuideCtrl.isGuideIng).toBe(false);
  arrive();
  await player.until('guideRoleLevUi');
  g.GuideCtrl.closeGuideRoleLevUi();
  expect(g.GuideCtrl.curGuideId).toBe(100030);
});

test('a tap that comes a moment too late for a new level, which has just closed by itself, buys nothing', async () => {
  const player = await play({ lev: 20, stage: 30, gold: 1000 });
  const bought = vi.spyOn(g.HangupCtrl, 'reqGetWipeoutAwards').mockReturnValue();
  g.HangupCtrl.openQuickView();
  await player.until('hgQuickUi');
  g.GuideCtrl.openGuideRoleLevUi(19, 20);
  await player.until('guideRoleLevUi');
  const { btnFree } = g.ViewMgr.getViewByName('hgQuickUi') as HgQuickUi;
  const { x, y } = btnFree.localToGlobal(btnFree.width / 2, btnFree.height / 2);
  await player.until(() => !player.sees('guideRoleLevUi'));
  player.stage.touches.begin(x, y);
  player.stage.touches.end(x, y);
  expect(bought).not.toHaveBeenCalled();
  await player.tap('hgQuickUi', 'btnFree');
  expect(bought).toHaveBeenCalledOnce();
});

test('the button of the naming shows at once that it was tapped, and can be tapped again after a refusal', async () => {
  const player = await play({ rename_cnt: 0 });
  await player.until('guideNameUi');
  const seen: string[] = [];
  g.GuideCtrl.addEventListener(NAMING_EVT, () => seen.push(player.read('guideNameUi', 'cp4')));
  // One of the zone's people has it.
  player.type('guideNameUi', 'cp5', '糖炒栗子');
  await player.tap('guideNameUi', 'cp4');
  await player.answer(12071);
  expect(seen).toEqual(['仙途将启…', '踏上仙途']);
  player.type('guideNameUi', 'cp5', '云中客');
  await player.tap('guideNameUi', 'cp4');
  await player.until(() => !player.sees('guideNameUi'));
});

test('whose naming was answered over a line that dropped is not asked again', async () => {
  const player = await play({ rename_cnt: 0 });
  await player.until('guideNameUi');
  player.role.rename_cnt = 1;
  player.zone.sessions.forEach(session => session.cutOff());
  await player.wait(3000);
  expect([player.sees('guideNameUi'), g.GuideCtrl.havePlayer]).toEqual([false, true]);
});
