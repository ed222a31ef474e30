import { expect, test, vi } from 'vitest';
import { openGame, play } from '../../../../test/player.ts';
import { answer, push, refuse } from '../../../../zone/desk.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import { Socket } from '../../../engine/socket.ts';
import { StreamParse } from '../../../net/codec.ts';
import type { ServerZoneVo } from './ServerZoneVo.ts';

test('a new account gets a role by itself, under another name if the first is taken, and finds it again', async () => {
  const player = await openGame();
  const sent = vi.spyOn(g.NetMgr, 'sendMsg');
  player.zone.store.add(Object.assign(new Role(), { zone_id: 1, name: '云清玄', account: '别人' }));
  vi.spyOn(g.LoginCtrl, 'getRandomName').mockReturnValueOnce('云清玄').mockReturnValueOnce('楚长风');
  await player.login('青石');
  const first = sent.mock.calls.map(([command]) => command).filter(command => command < 10010 || command === 10012);
  expect(first).toEqual([10000, 10012, 10004, 10004, 10006]);
  const { name, rid } = g.RoleCtrl.getRoleInfo()!;
  expect(name).toBe('楚长风');
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  expect(g.RoleCtrl.getRoleInfo()).toBeUndefined();
  await player.login('青石');
  expect(g.RoleCtrl.getRoleInfo()!.rid).toEqual(rid);
});

test('who taps 登录 again and again sees the gate that comes to the same place before he goes through it', async () => {
  const player = await openGame();
  player.type('loginUi', 'input', '青石');
  await player.tap('loginUi', 'loginBtn');
  const { touches } = player.stage;
  for (let time = 0; time < 3; time++) {
    touches.begin(360, 1040);
    touches.end(360, 1040);
    await player.wait(90);
  }
  expect([player.sees('selectServerUi'), g.StateMgr.isCurState(EStateGroup.login)]).toEqual([true, true]);
  touches.begin(360, 1040);
  touches.end(360, 1040);
  await player.until('cityMainUi');
});

test('who was refused the list of zones gets it with a later tap; without notices their window closes', async () => {
  const player = await openGame();
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const asked = vi.spyOn(g.Http, 'httpGet').mockImplementationOnce((_address, _attempts, success) => success?.('{ "success": 0, "error_msg": "维护中" }'));
  await player.giveAccount('青石');
  asked.mockImplementationOnce((_address, _attempts, _success, fail) => fail?.());
  g.LoginCtrl.showGgUi();
  await player.wait(600);
  expect([tips.mock.calls.flat(), player.sees('ggSysUi')]).toEqual([['维护中', '暂无公告！'], false]);
  await player.tap('selectServerUi', 'cp4');
  await player.until(() => g.LoginCtrl.m_curSelectServerData);
});

test.each<[string, Partial<ServerZoneVo>, boolean, string]>([
  ['is full', { forbid_create_role: 1, roles: [] }, false, '注册人数已达到上限'],
  ['is full, but has a role of the account', { forbid_create_role: 1, roles: { a: { lv: 1, login_time: 1 } } }, false, ''],
  ['opens later', { open_time: Date.UTC(2026, 11, 24, 12) / 1000 }, false, '服务器暂未开放，'],
  ['opens later, for a white-listed account', { open_time: Date.UTC(2026, 11, 24, 12) / 1000 }, true, ''],
  ['is in maintenance', { is_maintain: 1 }, false, 'notices'],
  ['does not tell of maintenance', { is_maintain: undefined }, false, ''],
  ['is in maintenance, for a white-listed account', { is_maintain: '1' }, true, ''],
])('a zone that %s', async (_, more, is_white, refusal) => {
  const player = await openGame();
  await player.giveAccount('青石');
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  const zone = { ...g.LoginCtrl.m_curSelectServerData!, ...more };
  g.LoginCtrl.updateServerListData({ is_white, server_list: [zone] });
  await player.tap('selectServerUi', 'cp4');
  if (!refusal) return player.until('cityMainUi');
  await player.wait(1000);
  expect(player.sees('ggSysUi') ? 'notices' : tips.mock.calls[0][0]).toContain(refusal);
  expect(g.NetMgr.isConnecting()).toBe(false);
});

test.each<[string, Partial<ServerZoneVo>]>([
  ['full', { forbid_create_role: 1 }],
  ['in maintenance', { is_maintain: '1' }],
  ['not open yet', { open_time: Date.UTC(2100, 0) / 1000 }],
])('who is new and finds his zone %s sees the others; a new list leaves the tab that he has chosen', async (_, more) => {
  const player = await openGame();
  await player.giveAccount('青石');
  const zone = g.LoginCtrl.m_curSelectServerData!;
  const server_list = [{ ...zone, ...more }, { ...zone, zone_id: 2, recomed: 0 }];
  vi.spyOn(g.PlatformMgr, 'requestServerList').mockImplementation(() => {});
  expect(player.sees('selectServerUi', 'changeLabel')).toBe(false);
  g.LoginCtrl.updateServerListData({ server_list });
  expect(player.sees('selectServerUi', 'changeLabel')).toBe(true);
  await player.tap('selectServerUi', 'cp1');
  await player.until('serverListUi');
  await player.tapRow('serverListUi', 2, 'bigList');
  g.LoginCtrl.updateServerListData({ server_list });
  await player.wait(100);
  await player.tapRow('serverListUi', 1, 'smallList');
  await player.until('cityMainUi');
  expect(player.role.zone_id).toBe(2);
});

test('a zone that has become too full offers the new list', async () => {
  const player = await openGame();
  const full = player.spoil(10000, () => answer(10000, { code: 2, msg: '', roles: [], version: '' }));
  await player.giveAccount('青石');
  await player.tap('selectServerUi', 'cp4');
  await player.until('aletNormalUi');
  full.mockRestore();
  const asked = vi.spyOn(g.PlatformMgr, 'requestServerList');
  await player.tap('aletNormalUi', 'okBtn');
  expect(asked).toHaveBeenCalled();
  await player.enterZone();
});

test('a list of zones that was not to be had is asked for again; a zone that takes no new role leads back to login', async () => {
  const player = await openGame();
  vi.spyOn(g.Http, 'httpGet').mockImplementationOnce((_address, _attempts, _success, fail) => fail!());
  const asked = player.spoil(10004, () => refuse(10004, '人数已满'));
  await player.giveAccount('青石');
  await player.tap('selectServerUi', 'cp1');
  await player.wait(500);
  expect(player.read('selectServerUi', 'cp3')).toContain('听雨轩');
  await player.tap('selectServerUi', 'cp4');
  await player.until('loginUi');
  const { length } = asked.mock.calls;
  asked.mockRestore();
  expect(length).toBeLessThan(10);
});

test('a zone that stays silent at the first login is given up, and can be tried again', async () => {
  const player = await openGame();
  const silent = vi.spyOn(Socket, 'connect').mockReturnValue({ close() {} } as WebSocket);
  await player.giveAccount('青石');
  await player.tap('selectServerUi', 'cp4');
  await player.wait(11_000);
  silent.mockRestore();
  await player.enterZone();
});

test.each([10004, 10006] as const)('a zone that never answers %i leaves nobody before the loading bar', async command => {
  const player = await openGame();
  const silent = player.spoil(command, () => {});
  await player.giveAccount('青石');
  await player.tap('selectServerUi', 'cp4');
  await player.wait(8000);
  await player.until('loginUi');
  silent.mockRestore();
  await player.login('青石');
  await player.wait(11_000);
  expect(g.StateMgr.isCurState(EStateGroup.main)).toBe(true);
});

test('the answer to a second login that comes when the player is in play already opens no gate', async () => {
  const player = await play();
  g.PlatformMgr.recvMsgFromNative('{"evtName":"login","uid":"","channelId":"","sign":""}');
  await player.wait(500);
  expect(player.sees('selectServerUi')).toBe(false);
});

test('who logs in elsewhere sends the first player out, who stays out', async () => {
  const player = await play();
  player.zone.sessions.forEach(session => session.kick());
  await player.until('aletNormalUi');
  expect(player.read('aletNormalUi', 'descLabel')).toContain('其他设备');
  await player.wait(10_000);
  expect(player.zone.sessions.size).toBe(0);
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('loginUi');
});

test('who is sent out in the middle of a battle reads why, however long he is away', async () => {
  const player = await play({ stage: 4, lev: 10 });
  await player.tap('mainUpUi', 'funcBtn7');
  await player.tap('hangupUi', 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  player.zone.sessions.forEach(session => session.kick());
  await player.until('aletNormalUi');
  for (let second = 0; second < 60; second++) await player.wait(1000);
  expect(player.sees('fightSuccessUi')).toBe(false);
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('loginUi');
});

test.each([1, 2, 3, 4])('who is sent out in the frame %i of his way in reads why, and goes back to the login', async frames => {
  const player = await openGame();
  await player.giveAccount('青石');
  g.LoginCtrl.connectServer();
  await player.wait(22 * frames);
  player.zone.sessions.forEach(session => session.kick());
  await player.wait(3000);
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('loginUi');
});

test('where the game cannot be ended, who is sent out of it comes to the login', async () => {
  const player = await play();
  push(player.role, 12021, { type: 0, code: '维护' });
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('loginUi');
  expect(player.zone.sessions.size).toBe(0);
});

test('an answer that does not fit its schema ends nothing, but a login or entry that got one is refused at once', async () => {
  const player = await openGame();
  const { decode } = StreamParse;
  const unreadable = (field: string) => vi.spyOn(StreamParse, 'decode')
    .mockImplementation((schema, stream) => field in schema ? null : decode(schema, stream));
  const login = unreadable('roles');
  await player.giveAccount('青石');
  await player.tap('selectServerUi', 'cp4');
  await player.wait(500);
  login.mockRestore();
  expect(g.NetMgr.isConnecting()).toBe(false);
  const entry = unreadable('world_lev');
  await player.tap('selectServerUi', 'cp4');
  await player.until('loginUi');
  entry.mockRestore();
  await player.login('青石');
  vi.spyOn(StreamParse, 'decode').mockReturnValueOnce(null);
  push(player.role, 12096, { msg: '你好' });
  push(player.role, 12001, { attrs: [{ key: -2, val: 77 }] });
  await player.wait(100);
  expect([g.RoleCtrl.getRoleInfo()!.coin, g.NetMgr.isConnecting()]).toEqual([77, true]);
});
