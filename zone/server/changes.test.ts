import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { ByteArray } from '../../src/engine/bytes.ts';
import { StreamParse } from '../../src/net/codec.ts';
import { int64 } from '../../src/net/int64.ts';
import { PacketCutter, packetOf } from '../../src/net/packets.ts';
import { answers, requests, type AnswerNumber } from '../../src/net/schema/index.ts';
import type { Schema } from '../../src/net/schema/kinds.ts';
import { answer, type Desk, present } from '../desk.ts';
import { features, gate } from '../desks/index.ts';
import { Role } from '../role.ts';
import { listHeroes } from '../rules/heroes/roster.ts';
import { Store } from './store.ts';
import { Zone } from '../zone.ts';

/** A zone with one desk; players come in by their accounts, and what they hear after the full role message is kept. */
function openZone(desk: Desk) {
  const folder = mkdtempSync(join(tmpdir(), 'zone-'));
  const zone = new Zone(new Store(folder), gate, [...features.filter(one => !(12064 in (one.desk ?? {}))), { desk }]);
  onTestFinished(async () => {
    await zone.close();
    rmSync(folder, { recursive: true });
  });
  return (account: string) => {
    const heard: [number, any][] = [];
    const send = (bytes: Uint8Array) => {
      const cutter = new PacketCutter();
      cutter.append(bytes);
      const { command, body } = cutter.next()!;
      heard.push([command, StreamParse.decode(answers[command as AnswerNumber] as Schema, new ByteArray(body))]);
    };
    const session = zone.connect({ bufferedAmount: 0, send, close() {}, terminate() {} });
    const ask = (command: 10006 | 12064, record: {}) => session.receive(packetOf(command, requests[command], record)!);
    const role = zone.store.add(Object.assign(new Role(), { account, exp: new int64(0, 0), active: 5 }));
    session.account = account;
    ask(10006, { rid: role.rid, time: 0, ticket: '', currentpf: '' });
    return { role, heard, ask };
  };
}

test('whoever a desk changes hears of it: the asking player, and others in the game', async () => {
  const enter = openZone({
    12064: (role, { role_id }, { store }) => {
      const other = store.find(role_id)!;
      role.gold -= 100;
      other.gold += 100;
      other.name = '乙二';
      // Too large for a plain number to tell the two apart.
      other.exp = new int64(0x200000, other.exp.lowInt + 1);
    },
  });
  const [giver, taker] = [enter('甲'), enter('乙')];
  // The full role message has no field for the activity points.
  for (const { heard } of [giver, taker]) {
    expect(heard.splice(0).slice(1)).toEqual([[12011, expect.anything()], [12001, { attrs: [{ key: -56, val: 5 }] }]]);
  }
  for (const turn of [1, 2]) {
    giver.ask(12064, { role_id: taker.role.rid, type: 1 });
    expect(giver.heard.splice(0)).toEqual([[12001, { attrs: [{ key: -3, val: 300 - 100 * turn }] }]]);
    expect(taker.heard.splice(0)).toEqual([
      [12001, { attrs: [{ key: -3, val: 300 + 100 * turn }] }],
      ...turn === 1 ? [[12002, { attrs: [{ key: -66, val: '乙二' }] }]] : [],
      [12003, { attrs: [{ key: -1, val: new int64(0x200000, turn) }] }],
    ]);
  }
});

test('what an answer has changed is told before it, and a new level after it', () => {
  const { role, heard, ask } = openZone({
    12064: own => {
      // To the second, third and fourth level it takes 600.
      own.gain([{ base_id: 1, num: 650 }]);
      return answer(12096, { msg: '' });
    },
  })('甲');
  heard.length = 0;
  ask(12064, { role_id: role.rid, type: 1 });
  expect(heard.map(([command]) => command)).toEqual([12001, 12003, 12096, 12075]);
  expect(heard.at(-1)![1]).toEqual({ old_lev: 1, new_lev: 4 });
  expect([role.lev, role.exp.dataNum, role.exp_max.dataNum, role.gold]).toEqual([4, 50, 400, 360]);
});

test('who joins, grows or goes is told before the answer; the role is worth what its line-up is; no id is given out twice', () => {
  const turns = [
    (own: Role) => own.recruit([405030]),
    (own: Role) => void (own.heroes[0].lev = 10),
    (own: Role) => void own.heroes.pop(),
    (own: Role) => own.gain([{ base_id: 405030, num: 1 }]),
  ];
  const { role, heard, ask } = openZone({
    12064: own => {
      turns.shift()!(own);
      return answer(12096, { msg: '' });
    },
  })('甲');
  listHeroes(role);
  const [{ fc }] = role.heroes;
  heard.length = 0;
  while (turns.length) ask(12064, { role_id: role.rid, type: 1 });
  expect(role.heroes[0].fc).toBeGreaterThan(fc);
  const answered = [12096, undefined, undefined];
  expect(heard.map(([command, record]) => [command, record.flag, (record.list ?? record.ids)?.map((one: { id: number }) => one.id)])).toEqual([
    [20002, 0, [4]], answered, [20002, 1, [1]], [12001, undefined, undefined], answered, [20003, undefined, [4]], answered, [20002, 0, [5]], answered,
  ]);
  expect(role.fc).toBe(role.heroes.slice(0, 3).reduce((sum, one) => sum + one.fc, 0));
});

test('clients hear of a new day with the next thing that they ask, once', () => {
  const { role, heard, ask } = openZone({ 12064: (_role, { type }, zone) => zone.setClock(zone.now() + type * 24 * 3_600_000) })('甲');
  heard.length = 0;
  for (const days of [1, 0, 2]) ask(12064, { role_id: role.rid, type: days });
  expect(heard.filter(([command]) => command === 12031).length).toBe(2);
});

test('a role that breaks in play ends its own session: all others play on', () => {
  const fault = vi.spyOn(console, 'error').mockImplementation(() => {});
  onTestFinished(() => fault.mockRestore());
  const enter = openZone({ 12064: (_role, { role_id }, { store }) => void Object.assign(store.find(role_id)!, { heroes: null, gold: 1 }) });
  const [broken, other] = [enter('甲'), enter('乙')];
  other.ask(12064, { role_id: broken.role.rid, type: 1 });
  other.heard.length = 0;
  other.ask(12064, { role_id: new int64(0, 0), type: 1 });
  other.role.gold = 5;
  other.ask(12064, { role_id: new int64(0, 0), type: 1 });
  expect(other.heard).toContainEqual([12001, { attrs: [{ key: -3, val: 5 }] }]);
  expect([present.has(broken.role), present.has(other.role)]).toEqual([false, true]);
});
