/*
 * Drives one small puppet by the engine's ticker, on a clock that stands still until a test moves
 * it. Each test gets a fresh puppet built from the encoded file, so writing, reading and preparing
 * have to work before any playing is looked at. What the puppet reports is noted in `heard` as
 * short words, whose order the tests compare. In "wave" the arm's x goes through 10, 20 and 30
 * (160, 320 and 480 sixteenths), and the hand's alpha through 1, 1 and 0.
 */
import { BufferImageSource, Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Image } from '../display/Image.ts';
import { clock, pause, resume, tick } from '../ticker.ts';
import { SkeletonFactory } from './factory.ts';
import { decodeSkeleton, encodeSkeleton, type SkeletonFile } from './file.ts';
import { runningSkeletons } from './running.ts';
import type { FrameNotice, Skeleton } from './Skeleton.ts';

/** A body with an arm; "wave" takes 100 ms and tells something in its first and its third frame. */
const file: SkeletonFile = {
  armatures: {
    puppet: {
      rate: 20,
      bones: [
        { name: 'body', parent: -1, rest: [0, 0, 0, 1, 1] },
        { name: 'arm', parent: 0, rest: [10, 0, 0, 1, 1] },
        { name: 'beishi', parent: 0, rest: [0, 0, 0, 1, 1], hidden: true },
      ],
      slots: [
        { name: 'wings', bone: 2, alpha: 1, pictures: [{ frame: 'part', x: -40, y: -40, scale: 10 }] },
        { name: 'hand', bone: 1, alpha: 1, pictures: [{ frame: 'part', x: 0, y: 0, scale: .5 }] },
      ],
      animations: {
        wave: {
          frames: 3, blend: 0, lines: [['x', 1], ['alpha', 1]], values: Int16Array.of(160, 256, 320, 256, 480, 0),
          events: [{ frame: 3, name: 'atk', numbers: [2], texts: [] }, { frame: 1, name: '开始', numbers: [], texts: ['a;b'] }],
        },
      },
    },
  },
};

const sheet = { frames: { part: [0, 0, 8, 8] as [number, number, number, number] } };
const realNow = clock.now;
let now = 0;
let puppet: Skeleton;
let heard: string[];

/** Lets time pass, a frame every 10 ms. */
function wait(time: number) {
  // The clock moves before the tick, so wait(150) makes 15 frames, and a time between two tens is
  // rounded up.
  for (const end = now + time; now < end;) {
    now += 10;
    tick();
  }
}

beforeEach(() => {
  clock.now = () => now;
  // 8 by 8 pixels of four bytes each make the 256 bytes; the frame "part" covers them all.
  const picture = new BufferImageSource({ resource: new Uint8Array(256), width: 8, height: 8 });
  puppet = new SkeletonFactory(encodeSkeleton(file), sheet, new Texture({ source: picture })).build('puppet')!;
  heard = [];
  for (const type of ['start', 'complete']) puppet.addEventListener(type, () => heard.push(type), heard);
  puppet.addEventListener('frame', ({ name, numbers, texts }: FrameNotice) => heard.push(`${name} ${[...numbers, ...texts]}`),
    heard);
});

afterEach(() => {
  vi.restoreAllMocks();
  // A puppet that was left playing would stay among the runners and be counted by the next test.
  puppet.destroy();
  clock.now = realNow;
});

test('a file comes back as it was written, wherever it lies in memory', () => {
  const bytes = encodeSkeleton(file);
  // One byte in front puts the file at an odd offset, where no Int16Array can be laid over it: the
  // reader has to copy it first.
  const inside = new Uint8Array(bytes.length + 1);
  inside.set(bytes, 1);
  expect(decodeSkeleton(bytes)).toEqual(file);
  expect(decodeSkeleton(inside.subarray(1))).toEqual(file);
});

test('damaged files are refused with a word', () => {
  const bytes = encodeSkeleton(file);
  expect(() => decodeSkeleton(new Uint8Array())).toThrow('no skeleton file');
  expect(() => decodeSkeleton(bytes.subarray(0, -2))).toThrow('damaged');
  // One bit is flipped in each byte in turn. In the first four it breaks the mark; in the others
  // the checksum no longer fits, since multiplying by an odd number keeps two different sums
  // different to the end.
  for (let i = 0; i < bytes.length; i++) {
    const damaged = bytes.slice();
    damaged[i] ^= 16;
    expect(() => decodeSkeleton(damaged)).toThrow(/no skeleton file|damaged/);
  }
});

test('a play tells its frames in order, and completes after the last pass only', () => {
  puppet.play('wave', 2);
  // A pass takes (3 - 1) * 1000 / 20 = 100 ms, so this ends in the middle of the second one: frame
  // 1 is told again, without a "complete" in between.
  wait(150);
  expect(heard).toEqual(['start', '开始 a;b', 'atk 2', '开始 a;b']);
  wait(100);
  expect(heard.slice(4)).toEqual(['atk 2', 'complete']);
  expect(runningSkeletons()).toBe(0);
});

test('an endless play never completes, and makes up for the frames of a long pause of the page', () => {
  puppet.play('wave');
  // A single tick jumps over a million passes and a half; telling each of them would make two
  // million notices.
  now += 100_000_050;
  tick();
  expect(heard).not.toContain('complete');
  expect(heard.length).toBeLessThan(8);
});

test('the time scale, the ticker and stop hold it back', () => {
  puppet.play('wave', 1);
  puppet.timeScale = .5;
  // At half speed, 150 ms bring the play to 75 of its 100 ms. The pause adds nothing, and the last
  // 50 ms add the missing 25.
  wait(150);
  pause();
  wait(500);
  expect(heard).not.toContain('complete');
  resume();
  wait(50);
  expect(heard).toContain('complete');
  puppet.play('wave', 1);
  puppet.stop();
  wait(500);
  expect(heard.filter(word => word === 'complete')).toHaveLength(1);
});

test('who hears that a play is complete may play something else, or destroy the player', () => {
  puppet.listenOnce('complete', () => puppet.play('wave', 1));
  puppet.play('wave', 1);
  wait(110);
  expect(heard.slice(-3)).toEqual(['complete', 'start', '开始 a;b']);
  // This destroys the puppet while its time is being advanced. It is destroyed again below and in
  // `afterEach`, so destroy() must bear repeated calls.
  puppet.listenOnce('complete', () => puppet.destroy());
  wait(110);
  puppet.destroy();
  expect(runningSkeletons()).toBe(0);
});

test('an animation that is missing is complete with the next frame, also if it is played again then', () => {
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
  puppet.play('fly');
  expect(heard).toEqual([]);
  // The play begun in the listener has to wait for a frame of its own; otherwise missing
  // animations that start each other would never let a tick end.
  puppet.listenOnce('complete', () => puppet.play('swim', 3));
  wait(10);
  expect(heard).toEqual(['complete']);
  wait(10);
  expect(heard).toEqual(['complete', 'complete']);
  expect(warning).toHaveBeenCalledTimes(2);
});

test('a frame shows its pose; hidden bones and vanished pictures take no room', () => {
  puppet.goToAndStop('wave', 2);
  // Nothing draws here, so the hook is called by hand. In frame 2 the arm is at 320 / 16 = 20, and
  // the hand, 8 * .5 = 4 wide, reaches to 24.
  (puppet as unknown as { onRender(): void }).onRender();
  expect(puppet.contentBounds).toMatchObject({ x: 0, width: 24 });
  puppet.showBone('beishi', true);
  expect(puppet.contentBounds).toMatchObject({ x: -40, width: 80 });
});

test('another picture in a slot moves with its bone, at the same height', () => {
  const lantern = new Image(Texture.WHITE);
  expect(puppet.replaceSlot('hand', lantern)).toBe(true);
  expect(puppet.replaceSlot('tail', lantern)).toBe(false);
  // The hand is slot 1 in drawing order, and its arm rests at x = 10.
  expect(puppet.getChildIndex(lantern.parent!)).toBe(1);
  expect(lantern.localToGlobal().x).toBe(10);
});

test('a skeleton whose sheet lacks a picture is refused', () => {
  expect(() => new SkeletonFactory(encodeSkeleton(file), { ...sheet, frames: {} }, Texture.WHITE)).toThrow('no picture "part"');
});
