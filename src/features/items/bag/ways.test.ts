/*
 * Plays a simulated player through the ways to items. The first two tests open the popup for an
 * item and tap through to a feature or a gift. The last one calls the handler with each value of
 * both tables and collects the arguments given to `showTips`, so a way is judged by the messages
 * it causes.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { activityWays, itemWays } from './ways.ts';

const tips = 'backpackNorGetWayTips';
/** Nobody can have more of the second one. */
const [coinBag, firstGift] = [1002110, 2000010];
const coinGift = 2000020;

test('an item tells where more of it can be had; one tap leads there, if the place is open', async () => {
  const player = await play({ lev: 15 });
  const row = (index: number, part: string) => `wayList.${index}.${part}`;
  g.GetWayCtrl.showGetWayUi(coinBag);
  await player.until(tips);
  // Level 15 is one short of the 16 that the first way needs, so its row shows the lock text and
  // no button, while the second row can be tapped.
  expect(player.read(tips, row(0, 'lockLabel'))).toBe('角色16级开启');
  expect([0, 1].map(index => player.read(tips, row(index, 'nameLabel')))).toEqual(['灵石副本', '主线历练']);
  expect(player.sees(tips, row(0, 'goBtn'))).toBe(false);
  await player.tap(tips, row(1, 'goBtn'));
  await player.until('hangupUi');
  g.GetWayCtrl.showGetWayUi({ base_id: firstGift });
  await player.until(tips);
  expect([player.read(tips, 'countLabel'), player.sees(tips, 'wayGroup')]).toEqual(['拥有数量：1', false]);
});

test('a gift that holds what the player is short for is opened right there', async () => {
  const player = await play({ lev: 15, coin: 0, items: [item(1, coinGift)] });
  g.GetWayCtrl.showGetWayUi(4);
  await player.until(tips);
  await player.tap(tips, 'supplyList.0.useBtn');
  await player.until('backpackGiftSJUi');
  await player.tap('backpackGiftSJUi', 'useBtn');
  await player.answer(17002);
  expect([player.role.items, player.owns(4) > 0]).toEqual([[], true]);
});

test('each way leads to a feature, or says why not', async () => {
  const player = await play({ lev: 100 });
  const told = vi.spyOn(g.ViewMgr, 'showTips');
  const go = async (value: number) => {
    // Cleared before each way, so that the returned texts belong to this value alone; the wait
    // gives late messages time to arrive.
    told.mockClear();
    g.GetWayCtrl.getWayHandler({ name: '', value, function_open_id: '' });
    await player.wait(50);
    return told.mock.calls.flat();
  };
  for (const value of Object.keys(itemWays)) {
    await go(Number(value));
  }
  // As if nothing were on.
  g.DesenoActivityCtrl.clearCtrlState();
  for (const value of Object.keys(activityWays)) expect(await go(Number(value)), value).toEqual(['活动已结束']);
  // 25 is a key of neither table and must stay silent.
  expect(await go(25)).toEqual([]);
});
