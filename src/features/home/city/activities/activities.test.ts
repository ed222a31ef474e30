/*
 * Drives the city's activity buttons through a simulated player and reads back their order,
 * places, words and badges. Most tests put rows of their own in place of the activity table, then
 * tell CityCtrl what a feature would tell it, and look at the children of the city's button area.
 * The rest check the real tables against each other, and where the ways to the arena lead.
 */
import { expect, test, vi } from 'vitest';
import { findPart } from '../../../../../test/parts.ts';
import { play, type Player } from '../../../../../test/player.ts';
import { rooms } from '../../../../rooms.ts';
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { CITY_SYSTEM_RED_ACTIVITY_BTN_, EActivityId, EFuncType } from '../../../../core/lists/NCityConst.ts';
import { resources } from '../../../../engine/resources/ResourceManager.ts';
import type { CityMainActBtn } from './CityMainActBtn.ts';
import type { CityMainUi } from '../CityMainUi.ts';
import type { ActivityRow } from './CityModel.ts';
import { actionWays, activityWays, funcWays, reminderWays } from '../ways.ts';

const { warlords } = EActivityId;

/** A game with other activities than its own. */
async function playWith(...rows: (Partial<ActivityRow> & { id: number })[]): Promise<Player> {
  const player = await play();
  // Shows by itself in the block from level 1, so a test states only what differs from that.
  const usual = { name: '活动', icon_res: 'zc_act_day', icon_type: 1, sort: 0, lev: 1, is_always: 1 };
  const sheet = Object.fromEntries(rows.map(row => [row.id, { ...usual, ...row }]));
  vi.spyOn(g.CityCtrl.getCurlModel(), 'getAcitivtyBtnData').mockReturnValue(sheet);
  // isAllowed asks for a way too; this keeps made-up ids from being refused for want of one.
  vi.spyOn(g.CityCtrl, 'hasWay').mockReturnValue(true);
  // A red envelope would light the city's tab too.
  vi.spyOn(g.CityCtrl, 'initHBData').mockReturnValue();
  // The controller makes its list of buttons once and keeps it, so the replaced table counts only
  // after its state has been cleared.
  restart();
  return player;
}

/** The role leaves, and comes back. */
function restart() {
  // Clearing comes first: initShowBtnList picks the buttons only while there is no list of shown
  // ones.
  g.CityCtrl.clearCtrlState();
  g.CityCtrl.initShowBtnList();
}

async function reachLevel(player: Player, level: number) {
  g.NetMgr.sendMsg(10110, { cmd: `设等级 ${level}` });
  // Waits for message 12001, so that what follows sees the new level.
  await player.answer(12001);
}

/**
 * Looked up at each call, since buttons are destroyed and added as the list changes.
 */
const buttons = () => (g.ViewMgr.getViewByName('cityMainUi') as CityMainUi).actGroup.children as CityMainActBtn[];
const ids = () => buttons().map(one => one.btnData.id);
const places = () => buttons().map(({ x, y }) => [x, y]);

test('activities show in the order of their regions, as soon as the level and the day of the server allow it', async () => {
  // 13 stands before 2 by its sort, and 1 comes last because region 3 follows region 1. 4 lacks
  // the level, 5 the day, and 6 doesn't show by itself.
  const player = await playWith(
    { id: 1, icon_type: 3 }, { id: 2, sort: 2 }, { id: 13, sort: 1 }, { id: 4, lev: 30 }, { id: 5, open_day: 9999 }, { id: 6, is_always: 0 },
  );
  expect(ids()).toEqual([13, 2, 1]);
  await reachLevel(player, 30);
  expect(ids()).toEqual([4, 13, 2, 1]);
  // The second 6 changes nothing, 5 goes on waiting for its day, and 404 has no row. 4 and 6 share
  // region and sort, so the lower id stands first.
  for (const id of [6, 6, 5, 404]) g.CityCtrl.addAcivityBtn(id);
  expect(ids()).toEqual([4, 6, 13, 2, 1]);
});

test('one that begins too early for the role keeps its time and its badge until then; they end with the session', async () => {
  const player = await playWith({ id: warlords, lev: 30, is_always: 0 });
  const sees = (part = '') => player.sees('cityMainUi', `actGroup.warlords${part}`);
  // Others light the city's tab too.
  const lightsTab = () => g.RedCtrl.getRedDotIsShow(`${CITY_SYSTEM_RED_ACTIVITY_BTN_}${warlords}`);
  // Must precede the time: setTimeData looks among shown and waiting buttons, and drops a time for
  // any other. A badge is kept by id alone.
  g.CityCtrl.addAcivityBtn(warlords);
  // 86400 + 3600 seconds make the day and the hour; the 60 on top keep the hour from running out
  // while the test goes on.
  g.CityCtrl.setAcivityBtnTime(warlords, g.NetMgr.getTime() + 90_060, 'warlords');
  g.CityCtrl.setAcivityBtnRed(warlords, true);
  expect(sees()).toBe(false);
  await reachLevel(player, 30);
  expect([sees('.red'), lightsTab()]).toEqual([true, true]);
  expect(player.read('cityMainUi', 'actGroup.warlords.timeTxt')).toBe('1天1小时\n后开启');
  g.CityCtrl.delAcivityBtn(warlords);
  expect([sees(), lightsTab()]).toEqual([false, false]);
  // The rows are copied when the list is made, so the time written to the old copy doesn't come
  // back with the new one.
  restart();
  g.CityCtrl.addAcivityBtn(warlords);
  expect([sees(), sees('.red'), sees('.timeGp')]).toEqual([true, false, false]);
});

test.each([
  ['', '01:02:05'], ['gldwr', '挑战阶段\n01:02:05'], ['warlords', '01:02:05\n后开启'], ['actBsEnd', '结算中'],
])('a countdown of the kind "%s" reads %j', async (kind, text) => {
  const player = await playWith({ id: warlords });
  // 3600 + 120 + 5 seconds read 01:02:05. The rest is rounded up, so the fraction of a second that
  // passes before the label is read doesn't count.
  g.CityCtrl.setAcivityBtnTime(warlords, g.NetMgr.getTime() + 3725, kind);
  expect(player.read('cityMainUi', 'actGroup.warlords.timeTxt')).toBe(text);
});

test('the block at the top has rows of five; in the right column the others move up when a countdown ends', async () => {
  const top = Array.from({ length: 11 }, (_, index) => ({ id: index + 1 }));
  const player = await playWith(...top, { id: 20, icon_type: 3 }, { id: 21, icon_type: 3 });
  // The fifth stands at 513 - 4 * 100 = 113; the sixth begins a row at 122, the eleventh one at
  // 244.
  expect([0, 4, 5, 10].map(index => places()[index])).toEqual([[513, 0], [113, 0], [513, 122], [513, 244]]);
  g.CityCtrl.setAcivityBtnTime(20, g.NetMgr.getTime() + 2);
  // With a time, button 20 is 122 high, so the next stands at -6 + 122 = 116. Once the text is
  // empty it is 88 high, and the next moves up to 82.
  expect(places().slice(-2)).toEqual([[610, -6], [610, 116]]);
  await player.wait(3000);
  expect(places().slice(-2)).toEqual([[610, -6], [610, 82]]);
});

test('a finger that was on its way to a button opens nothing else when another one comes there', async () => {
  const player = await playWith({ id: EActivityId.welfareGroup, sort: 2 }, { id: warlords, sort: 1, is_always: 0 });
  const opened = vi.spyOn(g.CityCtrl, 'clickActivityBtn').mockReturnValue();
  await player.wait(1000);
  // Its sort of 1 puts it where the welfare button stood, which makes the area report the exchange
  // to the stage's touches.
  g.CityCtrl.addAcivityBtn(warlords);
  await player.wait(50);
  const button = findPart(player.stage, 'cityMainUi', 'actGroup.warlords.group')!;
  const { x, y } = button.localToGlobal(button.width / 2, button.height / 2);
  // Goes straight to the stage, at the middle of the new button and shortly after the exchange.
  // The later tap on the same button does open it.
  player.stage.touches.begin(x, y);
  player.stage.touches.end(x, y);
  expect(opened).not.toHaveBeenCalled();
  await player.tap('cityMainUi', 'actGroup.warlords.group');
  expect(opened).toHaveBeenCalledWith(warlords);
});

test('what is paid for is hidden where charging is; the recharge stays while the app store looks', async () => {
  await playWith({ id: EActivityId.rechargeGroup, is_recharge: 1 }, { id: 2 }, { id: 3, is_recharge: 1 });
  g.GameConfig._isShieldCharge = true;
  // The list itself doesn't change; sending it again makes the area filter it anew. Once iosAudit
  // holds too, only the recharge returns, and 3 stays hidden.
  g.CityCtrl.initShowBtnList();
  expect(ids()).toEqual([2]);
  vi.spyOn(g.GameConfig, 'iosAudit', 'get').mockReturnValue(true);
  g.CityCtrl.initShowBtnList();
  expect(ids()).toEqual([1, 2]);
});

test('every button of the city leads to a feature that the game knows', () => {
  const known = new Set(rooms.flatMap(Object.keys));
  // The first entry of each way is the name of a controller. Comparing the unknown ones with an
  // empty list makes a failure name them.
  const named = [activityWays, funcWays, actionWays, reminderWays].flatMap(ways => Object.values(ways).map(([ctrl]) => ctrl));
  expect(named.filter(ctrl => !known.has(ctrl))).toEqual([]);
});

test('every activity has a picture of its own', async () => {
  await play();
  const rows = g.CityCtrl.getActivityBtnList();
  // Order counts here: the table's numeric keys come in ascending order, so EActivityId has to
  // list its ids that way, and a new activity belongs in both.
  expect(rows.map(one => one.id)).toEqual(Object.values(EActivityId));
  expect(rows.filter(one => !resources.find(one.icon_res)).map(one => one.icon_res)).toEqual([]);
  expect(new Set(rows.map(one => one.icon_res)).size).toBe(rows.length);
});

test("while the arena's battle is on, the way to the arena leads back to it", async () => {
  await play();
  // Replaced so that no screen changes; both calls, one by function and one by number, must ask
  // for the fight.
  const opened = vi.spyOn(g.MainCtrl, 'selectMainFunc').mockReturnValue();
  Object.assign(g.FightCtrl, { isArenaFight: () => true });
  g.CityCtrl.selectFunc(EFuncType.arena);
  g.CityCtrl.cTsBtn(4);
  expect(opened.mock.calls).toEqual([[funcGroup.fight], [funcGroup.fight]]);
});
