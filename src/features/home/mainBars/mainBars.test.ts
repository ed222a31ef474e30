/*
 * Drives the main bars from outside, in a game that play() starts with the level, stage or purse a
 * case needs. Actions come as taps or as calls on the controllers; MainUpUi answers the events
 * they send, and the checks read what then stands on the stage. Events on the main model are
 * answered within the call, so those checks follow at once, while locks, notices and loading
 * screens need waits that fit their intervals.
 */
import { expect, test, vi } from 'vitest';
import { findTargets, inspect } from '../../../../test/inspect.ts';
import { pathOf } from '../../../../test/parts.ts';
import { play, playBelowNotch } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { int64 } from '../../../net/int64.ts';
import { g } from '../../../core/g.ts';
import * as MainConst from '../../../core/lists/MainConst.ts';
import { fullScreenViewName, ViewConst } from '../../../core/view/ViewConst.ts';
import type { GuideStep } from '../guide/GuideCtrl.ts';

test('each tab has its screen and its music; a locked one opens with its level, even for who has tapped it before', async () => {
  const player = await play({ lev: 27, stage: 41 });
  const tips: string[] = [];
  // Collects tips over the whole test. The single entry expected at the end proves that the tap at
  // level 27 was refused and the one at 28 was not.
  g.MainCtrl.addEventListener(MainConst.FLOATING_TEXT_EVT, event => tips.push(event.getData()));
  const music = vi.spyOn(g.SoundMgr, 'playMusic');
  const open = () => [music.mock.lastCall?.[0], player.sees('hangupUi'), player.sees('cityMainUi')];
  await player.tap('mainUpUi', 'funcBtn7');
  expect(open()).toEqual(['fight', true, false]);
  // The heroes' screen has come too late.
  g.MainCtrl.confirmSelectMainFunc(MainConst.funcGroup.hero);
  // The fight is the current tab, so confirmSelectMainFunc returns before it touches the screen or
  // the music.
  expect(open()).toEqual(['fight', true, false]);
  await player.tap('mainUpUi', 'funcBtn1');
  expect(open()).toEqual(['city', false, true]);
  expect([player.read('mainUpUi', 'openLevLab3'), player.sees('mainUpUi', 'openLevLab3')]).toEqual(['28级解锁', true]);
  await player.tap('mainUpUi', 'funcBtn3');
  player.role.lev = 28;
  g.RoleCtrl.send12066();
  await player.until('guideRoleLevUi');
  await player.tap('guideRoleLevUi', 'cp13');
  expect(player.sees('mainUpUi', 'openLevLab3')).toBe(false);
  await player.tap('mainUpUi', 'funcBtn3');
  await player.until('zhuZhenUi');
  expect(tips).toEqual(['角色28级开启助阵']);
});

test.each(['plays to its end', 'is skipped', 'has lost its line'])('a tab that a victory opens looks locked until the battle is over, which %s', async how => {
  const team = [1, 2, 3];
  const player = await play({
    lev: 13, stage: 12, exp: new int64(0, 1520), heroes: team.map(id => hero(id, 305020, { lev: 100, star: 5 })),
    lineups: { 1: team.map(id => ({ pos: id, id })) },
  });
  const isLocked = () => player.sees('mainUpUi', 'lock4');
  await player.tap('mainUpUi', 'funcBtn7');
  await player.tap('hangupUi', 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  // The level comes before the battle.
  const before = new Set<boolean>();
  // Each poll notes the lock. The set that add returns is truthy, so only getIsFighting ends the
  // wait. Had the lock been open in any poll, the set would hold a second value and the list below
  // would not match.
  await player.until(() => before.add(isLocked()) && g.EntityMgr.getIsFighting());
  await player.answer(12075);
  // The role is at level 14 by now, but the lock still shows and a battle is on, so funcBtnClick
  // answers with the lock's text and opens nothing.
  await player.tap('mainUpUi', 'funcBtn4');
  expect([g.RoleCtrl.getRoleLv(), ...before, player.sees('epncUi')]).toEqual([14, true, false]);
  await player.tap('mainUpUi', 'funcBtn1');
  if (how === 'has lost its line') for (const session of player.zone.sessions) session.cutOff();
  // While a battle is on, showLocks looks again every 200 ms; 500 ms take in at least two looks,
  // which must leave the lock in place.
  await player.wait(500);
  expect([g.EntityMgr.getIsFighting(), isLocked()]).toEqual([true, true]);
  if (how === 'is skipped') g.EntityMgr.fightPass(true);
  await player.until('fightSuccessUi');
  g.FightCtrl.closeFightResultView();
  expect(isLocked()).toBe(false);
});

test('who turns to another tab while a screen is still on its way no longer gets it', async () => {
  const player = await play({ lev: 27, stage: 41 });
  g.BackpackCtrl.openBagSys();
  g.MainCtrl.selectMainFunc(MainConst.funcGroup.fight);
  // Gives the bag time to arrive late. Checked at once, its absence would prove nothing about
  // giveUpLoading, which selectMainFunc calls before it opens the tab.
  await player.wait(2000);
  expect(['hangupUi', 'backpackSystemUi'].map(name => player.sees(name))).toEqual([true, false]);
});

test('a screen shows currencies of its own in the top bar, and coin and gold come back when it closes', async () => {
  const player = await play({ coin: 12345, gold: 99999999 });
  const shown = () => ['currency1.lab', 'currency2.lab'].map(part => player.read('mainUpUi', part));
  const { m_curModel: model } = g.MainCtrl;
  // Nothing has changed the currencies yet. The pair kept from before is the default one too, so
  // restoring must leave coin and gold.
  model.sendEvent(MainConst.TOP_BAR_CURRENCIES_RESTORED_EVT);
  expect(shown()).toEqual(['1.2万', '99999999']);
  // Currency 2 is the gold, which moves from the second slot to the first; the player has none of
  // 13. setMoneyType keeps the replaced pair for the restore below.
  model.sendEvent(MainConst.TOP_BAR_CURRENCIES_EVT, 2, 13);
  expect(shown()).toEqual(['99999999', '0']);
  model.sendEvent(MainConst.TOP_BAR_CURRENCIES_RESTORED_EVT);
  expect(shown()).toEqual(['1.2万', '99999999']);
});

test('the coin is marked while a free tax levy waits', async () => {
  const player = await play();
  const marked = () => ['currency1.redImg', 'currency2.redImg'].map(part => player.sees('mainUpUi', part));
  expect(marked()).toEqual([false, false]);
  g.TaxLyCtrl.Red = true;
  g.MainCtrl.uptTaxRed();
  expect(marked()).toEqual([true, false]);
});

test('a step of the guide that points at a tab waits until a screen shows the tabs', async () => {
  await play();
  const pointed = vi.spyOn(g.GuideCtrl, 'openGuideUi');
  // Leaves the bottom bar without a stage, so guideProgress keeps the step in guideData1 instead
  // of pointing.
  g.ViewMgr.closeExceptMainView();
  g.ViewMgr.showViewGuideByName('mainUpUi', { targetPath: 'funcBtn7' } as GuideStep);
  expect(pointed).not.toHaveBeenCalled();
  // Opening the city gives the bottom bar a host again, and bottomSetParent then replays the kept
  // step within this call.
  g.MainCtrl.selectMainFunc(MainConst.funcGroup.city);
  expect(pointed.mock.calls.map(([part]) => part.name)).toEqual(['funcBtn7']);
});

test('notices roll in one after another', async () => {
  const player = await play();
  const notice = () => player.sees('mainUpUi', 'noticeLabel') && player.read('mainUpUi', 'noticeLabel');
  const { m_curModel: model } = g.MainCtrl;
  model.showNotice({ showString: '<font color="#ffbb4f">甲</font>得道' });
  await player.wait(1000);
  model.showNotice({ showString: '乙得道' });
  const seen = [notice()];
  for (let second = 0; second < 2; second++) {
    // The first notice starts at 0 and the second queues at 1000 ms. The looks at 6100 and 12100
    // ms fall just after the changes at 6000 and 12000, the latter of which finds the queue empty
    // and hides the strip.
    await player.wait(second ? 6000 : 5100);
    seen.push(notice());
  }
  expect(seen).toEqual(['甲得道', '乙得道', false]);
});

test("the console's word opens it only where developers play", async () => {
  await play();
  const showView = vi.spyOn(g.ViewMgr, 'showView').mockImplementation(() => undefined);
  for (const isAllowed of [false, true]) {
    vi.spyOn(g.GameConfig, 'showGm', 'get').mockReturnValue(isAllowed);
    for (const text of ['', '你好', 'kivdal']) g.MainCtrl.sendTalkChat(text);
    // The count runs on through both rounds: 0 after the first, then 1, so just one of the three
    // texts opens the console.
    expect(showView).toHaveBeenCalledTimes(isAllowed ? 1 : 0);
  }
});

test('below a notch the main bar covers no button of any screen, and those without it have none beside the notch', async () => {
  const player = await playBelowNotch({ lev: 100, stage: 120 });
  // Windows complain that nobody has told them what to show.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const covered: string[] = [];
  let hosts = 0;
  for (const name of Object.values(ViewConst)) {
    if (g.ViewMgr.viewIsVisible(name)) continue;
    g.ViewMgr.showView(name);
    // Screens that host the bar are searched for parts it covers; other full screens must have no
    // target that starts above the notch's height.
    if (g.ViewMgr.getViewByName(name)?.isMainUp) {
      hosts++;
      await player.wait(300);
      covered.push(...inspect(player.stage).filter(fault => /covered by .*\.mainUpGroup/.test(fault)));
      // The last is a page of the workshop: nothing opens it alone.
    } else if (fullScreenViewName.has(name) && name !== 'heroResolveUi') {
      await player.wait(300);
      covered.push(...findTargets(player.stage).filter(({ y }) => y < g.GameWorld.haireHeight).map(({ part }) => pathOf(part)));
    }
    g.ViewMgr.closeView(name);
  }
  expect(covered).toEqual([]);
  // Keeps the empty list above from passing merely because hardly any screen had opened with the
  // bar.
  expect(hosts).toBeGreaterThan(40);
});
