/*
 * Runs a ResourceManager against a stubbed fetch that answers from a table of addresses, so the
 * loader, the readers and the manager work together while the network is made up. A new manager
 * with its config loaded stands ready before each test, and the list of fetched addresses starts
 * empty. The files table is shared by all tests, and one of them adds to it. The last three bring
 * their own fetch and a faked clock, since they are about silence, pauses and retries.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { Texture } from 'pixi.js';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { setAssetAdapter } from '../assets.ts';
import { Image } from '../display/Image.ts';
import type { GameEvent } from '../events.ts';
import type { ResourceFile } from '../formats.ts';
import { type GroupReport, type ResourceItem, ResourceManager } from './ResourceManager.ts';

/**
 * One kind of bytes serves the .jpg, .webp and .png names alike: the decoder is handed the bytes
 * without the name. Its 40 by 20 is what the image test measures.
 */
const picture = () => createCanvas(40, 20).toBuffer('image/png');
/**
 * The group "broken" has one file that exists and two that don't; "none" is empty, to be joined
 * without adding anything. The frames listed for the sheet let "close" or "window" be asked for
 * before the sheet has come.
 */
const config: ResourceFile = {
  groups: { base: ['kit_json', 'hero_data_json'], broken: ['bg_jpg', 'gone_png', 'lost_png'], none: [] },
  resources: {
    kit_json: { url: 'assets/ui/kit.json', type: 'sheet', frames: ['close', 'window'] },
    hero_data_json: { url: 'config/hero_data.json', type: 'json' },
    bg_jpg: { url: 'assets/bg.jpg', type: 'image', grid: [5, 5, 30, 10] },
    gone_png: { url: 'assets/gone.png', type: 'image' },
    lost_png: { url: 'assets/lost.png', type: 'image' },
  },
};
/**
 * gone.png and lost.png are left out on purpose. kit.webp has to lie beside kit.json, because the
 * reader of sheets swaps the ending of the table's address to find its picture.
 */
const files: Record<string, unknown> = {
  'resource/default.res.json': config,
  'resource/assets/ui/kit.json': { frames: { close: [0, 0, 10, 10], window: [10, 0, 20, 20, 2, 3, 30, 40] }, grids: { window: [4, 4, 2, 2] } },
  'resource/assets/ui/kit.webp': picture(),
  'resource/assets/bg.jpg': picture(),
  'resource/config/hero_data.json': { 1: 'Li Bai' },
  'https://elsewhere.example/head.png': picture(),
};

/** What was fetched, in order. */
let fetched: string[];
let manager: ResourceManager;

beforeEach(async () => {
  fetched = [];
  // An unknown address gets a 404, which is an answer and no broken line: fetchBytes throws at
  // once, without its pause of 4000 ms, so missing files cost no waiting here.
  vi.stubGlobal('fetch', async (address: string) => {
    fetched.push(address);
    const file = files[address];
    return file ? new Response(file instanceof Buffer ? new Uint8Array(file) : JSON.stringify(file)) : new Response('', { status: 404 });
  });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  manager = new ResourceManager();
  await manager.loadConfig('resource/');
  // Forgets the fetch of the config itself, so that a test sees just what it asked for.
  fetched.length = 0;
});

/**
 * Resolves with undefined for a file that is missing; it doesn't reject.
 */
const loaded = (name: string) => new Promise<any>(answer => manager.load(name, answer));

test('parallel loads of one file fetch it once, and all are answered with the name that each gave', async () => {
  const heard: unknown[] = [];
  const hear = (content: unknown, source: string) => heard.push([source, !!content]);
  manager.load('close', hear);
  manager.load('kit_json', hear);
  manager.loadAddress('resource/assets/ui/kit.json', 'sheet', hear);
  expect([manager.get('close'), heard]).toEqual([undefined, []]);
  // The fourth request for the same file. Its answer comes after the three before it, so waiting
  // for it is enough to have heard them all.
  await loaded('window');
  expect(heard).toEqual([['close', true], ['kit_json', true], ['resource/assets/ui/kit.json', true]]);
  expect(fetched).toEqual(['resource/assets/ui/kit.json', 'resource/assets/ui/kit.webp']);
});

test('what is loaded is found by key, frame name and address, and handed over within the call', async () => {
  const sheet = await loaded('kit_json');
  expect([manager.get('kit_json'), manager.get('resource/assets/ui/kit.json')]).toEqual([sheet, sheet]);
  const window = manager.get<Texture>('window')!;
  expect(window).toBe(sheet.window);
  // Box [10, 0, 20, 20, 2, 3, 30, 40]: 20 by 20 pixels cut at 10, 0, which stand at 2, 3 within a
  // whole of 30 by 40.
  expect([window.orig.width, window.orig.height, window.trim.x, window.frame.width]).toEqual([30, 40, 2, 20]);
  let answer: unknown;
  manager.load('window', content => { answer = content; });
  // Nothing is awaited in between: the answer has to come before load returns.
  expect(answer).toBe(window);
  expect(manager.get('hero_data_json')).toBeUndefined();
});

test('a picture destroyed while it is shown keeps its place, and comes back when it is asked for again', async () => {
  setAssetAdapter(manager);
  await loaded('bg_jpg');
  const image = new Image('bg_jpg');
  expect([image.width, image.height]).toEqual([40, 20]);
  const { source } = image.texture;
  expect([manager.destroy('bg_jpg'), manager.destroy('bg_jpg')]).toEqual([true, false]);
  // The image still measures 40 although the picture behind its texture is now a single pixel
  // wide, so a layout around it doesn't jump.
  expect([image.width, image.texture.source.pixelWidth, manager.get('bg_jpg')]).toEqual([40, 1, undefined]);
  await loaded('bg_jpg');
  image.source = 'bg_jpg';
  expect(image.texture.source).not.toBe(source);
});

test('a group reports its progress and its end, also when it was joined from others and is loaded already', async () => {
  const heard: [string, GroupReport][] = [];
  for (const type of ['groupProgress', 'groupComplete', 'groupError']) {
    manager.addEventListener(type, (event: GameEvent<GroupReport>) => heard.push([type, event.data]));
  }
  // Doubles count once: "base" gives two files, "none" gives none, bg_jpg is new and kit_json is
  // there already, which makes the total 3.
  manager.createGroup('first', ['base', 'none', 'bg_jpg', 'kit_json']);
  manager.loadGroup('first');
  await vi.waitUntil(() => heard.some(([type]) => type === 'groupComplete'));
  expect(heard.map(([type, { loaded, total }]) => [type, loaded, total]))
    .toEqual([['groupProgress', 1, 3], ['groupProgress', 2, 3], ['groupProgress', 3, 3], ['groupComplete', 3, 3]]);
  heard.length = 0;
  manager.loadGroup('first');
  // Checked without waiting: a group that is loaded already completes within the call.
  expect(heard.at(-1)![0]).toBe('groupComplete');
});

test('missing files break nothing: each is named once, and their group ends with an error', async () => {
  const missing: string[] = [];
  manager.addEventListener('itemError', (event: GameEvent<ResourceItem>) => missing.push(event.data.key));
  const ended = new Promise<GroupReport>(end => manager.addEventListener('groupError', (event: GameEvent<GroupReport>) => end(event.data)));
  manager.loadGroup('broken');
  // The order of the missing depends on which failure arrives first, so it is left open.
  expect(await ended).toEqual({ group: 'broken', loaded: 1, total: 3, missing: expect.arrayContaining(['gone_png', 'lost_png']) });
  expect(missing.toSorted()).toEqual(['gone_png', 'lost_png']);
  expect(await loaded('gone_png')).toBeUndefined();
  // gone_png was asked for twice by now, by the group and by the line above, yet may be warned of
  // once.
  const named = vi.mocked(console.warn).mock.calls.filter(([text]) => text.includes('gone.png'));
  expect(named).toHaveLength(1);
  expect(manager.get('bg_jpg')).toBeDefined();
});

test('every file of the game comes from where the version controller says, under its own name; foreign ones stay', async () => {
  const order: string[] = [];
  const versioned = new ResourceManager();
  versioned.versionController = {
    async init() {
      order.push('init');
    },
    getVirtualUrl(address) {
      order.push(address);
      return `https://cdn.example/${address}`;
    },
  };
  // Object.entries makes its list beforehand, so the entries added here don't prolong the loop.
  for (const [address, file] of Object.entries(files)) files[`https://cdn.example/${address}`] ??= file;
  await versioned.loadConfig('resource/');
  await new Promise(done => versioned.load('close', done));
  await new Promise(done => versioned.loadAddress('https://elsewhere.example/head.png', 'image', done));
  // The config is asked for after init, and the sheet's picture separately from its table. The
  // foreign address is missing here: the controller was never asked about it.
  expect(order).toEqual(['init', 'resource/default.res.json', 'resource/assets/ui/kit.json', 'resource/assets/ui/kit.webp']);
  expect(fetched.at(-1)).toBe('https://elsewhere.example/head.png');
  expect(versioned.get('resource/assets/ui/kit.json')).toBeDefined();
});

test('a file whose line has gone silent, before it or in its midst, counts as missing', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // The stub has to heed the signal itself, as a real fetch does: it rejects before the answer,
  // and breaks the stream after it.
  vi.stubGlobal('fetch', (address: string, { signal }: RequestInit) => new Promise<Response>((answer, fail) => {
    signal!.addEventListener('abort', () => fail(signal!.reason));
    const half = new ReadableStream({ start: part => {
      part.enqueue(new Uint8Array(9));
      signal!.addEventListener('abort', () => part.error(signal!.reason));
    } });
    // bg.jpg brings 9 bytes and then nothing; the other two never answer at all.
    if (address.endsWith('bg.jpg')) answer(new Response(half));
  }));
  const ended = new Promise<GroupReport>(end => manager.addEventListener('groupError', (event: GameEvent<GroupReport>) => end(event.data)));
  manager.loadGroup('broken');
  // Long enough for both tries: some 10 s of silence, 4 s of pause, and the silence once more.
  await vi.advanceTimersByTimeAsync(60_000);
  expect((await ended).loaded).toBe(0);
});

test('a broken line is tried again, and a file that waits while others come is not given up', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const later = <T>(ms: number, value: T) => new Promise<T>(done => setTimeout(done, ms, value));
  let pieces = 5;
  // Five pieces of 9 bytes, 8 s apart: 45 bytes in 40 s, with no gap that reaches the 10 s of
  // patience.
  const slow = new ReadableStream({
    pull: async line => pieces-- ? line.enqueue(await later(8000, new Uint8Array(9))) : line.close(),
  });
  const answers: Record<string, () => Promise<Response>> = {
    slow: async () => new Response(slow),
    // Silent for 30 s, three times the patience. It survives because the pieces of "slow" raise
    // the count that all requests share.
    queued: () => later(30_000, new Response('1')),
    broken: async () => {
      // Set before it throws, so that the second try, 4 s later, finds an answer that comes.
      answers.broken = answers.queued;
      throw new Error('no line');
    },
  };
  vi.stubGlobal('fetch', (address: string, { signal }: RequestInit) =>
    Promise.race([answers[address](), new Promise((_, fail) => signal!.addEventListener('abort', () => fail(signal!.reason)))]));
  const ended = Promise.all(['slow', 'queued', 'broken'].map(address =>
    new Promise(end => manager.loadAddress(address, 'text', content => end(content?.length)))));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await ended).toEqual([45, 1, 1]);
});

test('a group of many files ends soon when the line is down, and lacks them all', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.stubGlobal('fetch', () => Promise.reject(new Error('no line')));
  const keys = Array.from({ length: 50 }, (_, index) => `${index}.json`);
  vi.spyOn(manager, 'find').mockImplementation(key => ({ key, address: key, url: key, type: 'json' }));
  const ended = vi.fn();
  manager.addEventListener('groupError', (event: GameEvent<GroupReport>) => ended(event.data.missing.length));
  manager.createGroup('many', keys);
  manager.loadGroup('many');
  // Room for two pauses of 4 s in a row, not for 50 files that wait one after another. As nothing
  // at all was received, fetchBytes throws LineDown, which tells this case from a single bad file.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(ended.mock.calls).toEqual([[50]]);
});
