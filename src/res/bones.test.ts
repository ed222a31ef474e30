/*
 * Runs skeleton players against the real loading and caching code, with fetch, the clock and the
 * server's time replaced. show() asks for a model's three files, arrive() lets real time pass
 * until no more requests come, and wait() moves the game's clock on in frames, so a test that
 * loads and then plays needs both. The reference counts in BonesMgr tell who still holds a
 * skeleton. Models share one puppet's data unless a test breaks it, and the folder number keeps
 * their addresses apart between tests.
 */
import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Schedule } from '../core/world/Schedule.ts';
import { Group } from '../engine/display/Group.ts';
import { endGame } from '../engine/end.ts';
import { encodeSkeleton } from '../engine/skeleton/file.ts';
import { runningSkeletons } from '../engine/skeleton/running.ts';
import { clock, runLater, tick } from '../engine/ticker.ts';
import { WrapMode } from '../core/lists/WrapMode.ts';
import { BonesAni } from './BonesAni.ts';
import { BonesMgr } from './BonesMgr.ts';
import { ResMgr } from './ResMgr.ts';

/** Any play takes 100 ms. */
const dance = { frames: 3, blend: 0, lines: [], values: new Int16Array(), events: [] };
/**
 * Three frames at a rate of 20 are two steps of 50 ms, hence the 100 ms.
 */
const puppet = new Uint8Array(encodeSkeleton({ armatures: { puppet: {
  rate: 20, bones: [{ name: 'body', parent: -1, rest: [0, 0, 0, 1, 1] }],
  slots: [{ name: 'body', bone: 0, alpha: 1, pictures: [{ frame: 'part', x: 0, y: 0, scale: 1 }] }],
  animations: { stand: dance, attack1: dance },
} } }));
/**
 * The picture's address also contains "_tex", so fetch looks for the ending "png" first.
 */
const bodies: Record<string, () => BodyInit> = {
  _ske: () => puppet,
  _tex: () => JSON.stringify({ file: '', frames: { part: [0, 0, 4, 4] } }),
  png: () => new Uint8Array(createCanvas(4, 4).toBuffer('image/png')),
};

/** Each test has files of its own. */
let folder = 0;
let now: number;
let fetched: string[];
let serverTime: number;
/** Models whose data can't be had, or is damaged. */
let broken: Record<string, BodyInit | undefined>;

beforeEach(() => {
  endGame();
  folder++;
  now = 0;
  clock.now = () => now;
  fetched = [];
  serverTime = 1000;
  broken = {};
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', async (address: string) => {
    // "3/hero1_ske.dbbin" gives the name hero1 and the ending _ske.
    const [, name, ending] = address.match(/(\w+?)(_ske|_tex)/)!;
    fetched.push(address);
    // A name that is present with undefined counts as broken too and gets a 404; bytes are sent as
    // they are, with status 200.
    if (ending === '_ske' && name in broken) return broken[name] ? new Response(broken[name]) : new Response('', { status: 404 });
    return new Response(bodies[address.endsWith('png') ? 'png' : ending]());
  });
  openRooms({ ResMgr, Schedule, GameConfig, BonesMgr });
  Object.defineProperty(g, 'NetMgr', { value: { getTime: () => serverTime }, configurable: true });
  Object.defineProperty(g, 'GameWorld', { value: { isFighting: false }, configurable: true });
  g.ResMgr.initMgr();
});

const dataOf = (name: string) => `${folder}/${name}_ske.dbbin`;

function show(name: string, player = new BonesAni()): BonesAni {
  player.loadBones(dataOf(name), `${folder}/${name}_tex.json`, `${folder}/${name}_tex.png`, 'puppet');
  return player;
}

/** Lets all files come that are wanted, in no time. */
async function arrive() {
  // Ends after 20 rounds in a row without a new request; a new one sets the count back to 0, since
  // a file that has come may lead to further ones. The game's clock stands still meanwhile, so no
  // delay runs out.
  for (let calm = 0, before = 0; calm < 20; calm = fetched.length === before ? calm + 1 : 0, before = fetched.length) {
    await new Promise(ready => setTimeout(ready, 2));
    tick();
  }
}

function wait(ms: number) {
  for (const end = now + ms; now < end;) {
    now += 10;
    tick();
    runLater();
  }
}

/** Whether anybody can see what a player shows. */
const isSeen = (player: BonesAni) => !!player.getChildAt(0)?.visible;

test('players share one load, whoever of them leaves, also while they are answered', async () => {
  const heard: string[] = [];
  const players = ['first', 'second', 'third', 'fourth'].map(name => {
    const player = show('a');
    player.bonesLoadedCb = () => heard.push(name);
    return player;
  });
  players[1].bonesLoadedCb = () => {
    heard.push('second');
    players[2].destroy();
  };
  players[0].destroy();
  await arrive();
  // The three requests are the skeleton, its table and its picture, once for all four players. Of
  // four references, those of the first and third player are gone.
  expect([heard, fetched.length, g.BonesMgr.getReferCount(dataOf('a'))]).toEqual([['second', 'fourth'], 3, 2]);
  expect(show('a').isBonesExist).toBe(true);
});

test('another figure that is asked for meanwhile is the one that comes, with the last play', async () => {
  const player = show('a');
  player.playAni('attack1', 0, 5000);
  show('b', player);
  player.playAni('stand');
  await arrive();
  // The clock hasn't moved, so a figure still bound to the first order, with its delay of 5000 ms,
  // would be hidden.
  expect([player.numChildren, isSeen(player), runningSkeletons()]).toEqual([1, true, 1]);
  expect([g.BonesMgr.getReferCount(dataOf('a')), g.BonesMgr.getReferCount(dataOf('b'))]).toEqual([0, 1]);
  player.destroy();
  expect([g.BonesMgr.getReferCount(dataOf('b')), runningSkeletons()]).toEqual([0, 0]);
});

test('nobody sees a figure that stands as it was built, unless no play comes', async () => {
  const [played, frozen, idle] = [show('a'), show('a'), show('a')];
  await arrive();
  expect([played, frozen, idle].map(isSeen)).toEqual([false, false, false]);
  played.playAni('stand');
  frozen.freezeFrame('attack1', 2);
  expect([played, frozen, idle].map(isSeen)).toEqual([true, true, false]);
  wait(550);
  expect(isSeen(idle)).toBe(true);
  const late = show('a');
  late.playAni('attack1', 1, 800);
  // Longer than the 550 ms after which the idle figure was seen: a play still to come keeps the
  // figure hidden until its delay of 800 ms is over.
  wait(790);
  expect(isSeen(late)).toBe(false);
  wait(20);
  expect(isSeen(late)).toBe(true);
});

test('a battle waits neither for a skeleton that is missing nor for the end of its plays', async () => {
  broken.a = undefined;
  const layer = new Group();
  const [hero, effect, nameless] = [show('a'), show('a'), new BonesAni()].map(one => layer.addChild(one));
  effect.forceWrapMode = WrapMode.DISPOSE;
  const ended: string[] = [];
  hero.bonesCompleteCb = () => {
    ended.push(hero.curAniName);
    hero.playAni('stand');
  };
  nameless.bonesCompleteCb = () => ended.push('nameless');
  for (const one of layer.children as BonesAni[]) one.playAni('attack1');
  expect([ended, hero.isFinishLoaded]).toEqual([[], false]);
  await arrive();
  // Half the time of a real play: without a skeleton the end comes sooner.
  wait(50);
  // Sorted, as the order among the players doesn't matter here. "stand" is absent from the list:
  // the play started in the callback reports no end of its own.
  expect([ended.toSorted(), hero.isFinishLoaded, effect.parent]).toEqual([['attack1', 'nameless'], true, null]);
  hero.playAni('hit');
  wait(50);
  expect(ended.at(-1)).toBe('hit');
});

test('who strikes again and again without a skeleton ends one play a frame', async () => {
  broken.a = undefined;
  const fighter = show('a');
  await arrive();
  let plays = 0;
  // A play asked for within the callback must not end on the spot, or the two would call each
  // other without end.
  fighter.bonesCompleteCb = () => {
    plays++;
    fighter.playAni('stand');
    fighter.playAni('attack1');
  };
  fighter.playAni('attack1');
  // In the first of twenty frames nothing has ended yet.
  wait(200);
  expect(plays).toBe(19);
});

test.each([
  ['no data', undefined], ['damaged data', puppet.slice(0, -3)],
])('a skeleton with %s leaves its players empty; asked for again it may come', async (_, data) => {
  broken.a = data;
  const player = show('a');
  await arrive();
  expect([player.numChildren, g.BonesMgr.bonesIsInCache(dataOf('a')), g.ResMgr.getRemoteReferCount(dataOf('a'))]).toEqual([0, false, 0]);
  delete broken.a;
  // Frees the files that nobody refers to, so that loading again fetches them instead of meeting
  // the damaged ones.
  g.ResMgr.clearUnuseRemoteRes();
  player.loadBonesAgain();
  await arrive();
  expect(player.isBonesExist).toBe(true);
});

test('a play that ends is told; what follows is as the player was told', async () => {
  const completed = vi.fn();
  const players = [WrapMode.NONE, WrapMode.DISPOSE, WrapMode.ONCE].map(forceWrapMode =>
    Object.assign(show('a'), { forceWrapMode, m_defAction: 'stand', bonesCompleteCb: completed }));
  await arrive();
  for (const player of players) player.playAni('attack1');
  wait(110);
  expect(completed).toHaveBeenCalledTimes(3);
  // All three have "stand" as m_defAction, yet only ONCE goes on to it; NONE stays with the ended
  // play, and DISPOSE gives up its skeleton and the play's name.
  expect(players.map(one => [one.curAniName, one.isBonesExist])).toEqual([['attack1', true], ['', false], ['stand', true]]);
});

test('whoever hears of an end may have the player show something else: that stays', async () => {
  const player = Object.assign(show('a'), { forceWrapMode: WrapMode.DISPOSE });
  // The callback asks for b at the end of a play that DISPOSE follows with clearing up; that must
  // not hit b.
  player.bonesCompleteCb = () => show('b', player);
  await arrive();
  player.playAni('attack1');
  wait(110);
  await arrive();
  expect([player.isBonesExist, g.BonesMgr.getReferCount(dataOf('b'))]).toEqual([true, 1]);
});

test('a delayed play is forgotten with its skeleton', async () => {
  const player = show('a');
  player.starPlayCb = vi.fn();
  await arrive();
  player.playAni('attack1', 1, 100);
  // Loading again, even the same model, drops the order, so nothing has started 150 ms later.
  show('a', player);
  wait(150);
  expect(player.starPlayCb).not.toHaveBeenCalled();
  player.playAni('attack1', 1, 100);
  wait(50);
  expect(player.starPlayCb).not.toHaveBeenCalled();
  wait(60);
  expect(player.starPlayCb).toHaveBeenCalledOnce();
});

test('what nobody shows any more goes with the next check: heroes stay for a while, some for good, and all in a battle', async () => {
  const names = ['effect', 'hero1', 'hero2', 'shown', 'preloaded'];
  const players = names.slice(0, 4).map(name => show(name));
  const owner = {};
  // No player shows this one; it is asked for on behalf of the owner and stays through all the
  // checks below.
  g.BonesMgr.createBonesByUrl(dataOf('preloaded'), `${folder}/preloaded_tex.json`, `${folder}/preloaded_tex.png`, 'puppet', undefined, owner);
  await arrive();
  for (const player of players.slice(0, 3)) player.destroy();
  const cached = () => names.filter(name => g.BonesMgr.bonesIsInCache(dataOf(name)));
  Object.assign(g.GameWorld, { isFighting: true });
  g.BonesMgr.updateForeverCache([dataOf('hero2')]);
  g.BonesMgr.checkRemoveCache();
  expect(cached()).toEqual(names);
  Object.assign(g.GameWorld, { isFighting: false });
  // One short of the 300 for which a hero is kept after its last player left; the effect gets no
  // such time.
  serverTime += 299;
  // Three minutes of game time bring on a check by themselves, with no call here.
  now += 180_000;
  tick();
  expect(cached()).toEqual(names.slice(1));
  serverTime++;
  g.BonesMgr.checkRemoveCache();
  expect(cached()).toEqual(names.slice(2));
  g.BonesMgr.updateForeverCache([]);
  // The 300 are over for hero2 too, so leaving the forever list is enough for it to go.
  g.BonesMgr.checkRemoveCache();
  expect(cached()).toEqual(names.slice(3));
  // The files go with their skeleton.
  g.ResMgr.clearUnuseRemoteRes();
  expect(names.filter(name => g.ResMgr.isRemoteResExist(dataOf(name)))).toEqual(names.slice(3));
});

test('what is wanted without a line stays for good, also after it was shown', async () => {
  const files = { bonesDataUrl: dataOf('compass'), texDataUrl: `${folder}/compass_tex.json`, texUrl: `${folder}/compass_tex.png`, bonesName: 'puppet' };
  Object.defineProperty(g, 'GlobalCtrl', { value: { getCurlModel: () => ({ getBoneResPath: () => files }) }, configurable: true });
  g.BonesMgr.preLoadBonesRes('compass', true);
  await arrive();
  show('compass').destroy();
  // No player is left and no battle is on, so only the earlier preload keeps it.
  g.BonesMgr.checkRemoveCache();
  expect(g.BonesMgr.bonesIsInCache(dataOf('compass'))).toBe(true);
});
