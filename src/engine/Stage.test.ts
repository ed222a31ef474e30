/*
 * Drives a stage by hand through a settable clock, without a real screen. Fake renderers record
 * what is drawn, and a fake asset adapter holds back each picture's callback until the test calls
 * it. Clock, adapter and ticker are shared by the whole module, so each test sets what it needs
 * before it makes its stage.
 */
import { type Renderer, Texture } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { type AssetCallback, setAssetAdapter } from './assets.ts';
import { Group } from './display/Group.ts';
import { Image } from './display/Image.ts';
import type { Photo } from './display/Photo.ts';
import type { GameEvent } from './events.ts';
import { Stage } from './Stage.ts';
import { clock, startMotion, startTick, stopTick } from './ticker.ts';

test('the old picture stays, and takes no taps, until all that the next one shows has come; not for ever', () => {
  let now = 0;
  clock.now = () => now;
  let arrive!: AssetCallback;
  setAssetAdapter({ getAsset: (_, callback, owner) => arrive = callback.bind(owner) });
  const stage = new Stage(720, 1280);
  let drawn = 0;
  stage.renderer = { render: () => drawn++ } as unknown as Renderer;
  const city = stage.addChild(new Group());
  const heard: string[] = [];
  city.addEventListener('tap', () => heard.push('tap'), city);
  const pass = (ms: number) => {
    now += ms;
    // The frame must come before the tap: it decides whether the new picture shows, and so whether
    // the tap is heard.
    stage.frame();
    stage.touches.begin(10, 10);
    stage.touches.end(10, 10);
    return [drawn, heard.length];
  };
  const open = () => {
    stage.keepPicture(1000, 100);
    city.addChild(Object.assign(new Image('house'), { width: 720, height: 1280 }));
  };
  open();
  expect(pass(500)).toEqual([0, 0]);
  arrive(Texture.WHITE, 'house');
  // The picture counts as whole from 520 on, the first frame after it came. At 600 only 80 of the
  // 100 quiet ms have passed; at 620 all have.
  expect([pass(20), pass(80), pass(20)]).toEqual([[0, 0], [0, 0], [1, 1]]);
  open();
  // This house never arrives, so only the limit of 1000 ms ends the wait.
  expect([pass(999), pass(1)]).toEqual([[1, 1], [2, 2]]);
  city.removeChildren();
  open();
  // Nobody sees it yet.
  city.children[0].x = 720;
  expect([pass(20), pass(100)]).toEqual([[2, 2], [3, 3]]);
});

test('who has to wait for a new screen sees the old one, with what turns above it, until the ground has come; figures may follow', () => {
  let now = 0;
  clock.now = () => now;
  const arrive = new Map<string, () => void>();
  setAssetAdapter({ getAsset: (source, callback, owner) => arrive.set(source, () => callback.call(owner, Texture.WHITE, source)) });
  const stage = new Stage(720, 1280);
  const drawn: string[] = [];
  const nameOf = ({ target }: { target?: unknown }) => target ? 'photo' : stage.isWaiting ? 'wheel' : 'new';
  stage.renderer = { render: (options: object) => drawn.push(nameOf(options)), background: {} } as unknown as Renderer;
  const wheel = stage.addChild(new Group());
  // The photo has to be hung within the event: right after it the stage checks for the photo's
  // parent to know whether to go on drawing.
  stage.addEventListener('wait', ({ data: photo }: GameEvent<Photo>) => photo.hangBelow(wheel));
  const pass = (ms: number) => {
    now += ms;
    stage.frame();
    return drawn.splice(0);
  };
  const open = (isNew: boolean) => {
    stage.awaitPicture(8000, 0, isNew);
    stage.addChildAt(Object.assign(new Image('ground'), { width: 720, height: 1280 }), 0);
    stage.addChildAt(new Image('figure'), 1);
  };
  open(true);
  expect([pass(20), stage.children.at(-2)!.width, pass(1000)]).toEqual([['photo', 'wheel'], 720, ['wheel']]);
  arrive.get('ground')!();
  // At 1040 of 8000 ms, a share of 0.13² or about 0.017 may be missing: enough for the figure, not
  // for the ground, which counts as 1.
  expect([pass(20), stage.children.length, stage.children.at(-1)]).toEqual([['new'], 3, wheel]);
  // Its pictures lie in the browser: nobody gets to see a wheel. What never comes keeps no screen shut.
  open(false);
  expect([pass(7999), pass(1)]).toEqual([[], ['new']]);
});

test.each([
  // the screen's pictures a second, what one costs in ms; how often things move, and frames are counted
  [60, 1, 60, 45],
  [120, 1, 60, 45],
  [60, 9, 45, 45],
])('on a screen of %i, with %i ms of work for each picture, things move %i times a second, and %i frames are counted', (rate, work, ...expected) => {
  let now = 0;
  let next!: (now: number) => void;
  clock.now = () => now;
  vi.stubGlobal('requestAnimationFrame', (callback: typeof next) => next = callback);
  const counts = [0, 0];
  const move = () => {
    counts[0]++;
    // Moving the clock on is what makes the work seem to take time.
    now += work;
  };
  const count = () => counts[1]++;
  startMotion(move);
  startTick(count);
  const stage = new Stage(720, 1280);
  stage.frameRate = 45;
  stage.start();
  for (let picture = 1; picture <= rate * 2; picture++) {
    now = picture * 1000 / rate;
    next(now);
  }
  // The ticker outlives the stage, so the next case would go on calling these.
  for (const one of [move, count]) stopTick(one);
  vi.unstubAllGlobals();
  // Two seconds at 45 give 91 frames, as the first falls due at 0; halving and rounding down drops
  // the odd one.
  expect(counts.map(one => Math.floor(one / 2))).toEqual(expected);
});
