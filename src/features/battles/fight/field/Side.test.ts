import { beforeEach, expect, test } from 'vitest';
import { endGame } from '../../../../engine/end.ts';
import { clock, tick } from '../../../../engine/ticker.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { Side } from './Side.ts';

let now = 0;
beforeEach(() => {
  endGame();
  clock.now = () => now;
});

const pass = (ms: number) => {
  for (const end = now + ms; now < end; now += 100) tick();
};

const animal = (baseId: number) => ({
  isGone: false, getFightAttri: () => baseId, removeFromParent() {}, resetAllCallBack() {}, destroy() { this.isGone = true; },
});

test('an animal waits a while for another battle, and is given up if none has called for it', () => {
  const side = new Side();
  const [called, forgotten] = [animal(1), animal(2)];
  for (const one of [called, forgotten]) side.animals.add(one as unknown as BonesActor);
  side.parkAnimals();
  pass(5000);
  expect(side.takeParked(1)).toBe(called);
  pass(6000);
  expect([called.isGone, forgotten.isGone]).toEqual([false, true]);
  expect(side.takeParked(2)).toBeUndefined();
});
