import { once } from 'node:events';
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { publicInterfaceKey, signed } from '../src/core/http/signing.ts';
import { ByteArray } from '../src/engine/bytes.ts';
import { StreamParse } from '../src/net/codec.ts';
import { int64 } from '../src/net/int64.ts';
import { PacketCutter, packetOf } from '../src/net/packets.ts';
import { answers, requests, type Answer, type AnswerNumber, type Ask, type RequestNumber } from '../src/net/schema/index.ts';
import { emptyRecord, type Schema } from '../src/net/schema/kinds.ts';
import { startZone } from './index.ts';
import { Role } from './role.ts';
import { Session } from './session.ts';

let folder: string;
let zone: Awaited<ReturnType<typeof startZone>>;
let now: number;
const start = async () => zone = await startZone({ folder, now: () => now });

beforeEach(async () => {
  now = 1_700_000_000_999;
  folder = mkdtempSync(join(tmpdir(), 'zone-'));
  await start();
});

afterEach(async () => {
  await zone.close();
  rmSync(folder, { recursive: true });
  vi.restoreAllMocks();
});

/** A client by hand: it asks, and hears the answers in turn. */
class Caller {
  private readonly cutter = new PacketCutter();
  readonly line = new WebSocket(`ws://127.0.0.1:${zone.port}`);
  private readonly heard: [number, any][] = [];
  private wake = () => {};

  constructor() {
    this.line.on('message', data => {
      this.cutter.append(data as Buffer);
      for (let packet = this.cutter.next(); packet; packet = this.cutter.next()) {
        const schema: Schema = answers[packet.command as AnswerNumber];
        this.heard.push([packet.command, StreamParse.decode(schema, new ByteArray(packet.body))]);
      }
      this.wake();
    });
  }

  async ask<N extends RequestNumber>(command: N, record: Partial<Ask<N>> = {}): Promise<void> {
    if (!this.line.readyState) await once(this.line, 'open');
    this.line.send(packetOf(command, requests[command], { ...emptyRecord(requests[command] as Schema), ...record })!);
  }

  /** The next message, which must have this number. */
  async hear<N extends AnswerNumber>(command: N): Promise<Answer<N>> {
    while (!this.heard.length) await new Promise<void>(wake => this.wake = wake);
    const [number, record] = this.heard.shift()!;
    expect(number).toBe(command);
    return record;
  }

  async login(account: string, more: Partial<Ask<10000>> = {}) {
    await this.ask(10000, { account, pf: 'inside', zoneid: 1, ...more });
    return this.hear(10000);
  }

  async create(name: string) {
    await this.ask(10004, { name });
    return this.hear(10004);
  }

  async enter(rid: int64, command: 10006 | 10007 = 10006) {
    await this.ask(command, { rid });
    return this.hear(command);
  }
}

/** Nobody who plays here can cause these. */
const unserved = [
  // Activities that the zone never lists.
  19028, 19030, 19033, 19034, 19078, 19080, 19096, 19097, 19098,
  // A page that stands in no hall, and given names that nobody calls.
  19336, 18002, 20015,
];

test('whatever the client asks for has a desk', () => {
  const scripts = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(name => /(?<!\.test)\.ts$/.test(name));
  const asked = scripts.flatMap(name => [...readFileSync(join('src', name), 'utf8').matchAll(/\b(?:snMsg|sendMsg)\((\d+)/g)].map(([, command]) => Number(command)));
  const { desk, gate } = zone.zone;
  expect([...new Set(asked)].filter(command => !(command in desk || command in gate)).sort()).toEqual(unserved.toSorted());
});

test('a new account creates a role, enters, and finds it again after a restart', async () => {
  const caller = new Caller();
  expect(await caller.login('云')).toMatchObject({ code: 1, roles: [] });
  await caller.ask(10012);
  expect(await caller.hear(10012)).toEqual({ now: 1_700_000_000, open_time: 1_699_977_600 });
  const created = await caller.create('云中鹤');
  const { looks } = new Role();
  expect(created).toMatchObject({ code: 1, name: '云中鹤', lev: 1, time: 1_700_000_000 });
  expect(await caller.enter(created.id)).toMatchObject({ code: 1, timestamp: 1_700_000_000 });
  expect(await caller.hear(12011)).toMatchObject({ rid: created.id, name: '云中鹤', account: '云', lev: 1, looks });
  // Older roles were saved without looks.
  Object.assign(zone.zone.store.find(created.id)!, { gold: 77, looks: [] });
  await zone.close();

  await start();
  const again = new Caller();
  const { roles } = await again.login('云');
  expect(roles).toMatchObject([{ rid: created.id, name: '云中鹤', reg_time: 1_700_000_000 }]);
  expect(await again.enter(roles[0].rid, 10007)).toMatchObject({ code: 1 });
  expect(await again.hear(12011)).toMatchObject({ gold: 77, looks });
});

test('names are taken once, and a role belongs to its account', async () => {
  const [owner, other] = [new Caller(), new Caller()];
  await owner.login('owner');
  const { id } = await owner.create('../..');
  await other.login('other');
  for (const name of ['../..', '  ', '']) {
    expect(await other.create(name)).toMatchObject({ code: 0, msg: expect.stringMatching(/./) });
  }
  expect(await other.enter(id)).toMatchObject({ code: 0 });
  expect(await other.enter(id, 10007)).toMatchObject({ code: 0 });
  expect(await new Caller().enter(id)).toMatchObject({ code: 0 });
});

test("the list of zones vouches for a channel's player, also after a restart, and for nobody else", async () => {
  const { url } = await fetch(`http://127.0.0.1:${zone.port}/?platform=release&userid=云`);
  const askList = async (Referer: string) => {
    const body = signed('platform=release', publicInterfaceKey);
    return (await fetch(new URL('/Client/server_list', url), { method: 'POST', headers: { Referer }, body })).json();
  };
  const { sign, time: tstamp } = (await askList(url)).message;
  expect(await askList(url.replace('userid=', 'userid=x'))).toMatchObject({ success: 0, error_msg: expect.stringMatching(/./) });

  const proof = { pf: 'release', sign, tstamp };
  const caller = new Caller();
  for (const [account, wrong] of [['雨', {}], ['云', { sign: '' }], ['云', { tstamp: tstamp + 1 }], ['云', { pf: 'plimo' }]] as const) {
    expect(await caller.login(account, { ...proof, ...wrong })).toMatchObject({ code: 0, msg: expect.stringMatching(/./) });
  }
  expect(await caller.login('云', proof)).toMatchObject({ code: 1 });
  const { id } = await caller.create('云中鹤');
  await zone.close();

  await start();
  const again = new Caller();
  expect((await again.login('云')).roles).toEqual([]);
  expect((await again.login('云', proof)).roles).toMatchObject([{ rid: id }]);
  expect(await again.enter(id, 10007)).toMatchObject({ code: 1 });
});

test('a second login of a role sends the first one out', async () => {
  const [first, second] = [new Caller(), new Caller()];
  await first.login('owner');
  const { id } = await first.create('甲');
  await first.enter(id);
  await first.hear(12011);
  await second.login('owner');
  await second.enter(id);
  expect(await first.hear(12021)).toMatchObject({ type: 1 });
  await once(first.line, 'close');
  await second.hear(12011);
});

test('an entry that arrives late, over a line that its player has left, leaves him in the game', async () => {
  const [left, present] = [new Caller(), new Caller()];
  await left.login('owner');
  const { id } = await left.create('甲');
  await present.login('owner');
  expect(await present.enter(id, 10007)).toMatchObject({ code: 1 });
  expect(await left.enter(id, 10007)).toMatchObject({ code: 0 });
  expect([...zone.zone.sessions].map(one => one.role?.name)).toEqual([undefined, '甲']);
});

test('a broken packet and a page from elsewhere lose their connection, nobody else does', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const [good, bad] = [new Caller(), new Caller()];
  await good.login('good');
  await bad.login('bad');
  bad.line.send(Uint8Array.of(255, 255, 255, 255, 0, 0));
  await once(bad.line, 'close');
  const foreign = new WebSocket(`ws://127.0.0.1:${zone.port}`, { origin: 'http://elsewhere.example' });
  await once(foreign, 'error');
  const hasty = connect(zone.port, '127.0.0.1', () => {
    hasty.write('GET / HTTP/1.1\r\nHost: elsewhere.example\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n');
    hasty.resetAndDestroy();
  });
  await once(hasty, 'close');
  expect(await good.create('乙')).toMatchObject({ code: 1 });
});

test('a client that never reads is cut off before it fills the memory', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const [reader, idler] = [new Caller(), new Caller()];
  await idler.login('idler');
  idler.line.pause();
  const idle = [...zone.zone.sessions].find(one => one.account === 'idler')!;
  const most = { type: 1, code: 'x'.repeat(60_000) };
  for (let i = 0; i < 2000 && zone.zone.sessions.has(idle); i++) idle.send(12021, most);
  expect(zone.zone.sessions.has(idle)).toBe(false);
  expect(await reader.login('reader')).toMatchObject({ code: 1 });
});

test('whose machine has slept from one festival to the next gets what was left of the first before he claims anything', () => {
  now = new Date(2026, 0, 13, 10).getTime();
  const role = zone.zone.store.add(Object.assign(new Role(), { zone_id: 1, lev: 15, reg_time: 1_764_000_000 }));
  const session = new Session(zone.zone, { bufferedAmount: 0, send() {}, close() {}, terminate() {} }, 1);
  const claim = (day: number) => session.receive(packetOf(19146, requests[19146], { day })!);
  session.enter(role);
  claim(7);
  now = new Date(2026, 0, 27, 10).getTime();
  claim(1);
  expect([role.letters.filter(({ subject }) => subject === '签到好礼奖励').length, role.events[1801]?.taken]).toEqual([1, [1]]);
});

test('a damaged file is set aside and reported; the other roles and half-written drafts are no matter', async () => {
  const caller = new Caller();
  await caller.login('owner');
  const [{ id }, { id: lost }] = [await caller.create('甲'), await caller.create('乙')];
  await zone.close();
  const file = join(folder, `${lost.dataStr}.json`);
  const half = readFileSync(file, 'utf8').slice(0, 100);
  writeFileSync(file, half);
  writeFileSync(join(folder, `${id.dataStr}.json.draft`), half);

  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  await start();
  expect(said).toHaveBeenCalledOnce();
  const again = new Caller();
  expect((await again.login('owner')).roles).toMatchObject([{ rid: id, name: '甲' }]);
  expect((await again.create('丙')).id.dataNum).toBeGreaterThan(lost.dataNum);
  const aside = readdirSync(folder).find(name => name.startsWith(`${lost.dataStr}.json.damaged`))!;
  expect(readFileSync(join(folder, aside), 'utf8')).toBe(half);
});

test('serves the zone list with its own address, resources, and nothing outside them; forms only from its own pages', async () => {
  const load = (path: string, options?: RequestInit) => fetch(`http://127.0.0.1:${zone.port}${path}`, options);
  const list = await (await load('/resource/config/global/InsideListConfig.json')).json();
  expect(list.message.server_list[0]).toMatchObject({ ip: '127.0.0.1', port2: zone.port });
  expect(await (await load('/resource/default.res.json')).json()).toHaveProperty('groups');
  const missing = ['/resource/none.json', '/resource/%2e%2e%2fpackage.json', '/other'];
  for (const path of missing) expect((await load(path)).status).toBe(404);
  const body = signed('platform=release', publicInterfaceKey);
  const headers = { Origin: 'http://elsewhere.example' };
  expect((await load('/Client/server_list', { method: 'POST', body, headers })).status).toBe(403);
  expect((await load('/resource/config/global/InsideListConfig.json', { method: 'POST', body: 'x'.repeat(2 * 1024 * 1024) })).status).toBe(413);
});

test('an address or a form that makes no sense is refused', async () => {
  const post = async (path: string, text: string) =>
    (await fetch(`http://127.0.0.1:${zone.port}${path}`, { method: 'POST', body: signed(text, publicInterfaceKey) })).json();
  expect(await post('/Client/web_login_check', 'login_data=null')).toEqual({ code: 0 });
  expect(await post('/Client/activation', 'player_id=NaN&code=XIANSHAN&server_id=1')).toMatchObject({ code: 1001 });
  const [{ statusCode }] = await once(get({ host: '127.0.0.1', port: zone.port, path: '/\\' }), 'response');
  expect(statusCode).toBe(400);
});
