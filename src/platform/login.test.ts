import { expect, test, vi } from 'vitest';
import { openGame, play } from '../../test/player.ts';
import { push } from '../../zone/desk.ts';
import { Role } from '../../zone/role.ts';
import { g } from '../core/g.ts';
import { EStateGroup } from '../core/world/StateMgr.ts';
import { Socket } from '../engine/socket.ts';
import { StreamParse } from '../net/codec.ts';
import type { NetEvent } from '../net/NetEvent.ts';

const ownRole = (player: Awaited<ReturnType<typeof play>>) => player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid)!;

test('a new account gets a role by itself, under another name if its own is taken, and finds it again', async () => {
  const player = await openGame();
  player.zone.store.add(Object.assign(ownlessRole(), { name: '青石', account: '别人' }));
  await player.login('青石');
  const { name, rid } = g.RoleCtrl.getRoleInfo()!;
  expect(name).toMatch(/^青石\d+$/);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  expect(g.RoleCtrl.getRoleInfo()).toBeUndefined();
  await player.login('青石');
  expect(g.RoleCtrl.getRoleInfo()!.rid).toEqual(rid);
});

function ownlessRole() {
  return Object.assign(new Role(), { zone_id: 1 });
}

test('a dropped line is taken up again without leaving play; a zone that stays away leads back to the login', async () => {
  const player = await play({ coin: 5 });
  const drop = () => [...player.zone.sessions].forEach(session => session.cutOff());
  const state = () => [EStateGroup.main, EStateGroup.login].find(one => g.StateMgr.isCurState(one));
  ownRole(player).coin = 8;
  drop();
  await player.wait(500);
  expect([state(), player.sees('reconnectUi'), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([EStateGroup.main, false, 8]);
  const connect = Socket.connect;
  Socket.connect = () => {
    throw new Error('nobody answers');
  };
  drop();
  await player.wait(3000);
  expect([player.sees('reconnectUi'), player.sees('disconnectUi')]).toEqual([true, false]);
  await player.until('disconnectUi');
  await player.tap('disconnectUi', 'loginBtn');
  await player.until('loginUi');
  Socket.connect = connect;
  await player.login('云中鹤');
  expect([state(), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([EStateGroup.main, 8]);
});

test('who logs in elsewhere sends the first player out, who stays out', async () => {
  const player = await play();
  player.zone.sessions.forEach(session => session.kick());
  await player.until('disconnectUi');
  expect(player.read('disconnectUi', 'descLabel')).toContain('其他设备');
  await player.wait(10_000);
  expect(player.zone.sessions.size).toBe(0);
});

test('each answer has one handler; one without fields is heard, one that does not fit its schema ends nothing', async () => {
  const player = await play();
  const heard: string[] = [];
  for (const who of ['first', 'second']) g.NetMgr.addNetEventListener(12010, ({ netData }: NetEvent) => heard.push(`${who} ${JSON.stringify(netData)}`), who);
  push(ownRole(player), 12010, {});
  await player.wait(50);
  expect(heard).toEqual(['first {}']);
  vi.spyOn(StreamParse, 'decode').mockReturnValueOnce(null);
  push(ownRole(player), 12096, { msg: '你好' });
  push(ownRole(player), 12001, { attrs: [{ key: -2, val: 77 }] });
  await player.wait(100);
  expect([g.RoleCtrl.getRoleInfo()!.coin, g.NetMgr.isConnecting()]).toEqual([77, true]);
});

test('the clock goes on by itself between heartbeats, and a silent zone is given up after a while', async () => {
  const player = await play();
  const before = g.NetMgr.getTime();
  await player.wait(5000);
  expect(g.NetMgr.getTime() - before).toBe(5);
  const [session] = player.zone.sessions;
  vi.spyOn(session, 'send').mockImplementation(() => {});
  await player.wait(92_000);
  expect(player.zone.sessions.has(session)).toBe(false);
  expect(g.NetMgr.isConnecting()).toBe(true);
});
