/*
 * Checks in which order files are loaded, who holds them and when they are freed, with downloads
 * that stay open until the test ends them. Files have names of one letter, so that the order of
 * downloads and answers can be read as a word. A tick gives free channels to those that wait;
 * ending a download alone starts nothing new. Each test gets a folder of its own, which keeps its
 * addresses apart from those of earlier tests.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Schedule } from '../core/world/Schedule.ts';
import { endGame } from '../engine/end.ts';
import { clock, tick } from '../engine/ticker.ts';
import { EResHttpItemType, EResHttpType, type ResChannel, type ResKind } from '../core/lists/NResMgrConst.ts';
import { ResMgr } from './ResMgr.ts';

const { map, model, effect, icon } = EResHttpType;
const { none, mini, tile, mc, bones, uiEft, mapEft, roundFightEft, sound } = EResHttpItemType;
const channels = [map, model, effect, icon];

let now: number;
/** Each test has files of its own. */
let folder = 0;
/** Ends the downloads under way, by name; the last one began last. */
let underWay: Map<string, (answer: Response) => void>;
/** What has begun to load, in order. */
let begun: string[];
/** What the callbacks got. */
let answers: string[];

beforeEach(() => {
  endGame();
  folder++;
  now = 0;
  clock.now = () => now;
  underWay = new Map();
  begun = [];
  answers = [];
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', (address: string) => new Promise<Response>(end => {
    // The name is the sixth character from the end, as in "3/a.json", which gives "a". Longer
    // names or other endings would break this and the notes on the answers.
    const name = address.at(-6)!;
    begun.push(name);
    underWay.set(name, end);
  }));
  openRooms({ ResMgr, Schedule, GameConfig });
  g.ResMgr.initMgr();
});

const pathOf = (name: string) => `${folder}/${name}.json`;
const note = (content: unknown, path: string) => void answers.push(`${path.at(-6)}${content ? '' : ' missing'}`);
const ask = (name: string, channel: ResChannel = icon, kind: ResKind = none, owner?: object) =>
  g.ResMgr.loadGameRemoteRes(pathOf(name), channel, kind, owner, note);
const giveBack = (name: string, owner?: object) => g.ResMgr.removeGameRemoteRes(pathOf(name), owner);
const isThere = (name: string) => g.ResMgr.isRemoteResExist(pathOf(name));

async function end(names: string, status = 200) {
  for (const name of names) underWay.get(name)!(new Response('{}', { status }));
  // Reading the answer and running the callbacks takes several turns of the event loop after the
  // promise has been fulfilled.
  for (let i = 0; i < 5; i++) await new Promise<void>(setImmediate);
}

/** Lets all channels load something, so that what comes next has to wait. */
const occupy = () => channels.forEach((channel, index) => ask('wxyz'[index], channel));

/** Ends downloads until nothing waits any more, one a frame. */
async function runDry() {
  // Ending the latest download first keeps the older ones busy, so one channel alone serves the
  // queue and the order of downloads is that of the queue. For the map, z and y end first; the
  // effect channel then helps out and carries each waiting file in turn, while w and x go on.
  while (underWay.size) {
    const [name] = [...underWay.keys()].slice(-1);
    await end(name);
    underWay.delete(name);
    tick();
  }
}

// The third row, step by step: a waits alone; b is urgent and goes ahead, ba; c joins the end,
// bac; d is the most urgent, dbac; e ranks with b and goes behind it, dbeac. In the first row each
// small map picture goes to the very front, so the later c comes before b.
test.each<[string, ResChannel, ...[string, ResKind][]]>([
  ['cbad', map, ['a', tile], ['b', mini], ['c', mini], ['d', tile]],
  ['cdab', model, ['a', mc], ['b', mc], ['c', bones], ['d', bones]],
  ['dbeac', effect, ['a', mapEft], ['b', uiEft], ['c', none], ['d', roundFightEft], ['e', uiEft]],
  ['bca', icon, ['a', none], ['b', sound], ['c', sound]],
])('what waits comes in the order %s', async (order, channel, ...wishes) => {
  occupy();
  for (const [name, kind] of wishes) ask(name, channel, kind);
  // Drops the four files that only keep the channels busy.
  begun = [];
  await runDry();
  expect(begun.join('')).toBe(order);
});

test('a withdrawn wish leaves the others in their order', async () => {
  occupy();
  const owner = {};
  ask('a', effect, uiEft);
  ask('b', effect, roundFightEft, owner);
  ask('c', effect, mapEft);
  giveBack('b', owner);
  ask('d', effect, uiEft);
  begun = [];
  await runDry();
  expect(begun.join('')).toBe('adc');
});

test('a busy channel borrows a free one for which nobody waits, never that of the icons', async () => {
  ask('a', icon);
  ask('b', icon);
  ask('c', icon);
  ask('d', icon);
  ask('e', icon);
  // The icon channel takes a, then effect, model and map lend themselves to b, c and d, the last
  // free lender first. For e none is left.
  expect(begun.join('')).toBe('abcd');
  await end('a');
  ask('f', map);
  expect(begun.join('')).toBe('abcd');
  tick();
  // The icons' channel is taken by an icon; the map's wish waits for one of the others.
  expect(begun.join('')).toBe('abcde');
  await end('c');
  tick();
  expect(begun.join('')).toBe('abcdef');
});

test('what is wanted some day comes only when nobody got a turn', async () => {
  occupy();
  ask('a');
  g.ResMgr.idleLoadRemoteRes(pathOf('b'), icon, none);
  // This frees the effect channel as well, yet b does not begin: in the same tick a gets a turn.
  await end('zy');
  tick();
  expect(begun.slice(4)).toEqual(['a']);
  await end('a');
  tick();
  expect(begun.slice(4)).toEqual(['a', 'b']);
});

test('while somebody needs calm, what is wanted some day comes after a moment in which nothing was under way', async () => {
  g.ResMgr.calm = 400;
  ask('a');
  g.ResMgr.idleLoadRemoteRes(pathOf('b'), icon, none);
  const after = (ms: number) => {
    now += ms;
    tick();
    return begun.join('');
  };
  expect(after(1000)).toBe('a');
  await end('a');
  // The tick at 1,000 ms still saw a under way, so the calm counts from there. At 1,300 only 300
  // of the 400 ms have passed, at 1,500 it is 500.
  expect([after(300), after(200)]).toEqual(['a', 'ab']);
});

test('a file is loaded once for all who want it, and each holds it until he gives it back', async () => {
  const [one, other] = [{}, {}];
  ask('a', icon, none, one);
  ask('a', icon, none, one);
  ask('a', icon, none, other);
  await end('a');
  ask('a');
  expect([begun.join(''), answers.join('')]).toEqual(['a', 'aaaa']);
  // Four wishes were answered, so four must give back, and a sweep before each of them must leave
  // the file alone. Without an owner, giving back just lowers the count, whoever had asked.
  for (let holders = 4; holders; holders--) {
    g.ResMgr.clearUnuseRemoteRes();
    expect(isThere('a')).toBe(true);
    giveBack('a');
  }
  // The regular sweep is due 240,000 ms after the start, and the tick runs it.
  now = 240_000;
  tick();
  expect(isThere('a')).toBe(false);
});

test('a file whose wish was withdrawn under way goes with the next sweep; one that was preloaded for nobody stays', async () => {
  const owner = {};
  ask('a', icon, none, owner);
  giveBack('a', owner);
  g.ResMgr.loadGameRemoteRes(pathOf('b'), icon, none);
  await end('ab');
  expect([answers, isThere('a')]).toEqual([[], true]);
  g.ResMgr.clearUnuseRemoteRes();
  // The withdrawn file was entered with a count of 0, which the sweep looks for. The other had no
  // callback, so it was never counted and the sweep passes it by.
  expect([isThere('a'), isThere('b')]).toEqual([false, true]);
});

test('a missing file is told, and can be asked for again; who lacks it takes it from nobody by giving it back', async () => {
  const owner = {};
  ask('a', icon, none, owner);
  await end('a', 404);
  expect([answers, g.ResMgr.getRemoteReferCount(pathOf('a'))]).toEqual([['a missing'], 0]);
  ask('a');
  await end('a');
  // The failure was noted for this owner, so giving back only strikes out that note. The count of
  // 1 belongs to the second wish and stays.
  giveBack('a', owner);
  g.ResMgr.clearUnuseRemoteRes();
  expect([answers, isThere('a')]).toEqual([['a missing', 'a'], true]);
});

test('a forced clear frees what others hold, and withdraws all wishes for it', async () => {
  ask('a');
  await end('a');
  occupy();
  ask('b', effect, uiEft, {});
  g.ResMgr.forceClearRemoteRes(pathOf('a'), effect);
  g.ResMgr.forceClearRemoteRes(pathOf('b'), effect);
  // This file is under way on the map channel, not on the one named here: wishes under way are
  // withdrawn whatever their channel. Its download still ends, but w is missing from the answers.
  g.ResMgr.forceClearRemoteRes(pathOf('w'), effect);
  await runDry();
  expect([isThere('a'), begun.includes('b'), answers.join('')]).toEqual([false, false, 'azyx']);
  // Its former holder gives back what he no longer has.
  ask('a');
  await end('a');
  giveBack('a');
  expect(isThere('a')).toBe(true);
});
