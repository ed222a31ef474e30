import { expect, test, vi } from 'vitest';
import { openGame, play } from '../../test/player.ts';
import { tellChanges } from '../../zone/changes.ts';
import { g } from '../core/g.ts';
import type { NotifyViewEvent } from '../core/mvc/NotifyViewEvent.ts';
import { EActivityId } from '../core/lists/NCityConst.ts';
import { STR_FLOAT_TIPS_EVT } from '../core/lists/MainConst.ts';

test('the top bar shows who plays, and follows what changes', async () => {
  const player = await play({ lev: 40, fc: 123456, coin: 12345, gold: 12345 });
  const shown = () => ['nameLabel', 'levLabel', 'fightLabel', 'currency1.lab', 'currency2.lab'].map(part => player.read('mainUpUi', part));
  expect(shown()).toEqual(['云中鹤', '40级', '12.3万', '1.2万', '12345']);
  const role = player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid!)!;
  Object.assign(role, { lev: 41, coin: 999, gold: 5 });
  tellChanges(role);
  await player.answer(12001);
  expect(shown()).toEqual(['云中鹤', '41级', '12.3万', '999', '5']);
});

test('everything in the city answers a tap; what is not open yet says so, and the city stays', async () => {
  const player = await play();
  const tips: string[] = [];
  g.MainCtrl.addEventListener(STR_FLOAT_TIPS_EVT, (event: NotifyViewEvent) => tips.push(event.getData()));
  for (const part of ['gp1', 'gp6', 'bagFunGp', 'chatFunGp']) await player.tap('cityMainUi', part);
  for (const part of ['funcBtn2', 'funcBtn7', 'currency1']) await player.tap('mainUpUi', part);
  expect(tips).toEqual(Array(7).fill('暂未开放'));
  expect(player.sees('cityMainUi')).toBe(true);
});

test('music that was turned off stays off', async () => {
  const player = await play();
  await player.tap('mainUpUi', 'head');
  await player.until('systemSettingUi');
  await player.tap('systemSettingUi', 'musicBox');
  const role = player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid!)!;
  expect(JSON.parse(role.settings)).toEqual({ music: false, sound: true });
});

test("a guide's path leads to the part that it names, or nowhere", async () => {
  await play();
  const city = g.ViewMgr.getViewByName('cityMainUi');
  const find = (path: string) => g.GuideCtrl.getTarget(path, city)?.name;
  expect(['funcScroll_cityGroup_gp3', 'bagFunGp', 'funcScroll_nowhere_gp3'].map(find)).toEqual(['gp3', 'bagFunGp', undefined]);
});

test('the button of an activity that has begun waits for the role\'s level', async () => {
  const player = await play();
  g.CityCtrl.getCurlModel().getAcitivtyBtnDataById(EActivityId.wxGameHub)!.lev = 3;
  g.CityCtrl.addAcivityBtn(EActivityId.wxGameHub);
  const sees = () => player.sees('cityMainUi', 'actGroup.activity46');
  expect(sees()).toBe(false);
  player.role.lev = 3;
  tellChanges(player.role);
  await player.answer(12001);
  expect(sees()).toBe(true);
});

test('a video platform that can put the game on the desktop has a button for that', async () => {
  const asked = vi.fn();
  vi.stubGlobal('postMessageToSDK', asked);
  const player = await openGame('?platform=zirerara5&showdeskicon=1', 'ggSysUi');
  await player.enterZone();
  await player.tap('cityMainUi', 'actGroup.activity55');
  expect(asked).toHaveBeenLastCalledWith({ action: 'wx_addShortcut' });
});
