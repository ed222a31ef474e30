/*
 * Drives clips by a hand-moved clock and checks what they announce and which frame they show. A
 * fresh clip is built before each test from one four-frame table and hooked to a shared list. The
 * tests move time on and compare that list, so the order of labels and completions counts too.
 */
import { Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import type { GameEvent } from '../events.ts';
import type { ClipFile } from '../formats.ts';
import { clock, tick } from '../ticker.ts';
import { Clip } from './Clip.ts';
import { ClipFactory } from './ClipFactory.ts';

const file: ClipFile = {
  frames: { a: [0, 0, 1, 1], b: [0, 0, 1, 1, 3, 4, 10, 10], c: [0, 0, 1, 1] },
  clips: { action: { rate: 10, frames: [['a', -5, -5], ['b', -5, -5], ['c', 0, 0], ['a', 0, 0]], labels: { 1: 'begin', 3: 'hit' } } },
};

/**
 * Runs on from test to test without a reset, so the clock never jumps back.
 */
let time = 0;
let heard: string[];
let clip: Clip;

/** Lets time pass in steps of 50 ms. */
function pass(milliseconds: number) {
  for (const end = time + milliseconds; time < end;) {
    time += 50;
    tick();
  }
}

function listen(to: Clip) {
  to.addEventListener('frameLabel', ({ data }: GameEvent<string>) => heard.push(data));
  to.addEventListener('complete', () => heard.push('complete'));
  return to;
}

beforeEach(() => {
  clock.now = () => time;
  heard = [];
  clip = listen(new Clip(new ClipFactory(file, Texture.WHITE).clipData('action')));
});

test('a clip plays as often as asked, tells its labels, and ends on its last frame', () => {
  expect([clip.totalFrames, clip.frameRate]).toEqual([4, 10]);
  clip.play(2);
  pass(100);
  // The second frame shows b: -5 + 3 = -2 and -5 + 4 = -1.
  expect(clip.contentBounds).toEqual({ x: -2, y: -1, width: 1, height: 1 });
  // Two rounds of four frames at 100 ms take 800 ms; this stops at 750, within the last frame.
  pass(650);
  expect(heard).toEqual(['begin', 'hit', 'begin', 'hit']);
  pass(50);
  expect(heard.at(-1)).toBe('complete');
  expect(clip.contentBounds.x).toBe(0);
  pass(1000);
  expect(heard).toHaveLength(5);
});

test('a play below 0 goes on until it is stopped, and its rate can change on the way', () => {
  clip.play(-1);
  pass(4000);
  // A round takes 400 ms, so 4000 ms bring 10 hits; at rate 20 it takes 200 ms, and 2000 ms bring
  // 10 more.
  expect(heard.filter(one => one === 'hit')).toHaveLength(10);
  clip.frameRate = 20;
  pass(2000);
  expect(heard.filter(one => one === 'hit')).toHaveLength(20);
  clip.goToAndStop(2);
  pass(1000);
  expect([heard.filter(one => one === 'hit').length, heard.includes('complete'), clip.contentBounds.x]).toEqual([20, false, -2]);
});

test('a clip that is not there is over with the next frame, also when it is played again and again', () => {
  const missing = listen(new Clip(new ClipFactory(file, Texture.WHITE).clipData('run')));
  missing.addEventListener('complete', () => missing.play());
  missing.play(-1);
  tick();
  tick();
  expect(heard).toEqual(['complete', 'complete']);
  // It replays itself at each end, so left alive it would add to what later tests hear.
  missing.destroy();
});

test.each(['frameLabel', 'complete'])('a handler of %s may destroy the clip or play it anew', type => {
  clip.listenOnce(type, () => clip.destroy());
  clip.play();
  pass(1000);
  const { length } = heard;
  clip.listenOnce(type, () => clip.play());
  clip.play();
  pass(1000);
  // One comes from the first play and one from the replay, whichever event set that off.
  expect(heard.slice(length).filter(one => one === 'begin')).toHaveLength(2);
  expect(heard.at(-1)).toBe('complete');
});
