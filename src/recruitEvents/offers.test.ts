/*
 * Plays as accounts of different age and compares the countdown on the city's offer.
 */
import { expect, test } from 'vitest';
import { play } from '../../test/player.ts';

test.each([['on his first day', 5, '2天23小时'], ['after three days', 2, undefined]])('the offer for new players, %s', async (_, day, left) => {
  const player = await play({ reg_time: new Date(2026, 0, day, 10).getTime() / 1000 });
  const offer = 'actGroup.xrscAct';
  // An offer out of sight gives undefined, which the second row expects.
  expect(player.sees('cityMainUi', offer) ? player.read('cityMainUi', `${offer}.timeTxt`) : undefined).toBe(left);
});
