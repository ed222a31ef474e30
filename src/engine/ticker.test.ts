/*
 * The ticker's shared list and clock are driven by hand, without waiting for real frames: tick is
 * called directly, time comes from a replaced clock, and a stage draws one frame.
 */
import { afterEach, expect, test } from 'vitest';
import { Group } from './display/Group.ts';
import { Stage } from './Stage.ts';
import { callLater, clock, getTimer, pause, resume, startTick, stopTick, tick, tickerTime } from './ticker.ts';

const realNow = clock.now;

afterEach(() => {
  clock.now = realNow;
});

test('ticked functions run in the order of registration, and may come and go meanwhile', () => {
  const run: string[] = [];
  const second = () => run.push('second');
  const third = () => run.push('third');
  const late = () => run.push('late');
  const first = () => {
    run.push('first');
    stopTick(second);
    startTick(late);
  };
  // The second registration of first is ignored. In the first tick second is already stopped when
  // its turn comes, and late waits, because a tick goes through the list it began with.
  for (const one of [first, second, third, first]) startTick(one);
  tick();
  tick();
  for (const one of [first, third, late]) stopTick(one);
  expect(run).toEqual(['first', 'third', 'first', 'third', 'late']);
});

test('a pause stops the clock of everything that moves, not the time since the start', () => {
  let now = 1000;
  clock.now = () => now;
  const before = tickerTime();
  pause();
  now = 61_000;
  expect([tickerTime() - before, getTimer()]).toEqual([0, 61_000]);
  resume();
  // The 60,000 ms of the pause are taken off, so 16 ms remain.
  now = 61_016;
  expect(tickerTime() - before).toBe(16);
});

test('what a layout puts off until later still runs before the picture, and is laid out itself', () => {
  const stage = new Stage(720, 1280);
  class Row extends Group {
    override updateDisplayList(width: number, height: number): void {
      super.updateDisplayList(width, height);
      // Setting right calls for another layout within the same frame: 200 - 20 puts the badge at
      // 180.
      callLater(() => Object.assign(badge, { right: 0 }));
    }
  }
  const row = stage.addChild(Object.assign(new Row(), { width: 200 }));
  const badge = row.addChild(Object.assign(new Group(), { width: 20 }));
  stage.frame();
  expect(badge.x).toBe(180);
});
