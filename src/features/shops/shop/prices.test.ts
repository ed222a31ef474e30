import { expect, test } from 'vitest';
import { mostOf, priceOf, tierFor, tiersOf } from './prices.ts';

const tiers = (...bounds: [number, number][]) => tiersOf(bounds.map(([min_count, max_count]) => ({ min_count, max_count })));

test.each([
  ['in each range', tiers([10, 99], [0, 4], [5, 9]), [3, 5, 20], [0, 5, 10]],
  ['beyond all ranges, and in gaps', tiers([1, 4], [8, 9]), [0, 6, 50], [8, 8, 8]],
  ['where ranges overlap', tiers([0, 10], [5, 20]), [4, 7], [0, 5]],
])('the price %s', (_, all, counts, expected) => {
  expect(counts.map(count => tierFor(all, count)!.min_count)).toEqual(expected);
});

test('the last limit sets the price, the nearest one the number', () => {
  const all = tiers([0, 1], [2, 5], [6, 99]);
  const counts = { today_buy_count: 0, today_buy_count_max: 2, week_buy_count: 4, week_buy_count_max: 10, total_buy_count: 50 };
  expect([priceOf(all, counts)!.min_count, mostOf(all, counts)]).toEqual([2, 2]);
  expect([priceOf(all, {})!.min_count, mostOf(all, {}), priceOf([], {}), mostOf([], {})]).toEqual([6, 99, undefined, 999]);
});
