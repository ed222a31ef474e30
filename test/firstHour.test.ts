import { expect, test } from 'vitest';
import { play } from '../bench/pace/month.ts';

test('whoever plays on in the first hour comes far, but not to the stages of the next days', async () => {
  const hours = await Promise.all([1, 2, 3, 4, 5, 6, 7, 8, 9].map(seed => play(0, seed)));
  /** Of most players. */
  const stageAfter = (minutes: number) =>
    hours.map(moments => moments.get(`${minutes} min`)!.has.stage).toSorted((one, other) => one - other)[4];
  expect(stageAfter(10)).toBeGreaterThan(10);
  expect(stageAfter(30)).toBeGreaterThan(25);
  expect(stageAfter(60)).toBeGreaterThan(35);
  // He may stand before the fiftieth, which waits for the next day.
  expect(stageAfter(60)).toBeLessThanOrEqual(50);
});
