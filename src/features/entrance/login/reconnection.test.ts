import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import { openGame, play, type Player } from '../../../../test/player.ts';
import { type Gate, refuse } from '../../../../zone/desk.ts';
import { startZone } from '../../../../zone/index.ts';
import { item } from '../../../../zone/rules/items.ts';
import { Role } from '../../../../zone/role.ts';
import type { Session } from '../../../../zone/session.ts';
import { g } from '../../../core/g.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import { Socket } from '../../../engine/socket.ts';

test('a dropped line is taken up again without leaving play; a zone that stays away leads back to the login', async () => {
  const player = await play({ coin: 5 });
  const drop = () => [...player.zone.sessions].forEach(session => session.cutOff());
  const state = () => [EStateGroup.main, EStateGroup.login].find(one => g.StateMgr.isCurState(one));
  player.role.coin = 8;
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

test('a zone that is stopped and started again in mid-play has lost nothing, and counts nothing twice', async () => {
  const [coinBag, coins] = [1002110, 4];
  const player = await openGame();
  const folder = mkdtempSync(join(tmpdir(), 'zone-'));
  const start = (port?: number) => startZone({ port, folder, now: () => Date.now() });
  let server = await start();
  onTestFinished(async () => {
    await server.close();
    rmSync(folder, { recursive: true });
  });
  const { port } = server;
  Socket.connect = () => new NodeSocket(`ws://127.0.0.1:${port}`) as unknown as WebSocket;
  const bags = [item(1, coinBag, { quantity: 9 })];
  server.zone.store.add(Object.assign(new Role(), { account: '云中鹤', name: '云中鹤', zone_id: 1, coin: 0, items: bags }));
  await player.login('云中鹤');
  const openBag = () => g.BackpackCtrl.useGoods(coinBag, 1, 1);
  const inZone = () => {
    const [role] = server.zone.store.all();
    return [role.count(coinBag), role.coin];
  };
  for (const [away, isHeard, left] of [[3000, true, 8], [12_000, false, 7]] as const) {
    const [before] = inZone();
    openBag();
    // The zone may still have heard it: the answer is lost then, what it did is not.
    while (isHeard && inZone()[0] === before) await new Promise<void>(setImmediate);
    await server.close();
    await player.wait(away);
    expect([player.sees('reconnectUi'), player.sees('disconnectUi')]).toEqual([away < 10_000, away > 10_000]);
    server = await start(port);
    if (player.sees('disconnectUi')) await player.tap('disconnectUi', 'loginBtn');
    await player.wait(2000);
    expect([player.sees('reconnectUi'), player.sees('disconnectUi'), g.StateMgr.isCurState(EStateGroup.main)]).toEqual([false, false, true]);
    if (!isHeard) openBag();
    await player.until(() => player.owns(coins) === 10_000 * (9 - left));
    expect([[player.owns(coinBag), player.owns(coins)], inZone()]).toEqual(Array(2).fill([left, 10_000 * (9 - left)]));
  }
});

test('while the game is in the background nobody waits: a line that dropped there is taken up again on return', async () => {
  const player = await play({ coin: 5 });
  const away = vi.spyOn(Socket, 'connect').mockImplementation(() => {
    throw new Error('nobody answers');
  });
  player.zone.sessions.forEach(session => session.cutOff());
  await player.wait(500);
  away.mockRestore();
  player.role.coin = 8;
  player['now'] += 60_000;
  await player.wait(1500);
  expect([player.sees('disconnectUi'), player.sees('reconnectUi'), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([false, false, 8]);
});

test.each<[string, string, (player: Player) => { mockRestore(): void }]>([
  ['a line that neither opens nor fails', '网络连接已断开',
    () => vi.spyOn(Socket, 'connect').mockReturnValue({ close() {} } as WebSocket)],
  ['a refused login', '维护中', player => player.spoil(10000, () => refuse(10000, '维护中'))],
  ['a zone that does not let the role in', '网络连接已断开', player => player.spoil(10007, () => {})],
])('%s leaves nobody waiting: the player is asked, and comes back when the zone does', async (_, reason, spoil) => {
  const player = await play({ coin: 5 });
  const spoilt = spoil(player);
  player.zone.sessions.forEach(session => session.cutOff());
  await player.wait(3000);
  await player.until('disconnectUi');
  expect([player.read('disconnectUi', 'descLabel'), player.sees('reconnectUi')]).toEqual([reason, false]);
  spoilt.mockRestore();
  player.role.coin = 8;
  await player.tap('disconnectUi', 'loginBtn');
  await player.wait(500);
  expect([player.sees('disconnectUi'), player.sees('reconnectUi'), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([false, false, 8]);
  await player.wait(15_000);
  expect([player.sees('disconnectUi'), g.NetMgr.isConnecting()]).toEqual([false, true]);
});

test('who comes back to a zone that has lost his role gets a new one', async () => {
  const player = await play({ lev: 40 });
  (player.zone.store['roles'] as Map<string, Role>).clear();
  player.zone.sessions.forEach(session => session.cutOff());
  await player.wait(1500);
  expect([g.StateMgr.isCurState(EStateGroup.main), player.sees('reconnectUi'), player.role.lev]).toEqual([true, false, 1]);
});

test('an attempt goes on behind the window that asks the player: on a slow line it may still succeed', async () => {
  const player = await play({ coin: 5 });
  const { connect } = Socket;
  let arrive = () => {};
  const slow = vi.spyOn(Socket, 'connect').mockImplementation(address => {
    const line = { close() {} } as WebSocket;
    arrive = () => {
      const opened = connect(address);
      opened.onopen = event => line.onopen!(event);
      opened.onmessage = event => line.onmessage!(event);
      opened.onclose = event => line.onclose!(event);
      line.send = bytes => opened.send(bytes);
    };
    return line;
  });
  player.zone.sessions.forEach(session => session.cutOff());
  await player.until('disconnectUi');
  player.role.coin = 8;
  slow.mockRestore();
  arrive();
  await player.wait(500);
  expect([player.sees('disconnectUi'), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([false, 8]);
});

test.each([10000, 10004, 10006] as const)('a line that drops with the answer %i strands nobody', async command => {
  const player = await openGame();
  const gate = player.zone.gate as Required<Gate>;
  const usual = gate[command] as (...call: unknown[]) => never;
  const dropping = vi.spyOn(gate, command).mockImplementationOnce((session: Session, ask: object) => {
    queueMicrotask(() => session.cutOff());
    return usual(session, ask);
  });
  onTestFinished(() => dropping.mockRestore());
  await player.giveAccount('青石');
  await player.enterZone();
  // What play asks for at its beginning has come too.
  expect([g.RoleCtrl.getRoleInfo()!.lev, g.GlobalCtrl.worldLev, [...player.zone.store.all()].length]).toEqual([1, player.zone.worldLevel(1), 1]);
});

test('settings that were lost with the line come over the next one: nobody plays in silence', async () => {
  const player = await play();
  g.SettingCtrl.clearCtrlState();
  for (const session of player.zone.sessions) session.cutOff();
  await player.wait(3000);
  expect(g.SettingCtrl.getSysSetValue('music')).toBe(true);
});

test('a packet whose length is a lie costs the line; half a packet that an old line left costs nothing', async () => {
  const player = await play({ coin: 5 });
  const arrive = (...bytes: number[]) => {
    const [session] = player.zone.sessions;
    session['line'].send(new Uint8Array(bytes));
    return session;
  };
  player.role.coin = 8;
  const first = arrive(255, 255, 255, 255, 0x2a, 0x27);
  await player.wait(500);
  expect([player.zone.sessions.has(first), g.RoleCtrl.getRoleInfo()!.coin]).toEqual([false, 8]);
  expect(player.complaints.splice(0).join()).toContain('A packet of 4294967293 bytes');
  player.role.coin = 9;
  arrive(9, 0, 0, 0, 0x1a, 0x27, 1).cutOff();
  await player.wait(500);
  expect(g.RoleCtrl.getRoleInfo()!.coin).toBe(9);
});

test('the clock goes on by itself between heartbeats, and a silent zone is given up after a while', async () => {
  const player = await play();
  const before = g.NetMgr.getTime();
  await player.wait(5000);
  // Both seconds are whole ones.
  expect([4, 5, 6]).toContain(g.NetMgr.getTime() - before);
  const [session] = player.zone.sessions;
  vi.spyOn(session, 'send').mockImplementation(() => {});
  await player.wait(92_000);
  expect(player.zone.sessions.has(session)).toBe(false);
  expect(g.NetMgr.isConnecting()).toBe(true);
});

test('every controller hears of a dropped line, and of the end of play', async () => {
  const player = await play({ lev: 70 });
  const friends = g.FriendCtrl as unknown as { unconfirmed: number };
  g.TianGongLuCtrl.autoStarDict = { 1: {} as never };
  g.HeroCtrl.isYsQhSent = true;
  friends.unconfirmed = 2;
  g.LoginCtrl.handleBeforeReconnect();
  g.LoginCtrl.handleAfterReconnect();
  const line = [g.HeroCtrl.isYsQhSent, friends.unconfirmed];
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  expect([...line, g.TianGongLuCtrl.autoStarDict]).toEqual([false, 0, {}]);
});
