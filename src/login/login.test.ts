import { expect, onTestFinished, test, vi } from 'vitest';
import { openGame, play, type Player } from '../../test/player.ts';
import { type Gate, push, refuse } from '../../zone/desk.ts';
import { Role } from '../../zone/role.ts';
import type { Session } from '../../zone/session.ts';
import { g } from '../core/g.ts';
import { EStateGroup } from '../core/world/StateMgr.ts';
import { Socket } from '../engine/socket.ts';
import { StreamParse } from '../net/codec.ts';

const ownRole = (player: Player) => player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid)!;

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
  await player.tap('disconnectUi', 'closeBtn');
  await player.until('loginUi');
  Socket.connect = connect;
  await player.login('云中鹤');
  expect([state(), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([EStateGroup.main, 8]);
});

test('while the game is in the background nobody waits: a line that dropped there is taken up again on return', async () => {
  const player = await play({ coin: 5 });
  const away = vi.spyOn(Socket, 'connect').mockImplementation(() => {
    throw new Error('nobody answers');
  });
  player.zone.sessions.forEach(session => session.cutOff());
  await player.wait(500);
  away.mockRestore();
  ownRole(player).coin = 8;
  player['now'] += 60_000;
  await player.wait(1500);
  expect([player.sees('disconnectUi'), player.sees('reconnectUi'), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([false, false, 8]);
});

/** The zone answers a command in another way, until the test takes that back. */
function answers(player: Player, command: 10000 | 10004 | 10007, answer: () => void) {
  const spoilt = vi.spyOn(player.zone.gate as Required<Gate>, command).mockImplementation(answer as never);
  onTestFinished(() => spoilt.mockRestore());
  return spoilt;
}

test.each<[string, string, (player: Player) => { mockRestore(): void }]>([
  ['a line that neither opens nor fails', '网络连接已断开',
    () => vi.spyOn(Socket, 'connect').mockReturnValue({ close() {} } as WebSocket)],
  ['a refused login', '维护中', player => answers(player, 10000, () => refuse(10000, '维护中'))],
  ['a zone that does not let the role in', '网络连接已断开', player => answers(player, 10007, () => {})],
])('%s leaves nobody waiting: the player is asked, and comes back when the zone does', async (_, reason, spoil) => {
  const player = await play({ coin: 5 });
  const spoilt = spoil(player);
  player.zone.sessions.forEach(session => session.cutOff());
  await player.wait(3000);
  await player.until('disconnectUi');
  expect([player.read('disconnectUi', 'descLabel'), player.sees('reconnectUi')]).toEqual([reason, false]);
  spoilt.mockRestore();
  ownRole(player).coin = 8;
  await player.tap('disconnectUi', 'loginBtn');
  await player.wait(500);
  expect([player.sees('disconnectUi'), player.sees('reconnectUi'), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([false, false, 8]);
  await player.wait(15_000);
  expect([player.sees('disconnectUi'), g.NetMgr.isConnecting()]).toEqual([false, true]);
});

test('a list of zones that was not to be had is asked for again; a zone that takes no new role leads back to login', async () => {
  const player = await openGame();
  vi.spyOn(g.Http, 'httpGet').mockImplementationOnce((_address, _attempts, _success, fail) => fail!());
  const asked = answers(player, 10004, () => refuse(10004, '人数已满'));
  player.type('loginUi', 'input', '青石');
  await player.tap('loginUi', 'loginBtn');
  await player.until('selectServerUi');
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
  player.type('loginUi', 'input', '青石');
  await player.tap('loginUi', 'loginBtn');
  await player.until('selectServerUi');
  await player.tap('selectServerUi', 'cp4');
  await player.wait(11_000);
  silent.mockRestore();
  await player.tap('selectServerUi', 'cp4');
  await player.until('cityMainUi');
});

test.each([10000, 10006] as const)('a line that drops with the answer %i strands nobody', async command => {
  const player = await openGame();
  const gate = player.zone.gate as Required<Gate>;
  const usual = gate[command] as (...call: unknown[]) => never;
  const dropping = vi.spyOn(gate, command).mockImplementationOnce((session: Session, ask: object) => {
    queueMicrotask(() => session.cutOff());
    return usual(session, ask);
  });
  onTestFinished(() => dropping.mockRestore());
  player.type('loginUi', 'input', '青石');
  await player.tap('loginUi', 'loginBtn');
  await player.until('selectServerUi');
  await player.tap('selectServerUi', 'cp4');
  await player.until('cityMainUi');
  // What play asks for at its beginning has come too.
  expect([g.RoleCtrl.getRoleInfo()!.name, g.GlobalCtrl.worldLev]).toEqual(['青石', 1]);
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

test('an answer that does not fit its schema ends nothing, but a login or entry that got one is refused at once', async () => {
  const player = await openGame();
  const { decode } = StreamParse;
  const unreadable = (field: string) => vi.spyOn(StreamParse, 'decode')
    .mockImplementation((schema, stream) => field in schema ? null : decode(schema, stream));
  const login = unreadable('roles');
  player.type('loginUi', 'input', '青石');
  await player.tap('loginUi', 'loginBtn');
  await player.until('selectServerUi');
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
  push(ownRole(player), 12096, { msg: '你好' });
  push(ownRole(player), 12001, { attrs: [{ key: -2, val: 77 }] });
  await player.wait(100);
  expect([g.RoleCtrl.getRoleInfo()!.coin, g.NetMgr.isConnecting()]).toEqual([77, true]);
});

test('a packet whose length is a lie costs the line; half a packet that an old line left costs nothing', async () => {
  const player = await play({ coin: 5 });
  const arrive = (...bytes: number[]) => {
    const [session] = player.zone.sessions;
    session['line'].send(new Uint8Array(bytes));
    return session;
  };
  ownRole(player).coin = 8;
  const first = arrive(255, 255, 255, 255, 0x2a, 0x27);
  await player.wait(500);
  expect([player.zone.sessions.has(first), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([false, 8]);
  expect(player.complaints.splice(0).join()).toContain('A packet of 4294967293 bytes');
  ownRole(player).coin = 9;
  arrive(9, 0, 0, 0, 0x1a, 0x27, 1).cutOff();
  await player.wait(500);
  expect(g.RoleCtrl.getRoleInfo()!.coin).toBe(9);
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
