/*
 * Plays effects through AnimationNode, McAni and McMgr with a faked fetch and a clock that moves
 * only when a test moves it. A test asks for clips, lets the downloads end with arrival(), lets
 * time go by with pass(), and then compares what can be seen, how many hold a file and whether it
 * is still there. The last two differ, as a file that nobody holds may stay until a sweep. The
 * helpers share the clock and the list of fetched addresses, which are set back before each test.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Schedule } from '../core/world/Schedule.ts';
import type { Clip } from '../engine/clip/Clip.ts';
import { endGame } from '../engine/end.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { clock, runLater, tick } from '../engine/ticker.ts';
import { EResHttpItemType } from '../core/lists/NResMgrConst.ts';
import { AnimationNode } from './AnimationNode.ts';
import { McAni } from './McAni.ts';
import { McMgr } from './McMgr.ts';
import { ResMgr } from './ResMgr.ts';

const { uiEft, roundFightEft } = EResHttpItemType;
const picture = new Uint8Array(createCanvas(4, 4).toBuffer('image/png'));
/** Four frames, a tenth of a second each. */
const clips = { action: { rate: 10, frames: ['a', 'b', 'a', 'b'].map(frame => [frame, 0, 0]), labels: { 2: 'hit' } } };
/**
 * Each .json address gets this answer, so all effects have the same animation. One round is four
 * frames of 100 ms, 400 ms in all; the waits in the tests are reckoned from that.
 */
const data = { file: 'all.png', frames: { a: [0, 0, 1, 1], b: [1, 0, 1, 1] }, clips };

let now: number;
/** The addresses of what was fetched. */
let fetched: string[];

beforeEach(() => {
  endGame();
  now = 0;
  clock.now = () => now;
  fetched = [];
  openRooms({ ResMgr, McMgr, Schedule, GameConfig });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', async (address: string) => {
    fetched.push(address);
    if (address.includes('gone')) return new Response('', { status: 404 });
    return address.endsWith('.json') ? Response.json(data) : new Response(picture);
  });
  // The resources belong to a module, not to the rooms, so files of an earlier test could still be
  // there and spoil the count of downloads. The rooms must be open by now, since ResMgr makes the
  // absolute addresses.
  for (const name of ['burst', 'slash']) for (const path of filesOf(name)) resources.destroy(g.ResMgr.getResAbsolutePath(path));
  g.ResMgr.initMgr();
});

const filesOf = (name: string) => [`assets/effect/${name}.json`, `assets/effect/${name}.png`] as const;
const holders = (name: string) => filesOf(name).map(path => g.ResMgr.getRemoteReferCount(path));
const isThere = (name: string) => filesOf(name).some(path => g.ResMgr.isRemoteResExist(path));

function show(name: string, node = new AnimationNode(), kind: typeof uiEft | typeof roundFightEft = uiEft) {
  node.initAniByUrl(...filesOf(name), 'action', kind);
  node.playAni(-1);
  return node;
}

const clipIn = (node: AnimationNode | McAni) => node.children[0] as Clip | undefined;
const isSeen = (node: AnimationNode) => !!clipIn(node)?.visible;

/** Lets time pass, picture by picture. */
function pass(milliseconds: number) {
  // A step is half a frame long, so no frame is jumped over. runLater does what was put off with
  // callLater, such as the freeing that removeMc asks for.
  for (const end = now + milliseconds; now < end;) {
    now += 50;
    tick();
    runLater();
  }
}

/** Until all files that were asked for have come, also those that waited for a channel. */
async function arrival() {
  // A download under way sets the count back, so two more rounds must pass without one. The tick
  // lets waiting files have a free channel, whereupon their addresses turn up in the list. The
  // clock stands still meanwhile: no delay runs out here.
  for (let quiet = 0; quiet < 3; quiet++) {
    await new Promise<void>(setImmediate);
    tick();
    runLater();
    if (fetched.some(address => resources.isUnderWay(address))) quiet = 0;
  }
}

test('effects share their files, which stay until the last one has gone; who leaves early keeps nobody from his', async () => {
  const [leaver, first, second] = [show('burst'), show('burst'), show('burst')];
  leaver.destroy();
  await arrival();
  // Three players cause two downloads, one for each file, and each file is held once: the shared
  // animation holds it, not the single player.
  expect([fetched.length, [leaver, first, second].map(isSeen), holders('burst')]).toEqual([2, [false, true, true], [1, 1]]);
  first.destroy();
  pass(50);
  expect([isSeen(second), holders('burst')]).toEqual([true, [1, 1]]);
  second.destroy();
  pass(50);
  // The animation is forgotten and its files are held by nobody, yet they stay in memory until the
  // sweep that follows.
  expect([g.McMgr.isMcInCache(filesOf('burst')[0]), holders('burst'), isThere('burst')]).toEqual([false, [0, 0], true]);
  g.ResMgr.clearUnuseRemoteRes();
  expect(isThere('burst')).toBe(false);
});

test('an effect that is replaced while it loads never shows, and an effect of a battle frees its memory at once', async () => {
  const node = show('burst');
  show('slash', node, roundFightEft);
  await arrival();
  expect([node.numChildren, holders('burst'), holders('slash')]).toEqual([1, [0, 0], [1, 1]]);
  node.resetMc();
  // No sweep is called here, unlike for the interface effect above: the kind given to the node
  // makes the difference.
  pass(50);
  expect([node.numChildren, isThere('slash')]).toEqual([0, false]);
});

test('an effect played fifty times leaves nothing behind on its picture', async () => {
  const node = show('burst');
  await arrival();
  const { source } = g.ResMgr.getDefaultRes<Texture>(filesOf('burst')[1], true)!;
  // Textures listen to their common source for a change of size, so those left behind would show
  // up in this number.
  const before = source.listenerCount('resize');
  for (let i = 0; i < 50; i++) {
    node.resetMc();
    // Lets the put-off removal run. Otherwise the next clip would be there before it, the old
    // factory would stay, and the rounds would not build and clear one each. The files outlast
    // this, as no sweep comes within 2,500 ms.
    pass(50);
    show('burst', node);
  }
  expect([isSeen(node), source.listenerCount('resize'), fetched.length]).toEqual([true, before, 2]);
});

test('a play asked for before the arrival begins after its delay; nobody sees the clip before or after it', async () => {
  const node = new AnimationNode();
  const ended = vi.fn();
  node.setBackFun(ended);
  node.initAniByUrl(...filesOf('burst'), 'action');
  node.playAni(2, 500);
  await arrival();
  // The play begins at 500 ms and its two rounds take 800 ms, so the end is due at about 1,300.
  // The checks fall at 450, 550, 1,250 and 1,350 ms.
  pass(450);
  expect([node.isLoadFinish(), isSeen(node)]).toEqual([true, false]);
  pass(100);
  expect(isSeen(node)).toBe(true);
  pass(700);
  expect([isSeen(node), ended.mock.calls.length]).toEqual([true, 0]);
  pass(100);
  expect([isSeen(node), ended.mock.calls.length]).toEqual([false, 1]);
});

test('a delayed play goes with its clip', async () => {
  const node = show('burst');
  await arrival();
  node.playAni(1, 100);
  show('slash', node);
  await arrival();
  // Had the delayed single play passed to the new clip, it would have ended after about 500 ms and
  // hidden it.
  pass(2000);
  expect(isSeen(node)).toBe(true);
});

test('nobody waits for the end of an effect that is missing, has no files, or was cleared while it loaded', async () => {
  const ended: string[] = [];
  for (const name of ['gone', '', 'burst']) {
    const node = new AnimationNode();
    node.setBackFun(() => ended.push(name));
    if (name) node.initAniByUrl(...filesOf(name), 'action');
    node.playAni();
  }
  // Withdraws the wish while its files are still under way. The next check shows that no end is
  // told within the call, not even for this one.
  g.McMgr.forceRemoveMcRes(...filesOf('burst'), uiEft);
  expect(ended).toEqual([]);
  await arrival();
  pass(100);
  expect(ended.toSorted()).toEqual(['', 'burst', 'gone']);
});

test('after a forced clear the old clip does not free the files of the new one', async () => {
  const old = show('burst');
  await arrival();
  // Both kinds use the effect channel, so the other kind given here clears the same files.
  g.McMgr.forceRemoveMcRes(...filesOf('burst'), roundFightEft, true);
  expect(isThere('burst')).toBe(false);
  const fresh = show('burst');
  old.destroy();
  await arrival();
  pass(50);
  expect([isSeen(fresh), holders('burst')]).toEqual([true, [1, 1]]);
});

test('whoever gives his clip back as soon as he gets it does not take it from the next one', async () => {
  const got: (Clip | undefined)[] = [];
  const [path] = filesOf('burst');
  // The clip goes back inside its own callback, when the set of clips is empty for a moment. The
  // removal is put off and looks at the set again, by which time the second clip is in it.
  g.McMgr.createMcByUrl(...filesOf('burst'), uiEft, 'action', clip => g.McMgr.removeMc(clip!, path), {});
  g.McMgr.createMcByUrl(...filesOf('burst'), uiEft, 'action', clip => void got.push(clip), {});
  await arrival();
  expect([got[0]?.totalFrames, holders('burst')]).toEqual([4, [1, 1]]);
});

test('what is kept for good survives clearing, until it is no longer kept; what was only loaded ahead goes', async () => {
  g.McMgr.preLoadMcRes(...filesOf('burst'), uiEft, true);
  g.McMgr.preLoadMcRes(...filesOf('slash'), uiEft);
  await arrival();
  // A forced clear passes over what is kept for good; the sweep then takes what nobody holds. So
  // this must run again once the keeping has ended.
  const clear = () => {
    for (const name of ['burst', 'slash']) g.McMgr.forceRemoveMcRes(...filesOf(name), uiEft);
    g.ResMgr.clearUnuseRemoteRes();
  };
  expect(['burst', 'slash'].map(isThere)).toEqual([true, true]);
  clear();
  expect([['burst', 'slash'].map(isThere), g.McMgr.isMcResInAlways(filesOf('burst')[0])]).toEqual([[true, false], true]);
  g.McMgr.clearAllAlwaysMc();
  clear();
  expect(isThere('burst')).toBe(false);
});

test('a looping player tells of its arrival, its labels and its end; without files it tells that too', async () => {
  const told: unknown[] = [];
  const listen = (player: McAni) => {
    player.loadCallback = isLoaded => told.push(isLoaded);
    player.frameCallback = ({ data: label }) => told.push(label);
    player.finishCallback = () => told.push('end');
    return player;
  };
  const player = listen(new McAni(...filesOf('burst'), 'action', uiEft));
  const missing = listen(new McAni(...filesOf('gone'), 'action', uiEft));
  player.playAct('run');
  await arrival();
  // Nothing is told yet, because the notice waits 100 ms and the clock has not moved.
  expect([told, player.isMcExist, missing.isMcExist]).toEqual([[], true, false]);
  // Two full rounds take 800 ms, which gives two labels and no end, as the play is endless. The
  // name given to playAct need not be that of the clip; it must only not be empty.
  pass(850);
  expect(told.toSorted()).toEqual([false, 'hit', 'hit', true]);
  player.playAct('run', 1);
  pass(450);
  expect(told.slice(4)).toEqual(['hit', 'end']);
});
