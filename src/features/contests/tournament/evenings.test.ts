import { expect, test } from 'vitest';
import { nextStart, type TournamentKind } from './evenings.ts';

const at = (day: number, hour: number, minute = 0) => new Date(2026, 0, day, hour, minute).getTime() / 1000;

/** The 12th is a Monday. */
test.each<[TournamentKind, day: number, before: number, after: number]>([
  ['local', 12, 13, 13], ['local', 13, 13, 15], ['local', 14, 15, 15], ['local', 15, 15, 20], ['local', 16, 20, 20], ['local', 17, 20, 20],
  ['local', 18, 20, 20], ['cross', 12, 17, 17], ['cross', 16, 17, 17], ['cross', 17, 17, 24], ['cross', 18, 24, 24],
])('the next tournament, %s, on the %i at 20:59 and at 21:00', (kind, day, before, after) => {
  expect([at(day, 20, 59), at(day, 21)].map(now => nextStart(kind, now, at(1, 10)))).toEqual([at(before, 21), at(after, 21)]);
});

test('a server has its first one on its third day, or later', () => {
  expect([12, 11].map(day => nextStart('local', at(day, 12), at(day, 10)))).toEqual([at(15, 21), at(13, 21)]);
});
