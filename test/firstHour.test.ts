import { expect, test } from 'vitest';
import { play } from '../bench/pace/month.ts';

test('whoever plays on in the first hour comes far, but not to the stages of the next days', async () => {
  for (const seed of [1, 2, 3, 4, 5]) {
    const rows = await play(0, seed);
    const stageAfter = (minutes: number) => rows.get(`${minutes} min`)!.stage;
    expect(stageAfter(10)).toBeGreaterThan(10);
    expect(stageAfter(30)).toBeGreaterThan(22);
    expect(stageAfter(60)).toBeGreaterThan(32);
    expect(stageAfter(60)).toBeLessThan(49);
  }
});
