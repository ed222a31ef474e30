/*
 * Checks which rewards show, when and in what form. gain plays the zone and pushes a notice, watch
 * records popup and float events in one array, and the first tests compare that array with what
 * each type of notice has to bring. The later ones look at the popup itself: how its cells turn
 * up, how it closes, and when it stays away.
 */
import { expect, test, vi } from 'vitest';
import { type Player, play } from '../../../../test/player.ts';
import { push } from '../../../../zone/desk.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { FLOATING_ITEM_EVT, getAwardTipsType, REWARD_POPUP_EVT } from '../../../core/lists/BackpackConst.ts';
import type { BagGAwItem } from './BagGAwItem.ts';

const popup = 'backpackGetAwardTipsUi';
const [token, potion, swapToken, jade, gift] = [1000080, 1002100, 1000130, 18, 2000010];

type Reward = [baseId: number, num: number];

/** The zone tells of a reward. */
async function gain(player: Player, notice_type: number, ...rewards: Reward[]) {
  // The pause gives the client time to take in the notice; without it a check could run before any
  // event has been sent.
  push(player.role, 17021, { notice_type, list: rewards.map(([base_id, num]) => ({ base_id, num })) });
  await player.wait(100);
}

/** What shows from now on: "popup" or "float", with base ids and counts. */
function watch(): unknown[] {
  // The listeners go on writing to this array after it is returned, so a caller empties it with
  // splice(0) between steps, or earlier events would be compared again.
  const shown: unknown[] = [];
  g.BackpackCtrl.addEventListener(REWARD_POPUP_EVT, event => shown.push(['popup', ...event.getData().goodsList.map(one => [one.base_id, one.num])]));
  g.BackpackCtrl.addEventListener(FLOATING_ITEM_EVT, event => shown.push(['float', [event.getData().base_id, event.getData().count]]));
  return shown;
}

test('a reward shows at once, or waits for the feature that asked for it and then shows once', async () => {
  const player = await play();
  const { BackpackCtrl: bag } = g;
  const shown = watch();
  const [popped, floated] = [['popup', [token, 2]], ['float', [token, 2]]];
  // Each entry is a type followed by the events it must cause, in their order: 3 floats first and
  // then pops up, while 0 and 20 cause nothing.
  const atOnce: [type: number, ...shown: unknown[]][] = [[0], [1, popped], [2, floated], [3, floated, popped], [9, popped], [16, floated], [20]];
  for (const [type, ...expected] of atOnce) {
    await gain(player, type, [token, 2]);
    expect(shown.splice(0), `type ${type}`).toEqual(expected);
  }
  const later: [type: number, show: () => void, shown?: unknown][] = [
    [4, () => bag.showFightEndReward()], [5, () => bag.showGenerEffectEndReward()], [6, () => bag.showHeroResolveReward()],
    [7, () => bag.showCombEndReward()], [8, () => bag.showTreasureEndReward({ type: 1, num: 2 })], [12, () => bag.showAdventureReward()],
    ...[11, 15, 18].map((type): [number, () => void] => [type, () => bag.showMidAutumnEndReward()]),
    [13, () => bag.showArrowEndReward()], [14, () => bag.showSdgcEndReward(), floated], [17, () => bag.showDiceRw()],
    [19, () => bag.openRewardUi(19)],
  ];
  // All of them are sent before the first is released, which shows that none appears by itself and
  // that different keepers don't disturb each other.
  for (const [type] of later) await gain(player, type, [token, 2]);
  expect(shown).toEqual([]);
  // 11, 15 and 18 share one kept reward, where the last replaces those before. Only 18 is tried,
  // since one release empties the place for all three.
  for (const [type, show, expected = popped] of later.filter(([type]) => type !== 11 && type !== 15)) {
    // The first call hands over the reward and deletes it, so the second finds nothing and adds no
    // event.
    show();
    show();
    expect(shown.splice(0), `type ${type}`).toEqual([expected]);
  }
});

test('rewards of a chain of battles add up; those of a summon are sorted, with what every summon brings last', async () => {
  const player = await play();
  const shown = watch();
  await gain(player, 10, [token, 5], [potion, 2], [token, 1]);
  await gain(player, 10, [token, 3], [gift, 1]);
  // The first list is kept as it came, with the token in it twice. The second adds to the first
  // match, 5 + 3 = 8, so the other token entry stays at 1, and the gift is appended.
  expect(g.BackpackCtrl.gEndFightRw()).toEqual([[token, 8], [potion, 2], [token, 1], [gift, 1]].map(([base_id, num]) => ({ base_id, num })));
  await gain(player, 5, [swapToken, 1], [token, 2], [jade, 4], [swapToken, 2], [potion, 1], [987654, 1]);
  g.BackpackCtrl.showGenerEffectEndReward();
  // 987654 has no item row and drops out. The swap tokens become 1 + 2 = 3, and each part is
  // ordered by falling id: 1002100 before 1000080, then 1000130 before 18.
  expect(shown).toEqual([['popup', [potion, 1], [token, 2], [swapToken, 3], [jade, 4]]]);
});

test('what a gift held turns up cell by cell; a tap closes the popup', async () => {
  const player = await play({ items: [item(1, gift)] });
  g.BackpackCtrl.useGoods(gift, 1, 1);
  await player.until(popup);
  const cells = () => (g.ViewMgr.getViewByName(popup) as unknown as { goodsGroup: { children: BagGAwItem[] } }).goodsGroup.children;
  const count = cells().length;
  expect(count).toBeGreaterThan(2);
  // Some cells are still hidden at this point, so this has to be checked before the wait, which
  // allows 200 ms for each cell.
  expect(cells().filter(one => one.visible).length).toBeLessThan(count);
  await player.wait(count * 200);
  expect(cells().every(one => one.visible && one.item.visible)).toBe(true);
  await player.tap(popup, 'itemScroll');
  expect(player.sees(popup)).toBe(false);
});

test('a reward that comes while a story is told blocks no later one', async () => {
  const player = await play();
  // Here only the story counts as visible. Once the mock is restored, the same notice has to open
  // the popup, so the first one must leave nothing behind that holds it back.
  const isVisible = vi.spyOn(g.ViewMgr, 'viewIsVisible').mockImplementation(name => name === 'guideStoryUi');
  await gain(player, 1, [token, 1]);
  isVisible.mockRestore();
  expect(player.sees(popup)).toBe(false);
  await gain(player, 1, [token, 1]);
  expect(player.sees(popup)).toBe(true);
});

test('what a roll of the dice has brought leaves the way on in sight', async () => {
  const player = await play();
  g.BackpackCtrl.showAwGUi([{ base_id: token, num: 1 }], getAwardTipsType.dice);
  await player.until(popup);
  await player.wait(1000);
  expect([player.sees(popup, 'rightBtn'), player.sees(popup, 'leftBtn')]).toEqual([true, false]);
});
