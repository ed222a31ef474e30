import { type Renderer, Texture } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { type AssetCallback, setAssetAdapter } from './assets.ts';
import { Group } from './display/Group.ts';
import { Image } from './display/Image.ts';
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
  expect([pass(20), pass(80), pass(20)]).toEqual([[0, 0], [0, 0], [1, 1]]);
  open();
  expect([pass(999), pass(1)]).toEqual([[1, 1], [2, 2]]);
  city.removeChildren();
  open();
  // Nobody sees it yet.
  city.children[0].x = 720;
  expect([pass(20), pass(100)]).toEqual([[2, 2], [3, 3]]);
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
  for (const one of [move, count]) stopTick(one);
  vi.unstubAllGlobals();
  expect(counts.map(one => Math.floor(one / 2))).toEqual(expected);
});
