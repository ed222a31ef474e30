import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { anyRecord, damage, seeded, stoodIn } from '../../src/net/damage.ts';
import { packetOf } from '../../src/net/packets.ts';
import { requests, type RequestNumber } from '../../src/net/schema/index.ts';
import { Store } from '../server/store.ts';
import { Zone } from '../zone.ts';

test('100,000 broken packets end in a record, a skipped packet or a closed connection', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'zone-'));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const random = seeded(1);
  const commands = Object.keys(requests).map(Number) as RequestNumber[];
  /** A packet that stays unfinished goes with its connection. */
  const outcomes = { record: 0, skipped: 0, closed: 0, unfinished: 0 };
  const wrong: {}[] = [];
  let sent: Uint8Array;

  const check = (command: RequestNumber, record: {}) => {
    outcomes.record++;
    if (!stoodIn(sent, requests[command], record)) wrong.push(record);
  };
  const gate = Object.fromEntries(commands.map(command => [command, (_: unknown, record: {}) => check(command, record)]));
  const zone = new Zone(new Store(folder), gate, []);
  vi.spyOn(zone, 'warnOnce').mockImplementation(() => void outcomes.skipped++);
  const line = { bufferedAmount: 0, send() {}, close() {}, terminate: () => void outcomes.closed++ };

  for (let turn = 0; turn < 100_000; turn++) {
    const command = commands[random(commands.length)];
    const before = sum(outcomes);
    const session = zone.connect(line);
    sent = damage(packetOf(command, requests[command], anyRecord(requests[command], random))!, random);
    session.receive(sent);
    if (sum(outcomes) === before) outcomes.unfinished++;
    session.end();
  }
  expect(wrong).toEqual([]);
  expect(sum(outcomes)).toBeGreaterThanOrEqual(100_000);
  for (const count of Object.values(outcomes)) expect(count).toBeGreaterThan(1000);
  expect(zone.sessions.size).toBe(0);
  await zone.close();
  rmSync(folder, { recursive: true });
}, 60_000);

const sum = (counts: Record<string, number>) => Object.values(counts).reduce((total, count) => total + count);
