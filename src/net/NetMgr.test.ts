import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms, setRoomsCome } from '../core/g.ts';
import { Logger } from '../core/log/Logger.ts';
import { endGame } from '../engine/end.ts';
import { Socket } from '../engine/socket.ts';
import { clock, tick } from '../engine/ticker.ts';
import type { NetEvent } from './NetEvent.ts';
import { NetMgr } from './NetMgr.ts';
import { socketClosedEvent, socketConnectedEvent } from './NNetConst.ts';
import { PacketCutter, packetOf } from './packets.ts';
import { answers, type Answer, type AnswerNumber } from './schema/index.ts';

let now: number;
let isInPlay: boolean;
let addresses: string[];
/** The commands that the client has sent. */
let sent: number[];
let line: { onopen(): void; onmessage(event: { data: Uint8Array }): void; onclose(): void };

beforeEach(() => {
  now = 0;
  addresses = [];
  sent = [];
  clock.now = () => now;
  isInPlay = false;
  openRooms({ NetMgr, GameConfig, FunOpenCtrl: class { initFun() {} }, StateMgr: class { isCurState = () => isInPlay; } });
  vi.spyOn(Socket, 'connect').mockImplementation(address => {
    addresses.push(address);
    const cutter = new PacketCutter();
    const send = (bytes: Uint8Array) => {
      cutter.append(bytes);
      sent.push(cutter.next()!.command);
    };
    return line = { close() {}, send } as unknown as typeof line & WebSocket;
  });
});

afterEach(() => {
  endGame();
  vi.restoreAllMocks();
});

function connect() {
  g.NetMgr.setServerIpAndPort('zone', 1);
  g.NetMgr.connectServer();
  line.onopen();
}

function frames(count: number, length = 20) {
  for (; count > 0; count--) {
    now += length;
    tick();
  }
}

const packet = <N extends AnswerNumber>(command: N, record: Answer<N>) => packetOf(command, answers[command], record)!;

const arrive = (...packets: Uint8Array[]) => line.onmessage({ data: new Uint8Array(Buffer.concat(packets)) });

const clock10010 = (seconds: number) => packet(10010, { now: seconds });

test('the login goes out first, then the question when the zone opened, then a heartbeat every two seconds', () => {
  g.NetMgr.addEventListener(socketConnectedEvent, () => g.NetMgr.sendMsg(10008, { name: '青石' }), undefined);
  g.NetMgr.sendMsg(10002, {});
  connect();
  expect(sent).toEqual([10008, 10012]);
  frames(100);
  expect(sent).toEqual([10008, 10012]);
  frames(101);
  expect(sent).toEqual([10008, 10012, 10010]);
});

test('the same request goes out again only when it was answered, refused under another number, or lost with the line', () => {
  const buy = (type: number) => g.NetMgr.sendMsg(30702, { type });
  connect();
  sent = [];
  buy(1);
  buy(1);
  buy(2);
  expect(sent).toEqual([30702, 30702]);
  arrive(packet(30702, { res: 1, msg: '', type: 1, left_times: 0 }));
  frames(1);
  buy(1);
  expect(sent).toHaveLength(3);
  frames(1, 2001);
  arrive(clock10010(70));
  frames(1);
  buy(2);
  expect(sent).toHaveLength(5);
  connect();
  sent = [];
  buy(2);
  expect(sent).toEqual([30702]);
});

test('a purchase is a deed too, though its answer only tells what was bought; a question may be asked anew', () => {
  connect();
  sent = [];
  for (let tap = 0; tap < 2; tap++) {
    g.NetMgr.sendMsg(12101, { type: 1, id: 2, num: 1, use_type: 0 });
    g.NetMgr.sendMsg(12110, { type: 1 });
  }
  expect(sent).toEqual([12101, 12110, 12110]);
});

test('what an answer makes the client ask for comes first, before the same request goes out again', () => {
  connect();
  g.NetMgr.addNetEventListener(30204, () => g.NetMgr.sendMsg(30201, {}), undefined);
  g.NetMgr.sendMsg(30204, {});
  arrive(packet(30204, { res: 1, msg: '', event_list: [] }));
  frames(1);
  g.NetMgr.sendMsg(30204, {});
  expect(sent.slice(1)).toEqual([30204, 30201]);
  arrive(packet(30201, { event_list: [], exe_id_list: [], left_ref_times: 0, is_activity_open: 0 }));
  frames(1);
  g.NetMgr.sendMsg(30204, {});
  expect(sent).toHaveLength(4);
});

test('what is turned on, off and on again goes out each time, and so does what a held button repeats', () => {
  connect();
  sent = [];
  for (const content of ['on', 'off', 'on', 'on']) g.NetMgr.sendMsg(11102, { content });
  for (let time = 0; time < 3; time++) g.NetMgr.sendMsg(20004, { id: 1 });
  expect(sent).toEqual([11102, 11102, 11102, 20004, 20004, 20004]);
});

test('packets are dealt with one a frame, in order, however they arrive; what nobody can read is passed over', () => {
  connect();
  const heard: (string | undefined)[] = [];
  const hear = ({ netData }: NetEvent) => heard.push((netData as { msg: string } | null)?.msg);
  g.NetMgr.addNetEventListener(12096, hear, undefined);
  g.NetMgr.addNetEventListener(12096, () => heard.push('second handler'), undefined);
  g.NetMgr.addNetEventListener(12010, () => heard.push('without fields'), undefined);
  const unknown = Uint8Array.of(3, 0, 0, 0, 0x70, 0x17, 9);
  const broken = Uint8Array.of(4, 0, 0, 0, 0x40, 0x2f, 9, 0);
  const bytes = Buffer.concat([packet(12096, { msg: '一' }), unknown, packet(12010, {}), broken, packet(12096, { msg: '二' })]);
  const errors = vi.spyOn(Logger, 'error').mockReturnValue();
  arrive(bytes.subarray(0, 3));
  frames(1);
  arrive(bytes.subarray(3, bytes.length - 1));
  frames(1);
  expect(heard).toEqual(['一']);
  frames(5);
  expect(heard).toEqual(['一', 'without fields', undefined]);
  expect(errors.mock.lastCall![1]).toContain('12096');
  arrive(bytes.subarray(-1));
  frames(1);
  expect(heard.at(-1)).toBe('二');
});

test.each([[false, 7], [true, 37]])('a device that draws seven pictures a second keeps up with the zone, but only in play: %s', (is, count) => {
  isInPlay = is;
  connect();
  let heard = 0;
  g.NetMgr.addNetEventListener(12010, () => heard++, undefined);
  arrive(...Array(60).fill(packet(12010, {})));
  frames(7, 1000 / 7);
  expect(heard).toBe(count);
});

test('what comes for rooms that are still on their way waits for them, and goes before what comes later', () => {
  const heard: string[] = [];
  const hear = (command: 12096 | 12010, word: string) => g.NetMgr.addNetEventListener(command, () => void heard.push(word), undefined);
  setRoomsCome('features');
  connect();
  hear(12010, 'city');
  arrive(packet(12096, { msg: '一' }), packet(12010, {}));
  frames(3);
  expect(heard).toEqual(['city']);
  hear(12096, 'feature');
  setRoomsCome('all');
  arrive(packet(12010, {}));
  frames(2);
  expect(heard).toEqual(['city', 'feature', 'city']);
});

test('a handler that fails stops nobody', () => {
  connect();
  const errors = vi.spyOn(Logger, 'error').mockReturnValue();
  const heard = vi.fn();
  g.NetMgr.addNetEventListener(12010, () => { throw new Error('oh'); }, undefined);
  g.NetMgr.addNetEventListener(12096, heard, undefined);
  arrive(packet(12010, {}), packet(12096, { msg: '' }));
  frames(2);
  expect(errors.mock.lastCall![1]).toContain('派发协议后异常, streamNum:12010, error.stack:Error: oh');
  expect(heard).toHaveBeenCalledOnce();
});

test('heartbeats that stay unanswered for 90 seconds end the line, also when the game stood still meanwhile', async () => {
  const closed = vi.fn();
  g.NetMgr.addEventListener(socketClosedEvent, closed, undefined);
  connect();
  frames(44, 2001);
  // An answer without the time keeps the line, and the clock as it is.
  g.NetMgr.setTime(500);
  arrive(clock10010(0));
  frames(44, 2001);
  expect([g.NetMgr.isConnecting(), g.NetMgr.getTime()]).toEqual([true, 588]);
  frames(1, 91_000);
  await Promise.resolve();
  expect([g.NetMgr.isConnecting(), closed.mock.calls.length]).toEqual([false, 1]);
});

test('the last word of a server that ends the line is heard; who ends it himself hears no more', async () => {
  const heard: string[] = [];
  g.NetMgr.addEventListener(socketClosedEvent, () => heard.push('closed'), undefined);
  g.NetMgr.addNetEventListener(12096, ({ netData }) => heard.push((netData as Answer<12096>).msg), undefined);
  connect();
  arrive(packet(12096, { msg: '一' }), packet(12096, { msg: '二' }));
  line.onclose();
  connect();
  arrive(packet(12096, { msg: '三' }));
  g.NetMgr.closeSocket();
  await Promise.resolve();
  expect(heard).toEqual(['一', '二', 'closed', 'closed']);
});

test('a new line begins without the bytes of the one before, and without a word about its end', async () => {
  const closed = vi.fn();
  g.NetMgr.addEventListener(socketClosedEvent, closed, undefined);
  connect();
  arrive(clock10010(70).subarray(0, 8));
  g.NetMgr.resetSocket();
  connect();
  arrive(clock10010(80));
  frames(1);
  await Promise.resolve();
  expect([g.NetMgr.getTime(), closed.mock.calls.length]).toEqual([80, 0]);
});

test.each([
  [86_399, 1],
  [86_400, 2],
])('%i seconds after its opening the zone is at day %i', (age, day) => {
  connect();
  arrive(packet(10012, { now: 0, open_time: 1000 }), clock10010(1000 + age));
  frames(2);
  expect([g.NetMgr.getTheServerDay(), g.NetMgr.getOpenServerTime()]).toEqual([day, 1000]);
});

test('the address is that of the zone, unless the build goes to the test server', () => {
  connect();
  g.NetMgr.setIsWss(true);
  connect();
  g.GameConfig.localTest = true;
  connect();
  expect(addresses).toEqual(['ws://zone:1', 'wss://zone:1', expect.stringMatching(/^wss:/)]);
  expect(addresses[2]).not.toBe(addresses[1]);
});

test('the log shows what goes and comes, but no secrets', () => {
  connect();
  g.GameConfig.SHOW_LOG = true;
  Logger.init();
  const said = vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const reported = vi.spyOn(Logger, 'error');
  const entry = { rid: { highInt: 0, lowInt: 7 } as never, time: 1, ticket: 'key-to-all', currentpf: 'inside' };
  g.NetMgr.sendMsg(10006, entry);
  g.NetMgr.sendMsg(10008, { name: '青石' });
  arrive(packet(12096, { msg: '你好' }));
  frames(1);
  const log = JSON.stringify([said.mock.calls, reported.mock.calls]);
  for (const word of ['前端协议打包异常：msgCode：10006', 'sendMsg, cmd 10008', '青石', 'receive cmd 12096', '你好']) expect(log).toContain(word);
  expect(log).not.toContain('key-to-all');
});
