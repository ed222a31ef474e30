/*
 * Plays the bag's popups through a test player, who taps buttons, waits for a view or for an
 * answer by its number, and is then checked for labels and belongings. openBag hands out the
 * stacks and opens the bag; tests that don't need that view open their popup through BackpackCtrl.
 * Within a test the steps build on each other, so what one action leaves is what the next starts
 * from.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';

const [bag, contents, choice, popup] = ['backpackSystemUi', 'backpackGiftSJUi', 'backpackGiftSelectUi', 'backpackGetAwardTipsUi'];
const [coins, potion, pills, knapsack, invitation, weaponBox] = [4, 1002010, 1002100, 2000010, 2000080, 2000050];

async function openBag(...items: [baseId: number, quantity: number][]) {
  // Each item gets its index plus 1 as id, so no stack has the id 0 that stands for a gift outside
  // the bag further down.
  const player = await play({ coin: 0, lev: 30, items: items.map(([baseId, quantity], index) => item(index + 1, baseId, { quantity })) });
  await player.tap('cityMainUi', 'bagFunGp');
  await player.until(bag);
  return player;
}

test('a gift shows what it holds and is opened, seven of a stack at once', async () => {
  const player = await openBag([knapsack, 8], [pills, 9]);
  await player.tapRow(bag, 0, 'currView.grid');
  await player.until(contents);
  expect([player.read(contents, 'desLb'), player.read(contents, 'bar.value')]).toEqual(['使用后可获得以下全部物品。', '1']);
  // The bar starts at 1, and six taps on btn3 bring it to 7.
  for (let count = 1; count < 7; count++) await player.tap(contents, 'bar.btn3');
  await player.tap(contents, 'useBtn');
  await player.until(popup);
  // 8 - 7 leaves 1 gift, and 35 potions are 5 out of each of the seven.
  expect([player.owns(knapsack), player.owns(potion), player.sees(contents)]).toEqual([1, 35, false]);
  await player.tap(popup, 'itemScroll');
  await player.tapRow(bag, 1, 'currView.grid');
  await player.until('backpackNormalItemTips');
  await player.tap('backpackNormalItemTips', 'useBtn');
  await player.until('backpackBatchUseUi');
  // The string only makes the loop run twice. The 9 pills have become 9 + 14 = 23; two taps lower
  // the count from there to 21, and 23 - 21 leaves the 2 checked at the end.
  for (const _ of 'ab') await player.tap('backpackBatchUseUi', 'numberBar.btn2');
  await player.tap('backpackBatchUseUi', 'okBtn');
  await player.answer(17021);
  // Fourteen came out of the gifts.
  expect(player.owns(pills)).toBe(2);
});

test('the player chooses what comes out of a gift; another faction forgets the choice, and a hero needs room', async () => {
  const player = await openBag([invitation, 3]);
  const tips = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  await player.tapRow(bag, 0, 'currView.grid');
  await player.until(choice);
  const names = () => [0, 1, 2].map(index => player.read(choice, `goodsList.${index}.nameLabel`));
  const first = names();
  await player.tap(choice, 'goodsList.1');
  // This switches the faction: the names change and the choice made just before is gone, which is
  // why useBtn then brings only a message.
  await player.tap(choice, 'typeGroup.item1');
  expect(names()).not.toEqual(first);
  await player.tap(choice, 'useBtn');
  expect(tips.mock.calls).toEqual([['请选择想要的物品']]);
  await player.tap(choice, 'goodsList.0');
  expect([0, 1].map(index => player.sees(choice, `goodsList.${index}.selectImg`))).toEqual([true, false]);
  // 97 more make 100 heroes, as the player begins with 3; the new ids therefore start at 4.
  player.role.heroes.push(...Array.from({ length: 97 }, (_, index) => hero(index + 4, 103010)));
  await player.tap(choice, 'useBtn');
  // An answer does come, but it takes no gift and adds no hero: the popup is still open, with 3
  // invitations and 100 heroes.
  await player.answer(17037);
  expect([player.sees(choice), player.owns(invitation), player.role.heroes.length]).toEqual([true, 3, 100]);
  // Cutting the list to 50 makes room, and the choice, which is still in place, now goes through
  // without another tap on it.
  player.role.heroes.length = 50;
  await player.tap(choice, 'useBtn');
  await player.until(popup);
  expect([player.sees(choice), player.owns(invitation), player.role.heroes.at(-1)!.base_id]).toEqual([false, 2, 205010]);
});

test('a gift that lies elsewhere only shows what it offers', async () => {
  const player = await play();
  // With id 0 the gift is no stack of the bag, so the goods are shown but neither the factions nor
  // the button to use it.
  g.BackpackCtrl.openGSUi(g.BackpackCtrl.getIGiftData(0, weaponBox));
  await player.until(choice);
  expect([player.sees(choice, 'goodsList.0'), player.sees(choice, 'typeGroup'), player.sees(choice, 'useBtn')]).toEqual([true, false, false]);
});

test('some of a stack is sold for its price', async () => {
  const player = await openBag([potion, 10]);
  await player.tapRow(bag, 0, 'currView.grid');
  await player.until('backpackNormalItemTips');
  await player.tap('backpackNormalItemTips', 'sellBtn');
  await player.until('backpackSellGoodsUi');
  // The count starts at the whole stack; six taps bring it from 10 to 4, and 4 × 300 is the total
  // of 1200.
  for (let count = 10; count > 4; count--) await player.tap('backpackSellGoodsUi', 'bar.btn2');
  expect(['countLabel', 'priceLabel', 'totalLabel'].map(part => player.read('backpackSellGoodsUi', part))).toEqual(['4', '300', '1200']);
  await player.tap('backpackSellGoodsUi', 'okBtn');
  await player.answer(17017);
  expect([player.owns(potion), player.owns(coins)]).toEqual([6, 1200]);
});

test('equipment of low quality is sold in two taps; the player is warned before rare pieces go', async () => {
  const [green, blue, purple, orange] = [5001010, 5003010, 3313010, 3314010];
  const player = await openBag([green, 1], [blue, 1], [purple, 1], [orange, 1]);
  const [settings, alert] = ['backpackSellSettingUi', 'backpackSellAlertUi'];
  await player.tap(bag, 'tab1');
  const sell = async () => {
    await player.tap(bag, 'currView.leftBtn');
    await player.until(settings);
    await player.tap(settings, 'okBtn');
  };
  await sell();
  await player.until(alert);
  expect([player.read(alert, 'textLabel'), player.sees(alert, 'warningLabel')]).toEqual(['本次出售包含2件装备，可获得如下奖励：', false]);
  await player.tap(alert, 'okBtn');
  await player.answer(17017);
  // The settings, left as they open, take only the green and the blue piece, which bring 330 coins
  // together.
  expect([[green, blue, purple, orange].map(one => player.owns(one)), player.owns(coins)]).toEqual([[0, 0, 1, 1], 330]);
  expect(player.sees(alert)).toBe(false);
  const tips = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  // Nothing that fits the settings is left, so the second try ends in a message and the settings
  // stay open.
  await sell();
  expect([tips.mock.calls, player.sees(settings)]).toEqual([[['没有符合要求的装备']], true]);
  // Selecting everything takes in the purple and the orange piece, and with them the warning
  // appears.
  await player.tap(settings, 'allSelectCom');
  await player.tap(settings, 'okBtn');
  await player.until(alert);
  expect(player.sees(alert, 'warningLabel')).toBe(true);
});

test('pieces of a god animal become that animal, as many as are wanted but not none', async () => {
  const [pieces, animal] = [1400040, 13040040];
  const player = await play({ items: [item(1, pieces, { quantity: 95 })] });
  const view = 'backpackDebrisCompoundUi';
  g.BackpackCtrl.sDbCompUi(g.BackpackCtrl.gBagData()[0]);
  await player.until(view);
  // Each animal costs 30 pieces, so 95 allow floor(95 / 30) = 3. One tap lowers that to 2, which
  // takes 60 and leaves 35.
  await player.tap(view, 'bar.btn2');
  await player.tap(view, 'okBtn');
  await player.until(popup);
  expect([player.owns(pieces), g.BackpackCtrl.gGodData().map(one => one.base_id)]).toEqual([35, [animal, animal]]);
});
