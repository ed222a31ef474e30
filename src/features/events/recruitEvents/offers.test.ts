import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { EventName } from '../../../core/lists/EventName.ts';

test.each([['on his first day', 5, '2天13小时'], ['after three days', 2, undefined]])('the offer for new players, %s', async (_, day, left) => {
  const player = await play({ reg_time: new Date(2026, 0, day, 10).getTime() / 1000 });
  // Its button waits for the screen that it opens.
  Object.assign(g.SwingGiftCtrl, { openXrscActUi() {} });
  g.GlobalCtrl.sendGlobalEvent(EventName.FEATURES_THERE);
  const offer = 'actGroup.xrscAct';
  expect(player.sees('cityMainUi', offer) ? player.read('cityMainUi', `${offer}.timeTxt`) : undefined).toBe(left);
});
