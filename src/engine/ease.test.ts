/*
 * Samples each curve in Ease for its ends, its middle where it is symmetric, and sudden jumps.
 */
import { expect, test } from 'vitest';
import { Ease } from './ease.ts';

test.each(Object.entries(Ease))('%s goes from 0 to 1 without a jump', (name, ease) => {
  expect(ease(0)).toBeCloseTo(0);
  expect(ease(1)).toBeCloseTo(1);
  if (name.endsWith('InOut')) expect(ease(.5)).toBeCloseTo(.5);
  const steps = Array.from({ length: 1000 }, (_none, i) => Math.abs(ease((i + 1) / 1000) - ease(i / 1000)));
  // circOut comes closest to the limit: its first step covers about .045.
  expect(Math.max(...steps)).toBeLessThan(.05);
});
