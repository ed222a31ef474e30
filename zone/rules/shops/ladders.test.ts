import { expect, test } from 'vitest';
import { dayReached, Ladder } from './ladders.ts';

const ladder = new Ladder([{ id: 7, day: 1 }, { id: 8, day: 2 }, { id: 9, day: 3 }], ({ day }) => day);

test('a rung is taken once, and only when it is reached; all that are due go together', () => {
  const taken: number[] = [];
  expect(ladder.take(undefined, taken)).toEqual([]);
  expect(ladder.take(1, taken, 8)).toEqual([]);
  expect(ladder.take(2, taken, 8)).toEqual([{ id: 8, day: 2 }]);
  expect(ladder.take(2, taken, 8)).toEqual([]);
  expect(ladder.take(3, taken).map(({ id }) => id)).toEqual([7, 9]);
  expect(ladder.isDone(taken)).toBe(true);
});

test('a schedule bought late in the evening goes on at midnight', () => {
  const bought = Date.parse('2026-03-01T23:30:00+08:00') / 1000;
  const dayAt = (time: string) => dayReached(bought, Date.parse(time));
  expect([dayAt('2026-03-01T23:59:59+08:00'), dayAt('2026-03-02T00:00:00+08:00'), dayAt('2026-03-04T12:00:00+08:00')]).toEqual([1, 2, 4]);
  expect(dayReached(0, Date.now())).toBe(undefined);
});
