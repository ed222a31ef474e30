import { expect, test } from 'vitest';
import { Ease } from './ease.ts';

test.each(Object.entries(Ease))('%s goes from 0 to 1 without a jump', (name, ease) => {
  expect(ease(0)).toBeCloseTo(0);
  expect(ease(1)).toBeCloseTo(1);
  if (name.endsWith('InOut')) expect(ease(.5)).toBeCloseTo(.5);
  for (let share = .001; share <= 1; share += .001) expect(Math.abs(ease(share) - ease(share - .001))).toBeLessThan(.05);
});
