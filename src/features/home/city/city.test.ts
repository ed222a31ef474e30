/*
 * Plays the home city and what surrounds it: the top bar, badges, scrolling between houses, the
 * heroes in the court, settings and guides. A test starts a game with the role it needs, or opens
 * one without logging in where something has to be prepared first. Changes are made in the zone or
 * on the controllers, and the test waits for the client to catch up before it reads the views.
 */
import { expect, test, vi } from 'vitest';
import { openGame, play } from '../../../../test/player.ts';
import { Role } from '../../../../zone/role.ts';
import { g, setRoomsCome } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { guidePictures } from '../guide/GuideConst.ts';
import type { GuideStep } from '../guide/GuideCtrl.ts';
import type { CityMainUi } from './CityMainUi.ts';

test('the top bar shows who plays, and follows what changes', async () => {
  const player = await play({ lev: 40, coin: 12345, gold: 12345 });
  const shown = () => ['nameLabel', 'levLabel', 'fightLabel', 'currency1.lab', 'currency2.lab'].map(part => player.read('mainUpUi', part));
  expect(shown()).toEqual(['云中鹤', '40级', '1.3万', '1.2万', '12345']);
  // The last command asks for a gold of -1, and the bar is expected to keep 12345. The coins go
  // from the shortened 1.2万 to 999, which is written out.
  for (const cmd of ['设等级 41', '设属性 coin 999', '设属性 name 丁三', '设属性 exp 50', '设属性 gold -1']) g.NetMgr.sendMsg(10110, { cmd });
  for (const push of [12001, 12002, 12003]) await player.answer(push);
  expect(shown()).toEqual(['丁三', '41级', '1.3万', '999', '12345']);
  expect(g.RoleCtrl.getRoleInfo()!.exp.dataNum).toBe(50);
});

test('a locked tab, house or button wears no mark at any level, whatever waits behind it', async () => {
  const player = await play({ lev: 1, stage: 1 });
  // All badges are lit.
  for (const registry of [vi.spyOn(g.RedMgr, 'getStatus'), vi.spyOn(g.RedCtrl, 'getRedDotIsShow')]) registry.mockReturnValue(true);
  // The tabs' marks are set one by one here, apart from the two replaced registries, so that only
  // a lock can keep any mark dark.
  for (const tab of ['city', 'hero', 'lilian'] as const) g.MainCtrl.setFuncRedPointVisible(tab, true);
  // Replacing a function tells nobody, so the change is announced by hand.
  g.RedMgr.dispatchEventWith('StatusChanged', false, 'MainTab_ZZ_');
  const opens = {
    mainUpUi: { funcRed3: FunOpenType.ZHU_ZHAN, funcRed4: FunOpenType.LI_LIAN },
    cityMainUi: {
      red1: FunOpenType.RECRUIT, red2: FunOpenType.SPIRIT_ANIMAL, red3: FunOpenType.DFC, red5: FunOpenType.GUILD, red6: FunOpenType.TIAN_GONG_LU,
      taskRed: FunOpenType.TASK, friendRed: FunOpenType.FRIEND, rankRed: FunOpenType.RANK,
    },
  };
  const badges = Object.entries(opens).flatMap(([view, parts]) => Object.entries(parts).map(([part, id]) => ({ view, part, level: g.FunOpenCtrl.getFunOpenLev(id) })));
  const wrong: string[] = [];
  // Looks just below each opening level and at it: one that opens at 16 is tried at 15 and 16. The
  // 0 below level 1 is dropped, and ascending order lets the role only rise.
  for (const level of new Set(badges.flatMap(one => [one.level - 1, one.level]).filter(Boolean).toSorted((one, other) => one - other))) {
    player.role.lev = level;
    player.tell();
    await player.until(() => g.RoleCtrl.getRoleLv() === level);
    g.MainCtrl.selectMainFunc(funcGroup.city);
    await player.wait(100);
    // The comparison of levels binds first, so this finds both a lit mark on something locked and
    // a dark one on something open. Collecting them shows all the mistakes of a run at once.
    wrong.push(...badges.filter(one => player.sees(one.view, one.part) !== level >= one.level).map(({ part }) => `${part} at level ${level}`));
  }
  expect(wrong).toEqual([]);
});

test('whoever is old enough for a guild and has none sees a mark there, and on the arrow that leads to it', async () => {
  // One level short of the guild's, so that the next step alone brings the mark.
  const player = await play({ lev: 15 });
  const marks = () => ['red5', 'moreRightRed', 'moreLeftRed'].map(part => player.sees('cityMainUi', part));
  expect(marks()).toEqual([false, false, false]);
  player.role.lev = 16;
  player.tell();
  // The new level opens a view of its own, which is tapped before the city is looked at.
  await player.until('guideRoleLevUi');
  await player.tap('guideRoleLevUi', 'cp13');
  await player.wait(1000);
  expect(marks()).toEqual([true, true, false]);
  // Two steps to the right: the arrow there loses its mark, and the one to the left gets one.
  for (const _ of [1, 2]) {
    await player.tap('cityMainUi', 'moreRight');
    await player.wait(500);
  }
  // Further left the first draws wait.
  expect(marks()).toEqual([true, false, true]);
});

test('the marks beside the houses lead to those further on, and back', async () => {
  const player = await play();
  const place = async (mark: string) => {
    await player.tap('cityMainUi', mark);
    await player.wait(500);
    // Read half a second after the tap, when the scrolling has ended, and rounded because it may
    // rest on a fraction.
    return Math.round(g.CityCtrl.cityScrollH);
  };
  expect(player.sees('cityMainUi', 'moreLeft')).toBe(false);
  // The entries of an array are evaluated in order, so the left mark is tapped only after the
  // right one has moved the city.
  expect([await place('moreRight') > 100, await place('moreLeft')]).toEqual([true, 0]);
});

test.each([
  ['a house of the city', 'funcBtn1', 'cityMainUi', 'taskFunGp', 'taskMainUi'],
  ['a button of the campaign', 'funcBtn7', 'hangupUi', 'mapGro', 'hgChapterUi'],
])('who taps on %s while another screen is on its way gets only that; the main menu still leads elsewhere', async (_, tab, place, button, second) => {
  const player = await play({ lev: 30, stage: 40 });
  if (place !== 'cityMainUi') await player.tap('mainUpUi', tab);
  await player.until(place);
  // Taken before the spy is set; afterwards the name would lead to the replacement, and releasing
  // a load would only hold it back again.
  const { loadUiUrlRes } = g.ResMgr;
  let bring = () => {};
  // Holds the screen on its way: the load is kept in bring, and starts when that is called. Only
  // the latest load is kept.
  vi.spyOn(g.ResMgr, 'loadUiUrlRes').mockImplementation((...load) => void (bring = () => loadUiUrlRes.apply(g.ResMgr, load)));
  g.ViewMgr.showView('emailUi', guidePictures);
  await player.tap(place, button);
  await player.wait(500);
  expect(player.sees(second)).toBe(false);
  bring();
  await player.until('emailUi');
  g.ViewMgr.closeView('emailUi');
  await player.wait(50);
  // On its way once more, but not released this time: the tap on the main menu has to call it off.
  g.ViewMgr.showView('emailUi', guidePictures);
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until('epncUi');
  expect(g.ViewMgr.isViewComing('emailUi')).toBe(false);
});

test('the way to further houses stays free below a third row of activities', async () => {
  const player = await play({ lev: 60, stage: 90 });
  // Fills the block as far as level 60 and the server's day allow; the others merely wait. The tap
  // on the mark below must still reach it.
  for (const { id, icon_type } of g.CityCtrl.getActivityBtnList()) if (icon_type === 1) g.CityCtrl.addAcivityBtn(id);
  await player.wait(1500);
  await player.tap('cityMainUi', 'moreRight');
  await player.wait(500);
  expect(g.CityCtrl.cityScrollH).toBeGreaterThan(100);
});

test.each([[1, [205010, 103010, 302020]], [30, [405030]]])('at level %i these train in the court from the beginning: %j', async (lev, team) => {
  // Opened without a login, because the role has to be in the zone's store before it enters.
  const player = await openGame();
  const role = Object.assign(new Role(), { account: '云中鹤', zone_id: 1, name: '云中鹤', lev });
  role.recruit([405030]);
  // Picks the team from the heroes that the role owns, in their order there; places count from 1.
  role.lineups[embattleType.base] = role.heroes.filter(one => team.includes(one.base_id)).map(({ id }, place) => ({ pos: place + 1, id }));
  player.zone.store.add(role);
  // Set before the login, so that the very first team is recorded too.
  const trained = vi.spyOn(g.CityCtrl, 'setTrainees');
  await player.login('云中鹤');
  await player.wait(3000);
  // Each call must bring this team, so no other may stand there even for a moment. Without calls
  // this would hold as well, hence the count below.
  expect(trained.mock.calls.map(([heroes]) => heroes.toSorted())).toEqual(trained.mock.calls.map(() => team.toSorted()));
  expect(g.CityCtrl.trainees.length).toBe(team.length);
});

test('nobody trains in the court before it is known what heroes look like', async () => {
  await play();
  g.CityCtrl.clearCtrlState();
  // Goes back to the time when only the city's room had come; with the state cleared, nobody may
  // train yet.
  setRoomsCome('city');
  g.CityCtrl.initShowBtnList();
  const before = g.CityCtrl.trainees.length;
  // The rooms count as come before the event is sent, so whoever hears it finds them all there.
  setRoomsCome('all');
  g.GlobalCtrl.sendGlobalEvent(EventName.FEATURES_THERE);
  expect([before, g.CityCtrl.trainees.length]).toEqual([0, 3]);
});

test('music that was turned off stays off', async () => {
  const player = await play();
  await player.tap('mainUpUi', 'head');
  await player.until('settingUi');
  await player.tap('settingUi', 'systemBtn');
  await player.until('systemSettingUi');
  await player.tap('systemSettingUi', 'musicBox');
  // Looked up in the zone's store, which proves that the choice was sent and kept, and didn't just
  // change the box.
  const role = player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid!)!;
  expect(JSON.parse(role.settings)).toEqual({ music: false, sound: true });
});

test("a guide's path leads to the part that it names, or nowhere", async () => {
  await play();
  const city = g.ViewMgr.getViewByName('cityMainUi');
  const find = (path: string) => g.GuideCtrl.getTarget(path, city)?.name;
  // The parts of a path are joined by underscores and followed one by one: gp3 exists, but isn't
  // found by way of a group that doesn't.
  expect(['funcScroll_cityGroup_gp3', 'bagFunGp', 'funcScroll_nowhere_gp3'].map(find)).toEqual(['gp3', 'bagFunGp', undefined]);
});

test('a step of a guide waits for the button of its activity, and brings a house that it names into view', async () => {
  await play();
  const pointed = vi.spyOn(g.GuideCtrl, 'openGuideUi');
  Object.assign(g.GuideCtrl, { isGuideIng: true });
  const guide = (path: string) => {
    g.ViewMgr.showViewGuideByName('cityMainUi', { targetPath: `contentGroup_${path}` } as GuideStep);
    // Gives the last part that was pointed at, even by an earlier step, so the steps expected to
    // point at nothing have to come first.
    return pointed.mock.lastCall?.[0].name;
  };
  vi.spyOn(g.CityCtrl, 'hasWay').mockReturnValue(true);
  g.CityCtrl.delAcivityBtn(EActivityId.sevenDays);
  expect([guide('xunbaoFunGp'), guide('upGroup_sevenDays')]).toEqual([undefined, undefined]);
  // No step is shown again here: the button's coming alone must make the waiting one point at it.
  g.CityCtrl.addAcivityBtn(EActivityId.sevenDays);
  expect(pointed.mock.lastCall?.[0].name).toBe('sevenDays');

  const { funcScroll } = g.ViewMgr.getViewByName('cityMainUi') as CityMainUi;
  // The position is read before the guide moves it, as the entries are evaluated from left to
  // right. Afterwards the city is scrolled as far as it goes, to the content's width less the
  // visible part.
  expect([funcScroll.scrollH, guide('funcScroll_cityGroup_gp6')]).toEqual([0, 'gp6']);
  expect(funcScroll.scrollH).toBe(funcScroll.contentWidth - funcScroll.width);
});

test('a video platform that can put the game on the desktop has a button for that', async () => {
  const asked = vi.fn();
  // Has to be there before the game opens, as the platform's messages go through this global
  // function.
  vi.stubGlobal('postMessageToSDK', asked);
  const player = await openGame('?platform=zirerara5&showdeskicon=1', 'ggSysUi');
  await player.enterZone();
  await player.tap('cityMainUi', 'actGroup.addDesktop');
  expect(asked).toHaveBeenLastCalledWith({ action: 'wx_addShortcut' });
});
