import { expect, test, vi } from 'vitest';
import { type Player, play } from '../../../../../test/player.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';
import { BAGREDEQUIP_SGC, BAGREDMAIN_SGC, BAGREDPAGE_SGC, BAGREDSP_SGC } from '../../../../core/lists/BackpackConst.ts';
import type { BagSysUi } from './BagSysUi.ts';

const bag = 'backpackSystemUi';
const [potion, sword, seal, gift] = [1002100, 3313010, 2210310, 2000010];
/** Pieces of heroes, from the rarest on: of the first and the last 50 and 30 make one. */
const [red, orange, purple] = [4205010, 4204030, 4203010];

/** The base ids that the open page shows, and how many cells. */
function shown(): [ids: number[], cells: number] {
  const { source } = (g.ViewMgr.getViewByName(bag) as BagSysUi & { currView: any }).currView.cells;
  return [source.flatMap((one: any) => one.base_id ?? []), source.length];
}

async function openBag(player: Player) {
  await player.tap('cityMainUi', 'bagFunGp');
  await player.until(bag);
}

test('the bag shows page by page what the player has, and what comes to it; it leads back to the city', async () => {
  const player = await play({ items: [item(1, potion, { quantity: 3 }), item(2, seal), item(3, sword), item(4, gift), item(5, purple)] });
  await openBag(player);
  expect(shown()).toEqual([[potion, gift], 30]);
  await player.tap(bag, 'tab1');
  expect(shown()).toEqual([[sword, seal], 30]);
  player.role.gain([{ base_id: sword, num: 28 }]);
  player.tell();
  await player.wait(200);
  expect(shown()[1]).toBe(35);
  expect(player.sees(bag, 'currView.emptyLabel')).toBe(false);
  player.role.items = player.role.items.filter(({ base_id }) => base_id !== purple);
  player.tell();
  await player.tap(bag, 'tab2');
  await player.wait(200);
  expect(player.read(bag, 'currView.emptyLabel')).toBe('尚无修士碎片，招募与修士副本可得');
  await player.tap(bag, 'tab0');
  await player.tapRow(bag, 0, 'currView.grid');
  await player.until('backpackNormalItemTips');
  await player.tap('backpackNormalItemTips', 'useBtn');
  await player.until('backpackBatchUseUi');
  await player.tap('backpackBatchUseUi', 'closeBtn');
  await player.tap(bag, 'closeBtn');
  await player.until('cityMainUi');
  expect(player.sees(bag)).toBe(false);
});

test('what suffices for a hero is marked, stands first, and is combined by one tap', async () => {
  const player = await play({ items: [item(1, purple, { quantity: 70 }), item(2, red, { quantity: 49 }), item(3, orange)] });
  const lit = () => [BAGREDMAIN_SGC, BAGREDSP_SGC, BAGREDPAGE_SGC, BAGREDEQUIP_SGC].map(name => g.RedCtrl.getRedDotIsShow(name));
  expect(lit()).toEqual([true, true, false, false]);
  await openBag(player);
  await player.tap(bag, 'tab2');
  expect(shown()[0]).toEqual([purple, red, orange]);
  await player.tap(bag, 'currView.leftBtn');
  await player.answer(17051);
  await player.wait(200);
  expect([player.owns(purple), player.role.heroes.length, lit()]).toEqual([10, 5, [false, false, false, false]]);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  await player.tap(bag, 'currView.leftBtn');
  expect(tips.mock.calls).toEqual([['数量不足']]);
  player.role.gain([{ base_id: red, num: 1 }]);
  player.tell();
  await player.wait(200);
  expect([lit(), shown()[0]]).toEqual([[true, true, false, false], [red, orange, purple]]);
});

test('an item with a mark is in view as soon as the bag opens, however much lies before it', async () => {
  const [voucher, pouch] = [1000160, 1002110];
  const player = await play({ items: [...Array.from({ length: 60 }, (_, index) => item(index + 1, voucher)), item(99, pouch)] });
  await openBag(player);
  expect(player.sees(bag, 'currView.grid.60.item')).toBe(true);
});

test('the book of jade shows all pieces of each kind, the largest ids first', async () => {
  const player = await play();
  g.BackpackCtrl.opYsBkUi();
  await player.until('ysBkui');
  const name = (row: string) => player.read('ysBkui', `bookList.${row}.nameLabel`);
  expect([name('0.jadeList.0'), name('0.jadeList.1')]).toEqual(['荒木真禁', '荒木残禁']);
  await player.tap('ysBkui', 'tabGroup.tabList.1');
  expect(name('0.jadeList.0')).toBe('破灭真禁');
});
