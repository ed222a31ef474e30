import { expect, onTestFinished, test, vi } from 'vitest';
import { NearLine } from '../../test/line.ts';
import { play, type Player } from '../../test/player.ts';
import type { Role } from '../../zone/role.ts';
import { item } from '../../zone/rules/items.ts';
import { g } from '../core/g.ts';
import { marketTab, refreshShopType } from '../core/lists/ShopConst.ts';

/** In ms: a second tap comes before the zone has heard of the first. */
const delay = 400;
const factionToken = 1000120;

function slowDown() {
  const { send } = NearLine.prototype;
  const late = vi.spyOn(NearLine.prototype, 'send').mockImplementation(function (this: NearLine, bytes) {
    setTimeout(() => send.call(this, bytes), delay);
  });
  onTestFinished(() => late.mockRestore());
}

async function chooseFaction(player: Player) {
  g.GnrlCtrl.openMainUi();
  await player.until('generalOfficeSystemUi');
  await player.tap('generalOfficeSystemUi', 'pageGroup.item1.itemGroup');
}

async function openQuickIdling(player: Player) {
  await player.tap('mainUpUi', 'funcBtn7');
  await player.until('hangupUi');
  await player.tap('hangupUi', 'gainHgRect');
  await player.until('hgRevenueUi');
  await player.tap('hgRevenueUi', 'quickFightBtn');
}

test.each<[view: string, button: string, open: (player: Player) => unknown, times: (role: Role) => number]>([
  ['hgQuickUi', 'btnFree', openQuickIdling, role => role.quick_idles.times],
  ['marketUi', 'refreshGroup', () => g.ShopCtrl.openMarketUi(marketTab.Spirit), role => role.drawn_shops[refreshShopType.Spirit]!.freeUsed],
  ['generalOfficeSystemUi', 'pageGroup.zhaohuanBtn', chooseFaction, role => 3 - role.count(factionToken)],
])('who taps twice on a slow line is served once: %s', async (view, button, open, times) => {
  const player = await play({ lev: 60, stage: 80, gold: 5000, items: [item(1, factionToken, { quantity: 3 })] });
  await open(player);
  await player.until(view);
  slowDown();
  await player.tap(view, button);
  await player.tap(view, button);
  await player.wait(3 * delay);
  expect([times(player.role), player.role.gold]).toEqual([1, 5000]);
});
