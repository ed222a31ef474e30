/*
 * Sends seeded, damaged packets through the network manager over a mocked socket and sorts what
 * comes of them. Each turn packs a random record, damages the bytes, opens a connection, delivers
 * them as one message and runs a tick. Listeners count records and missing ones; the loop counts
 * closed lines and turns in which no listener ran.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Logger } from '../core/log/Logger.ts';
import { endGame } from '../engine/end.ts';
import { Socket } from '../engine/socket.ts';
import { tick } from '../engine/ticker.ts';
import { anyRecord, damage, seeded, stoodIn } from './damage.ts';
import { NetMgr } from './NetMgr.ts';
import { packetOf } from './packets.ts';
import { type AnswerNumber, answers } from './schema/index.ts';

afterEach(() => {
  endGame();
  vi.restoreAllMocks();
});

test('100,000 broken packets end in a record, in none, or with the line', () => {
  openRooms({ NetMgr, GameConfig, FunOpenCtrl: class { initFun() {} }, StateMgr: class { isCurState() {} } });
  vi.spyOn(Logger, 'error').mockReturnValue();
  let line!: { onopen(): void; onmessage(event: object): void };
  vi.spyOn(Socket, 'connect').mockImplementation(() => line = { close() {}, send() {} } as unknown as typeof line & WebSocket);
  const random = seeded(3);
  const commands = Object.keys(answers).map(Number) as AnswerNumber[];
  const outcomes = { record: 0, none: 0, closed: 0, skipped: 0 };
  const wrong: {}[] = [];
  // Shared with the listeners, which look in it for the bytes of the record they got, so it must
  // be set before delivery.
  let message: Uint8Array;
  for (const command of commands) {
    g.NetMgr.addNetEventListener(command, ({ netData }) => {
      outcomes[netData ? 'record' : 'none']++;
      if (netData && !stoodIn(message, answers[command], netData)) wrong.push(netData);
    }, undefined);
  }
  for (let turn = 0; turn < 100_000; turn++) {
    const command = commands[random(commands.length)];
    message = damage(packetOf(command, answers[command], anyRecord(answers[command], random))!, random);
    const before = outcomes.record + outcomes.none;
    g.NetMgr.connectServer();
    line.onopen();
    line.onmessage({ data: message });
    tick();
    // A closed line counts even when a listener ran in the same turn.
    if (!g.NetMgr.isConnecting()) outcomes.closed++;
    else if (outcomes.record + outcomes.none === before) outcomes.skipped++;
  }
  expect(wrong).toEqual([]);
  // Without this, a run in which no listener was ever called would pass, as `wrong` would stay
  // empty.
  for (const count of Object.values(outcomes)) expect(count).toBeGreaterThan(1000);
}, 60_000);
