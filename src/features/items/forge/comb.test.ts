import { expect, test } from 'vitest';
import { findPart } from '../../../../test/parts.ts';
import { type Player, play } from '../../../../test/player.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { coinText } from './CbAuEqUi.ts';

const hub = 'combSystemUi';
const award = 'backpackGetAwardTipsUi';
const coin = 4;
/** Weapons from the lowest tier up; seals of the first and of the second faction; silk bags. */
const [bamboo, stone, river] = [5001010, 5002010, 5003010];
/** A hat of the second tier. */
const stoneHat = 5002030;
const [seal, betterSeal, otherSeal, betterOther] = [2210310, 2210410, 2210320, 2210420];
const [chain, wait, horn, back] = [9060010, 9060020, 9060030, 9060040];

/** Pieces lie singly. */
const pieces = (...counts: [baseId: number, count: number][]) =>
  counts.flatMap(([baseId, count]) => Array<number>(count).fill(baseId)).map((baseId, index) => item(index + 1, baseId));

const preview = (player: Player) => ['targetName', 'matLab', 'numtxt', 'moneyLabel'].map(part => player.read(hub, part));

async function openForge(player: Player) {
  g.CombCtrl.openCombUi();
  await player.until(hub);
}

test('three weapons make a better one, several at a time, and the show ends with what has come of it', async () => {
  const player = await play({ lev: 20, coin: 100_000, items: pieces([bamboo, 7], [stone, 2]) });
  await openForge(player);
  expect(player.sees(hub, 'tabGroup')).toBe(false);
  expect(preview(player)).toEqual(['白石刀', '7/3', '2', `${2 * 1056}`]);
  expect(['tab0', 'tab1'].map(tab => player.sees(hub, `${tab}.redImg`))).toEqual([true, false]);
  await player.tap(hub, 'btn2');
  expect(player.read(hub, 'moneyLabel')).toBe('1056');
  await player.tap(hub, 'btn3');
  await player.tap(hub, 'hechengBtn');
  await player.answer(17050);
  await player.tap(hub, 'hechengBtn');
  expect(g.ViewMgr.viewIsVisible(award)).toBe(false);
  await player.until(award);
  expect([bamboo, stone, coin].map(id => player.owns(id))).toEqual([1, 4, 100_000 - 2 * 1056]);
  expect(preview(player)).toEqual(['白石刀', '1/3', '0', '0']);
});

test('the forge opens where something can be made: on hats, and on the one that there is enough for', async () => {
  const player = await play({ lev: 20, coin: 100_000, items: pieces([bamboo, 2], [stoneHat, 3]) });
  await openForge(player);
  expect(['tab0', 'tab2'].map(tab => (findPart(player.stage, hub, tab) as RadioButton).selected)).toEqual([false, true]);
  expect(preview(player).slice(1, 3)).toEqual(['3/3', '1']);
});

test('what was chosen stays while the list is scrolled and the bag changes', async () => {
  const player = await play({ lev: 20, coin: 100_000, items: pieces([bamboo, 3], [stone, 9]) });
  await openForge(player);
  await player.tap(hub, 'goodsList.1.upGroup');
  expect(preview(player).slice(0, 3)).toEqual(['寒江短剑', '9/3', '3']);
  await player.tap(hub, 'btn2');
  const scroller = findPart(player.stage, hub, 'goodsList')!.parent as Scroller;
  for (const place of [240, 0]) {
    scroller.scrollV = place;
    await player.wait(100);
  }
  expect(player.read(hub, 'numtxt')).toBe('2');
  player.role.gain([{ base_id: stone, num: 3 }]);
  player.tell();
  await player.answer(17001);
  expect(preview(player).slice(0, 3)).toEqual(['寒江短剑', '12/3', '4']);
});

test('one tap makes all there is, tier by tier: what comes out of one counts for the next', async () => {
  const player = await play({ lev: 20, coin: 100_000, items: pieces([bamboo, 7], [stone, 1]) });
  await openForge(player);
  await player.tap(hub, 'autoBtn');
  await player.until('combEquipAutoUi');
  expect(player.read('combEquipAutoUi', 'descLabel')).toBe(`${2 * 1056 + 1801}以及材料合成以下装备`);
  await player.tap('combEquipAutoUi', 'hechengBtn');
  await player.until(award);
  expect([bamboo, stone, river].map(id => player.owns(id))).toEqual([1, 0, 1]);
  await player.wait(1000);
  g.ViewMgr.closeView(award);
  await player.tap(hub, 'autoBtn');
  await player.until('combEquipAutoUi');
  expect(player.read('combEquipAutoUi', 'gotoTxt')).toContain('当前没有可合成的装备');
});

test('seals are combined by faction; those that have grown are no material', async () => {
  const items = pieces([seal, 9], [otherSeal, 4]);
  items[0].exattr = [{ type: 3, target: 0, value: 2, desc: '' }];
  const player = await play({ lev: 75, coin: 250_000, items });
  await openForge(player);
  await player.tap(hub, 'itemGroup2');
  expect(['cp5', 'cp9'].map(part => player.read(hub, part))).toEqual(['8/4', '200000']);
  await player.tap(hub, 'cp7');
  await player.until(award);
  expect([seal, betterSeal].map(id => player.owns(id))).toEqual([1, 2]);
  await player.wait(1000);
  g.ViewMgr.closeView(award);
  await player.tap(hub, 'cp10.parent.tab1');
  await player.tap(hub, 'cp7');
  await player.answer(17050);
  expect([player.owns(otherSeal), player.owns(betterOther)]).toEqual([4, 0]);
});

test('three silk bags of the player make the one that he wants', async () => {
  const player = await play({ lev: 90, coin: 15_000_000, items: pieces([chain, 2], [wait, 2]) });
  await openForge(player);
  await player.tap(hub, 'itemGroup2');
  await player.tap(hub, 'tjBtn.parent.goodsList.0.item3');
  expect(player.read(hub, 'tjBtn.parent.nameLabel')).toBe('背水阵');
  await player.tap(hub, 'tjBtn.parent.item1');
  const choice = 'combSilkChoiceUi';
  await player.until(choice);
  for (const row of [0, 1, 2, 3]) await player.tapRow(choice, row);
  expect(player.read(choice, 'numLabel')).toBe('（已选择：3/3）');
  await player.tap(choice, 'btn');
  await player.wait(700);
  await player.tap(hub, 'tjBtn.parent.hechengBtn');
  await player.until(award);
  expect([chain, wait, horn, back, coin].map(id => player.owns(id))).toEqual([0, 1, 0, 1, 5_000_000]);
});

test('who leaves the forge by another way finds no silk bags chosen when he comes back', async () => {
  const player = await play({ lev: 90, coin: 15_000_000, items: pieces([chain, 3]) });
  await openForge(player);
  await player.tap(hub, 'itemGroup2');
  await player.tap(hub, 'tjBtn.parent.item1');
  await player.until('combSilkChoiceUi');
  for (const row of [0, 1, 2]) await player.tapRow('combSilkChoiceUi', row);
  await player.tap('combSilkChoiceUi', 'btn');
  await player.wait(700);
  g.ViewMgr.closeAllView();
  await openForge(player);
  await player.tap(hub, 'itemGroup2');
  await player.tap(hub, 'tjBtn.parent.hechengBtn');
  await player.wait(500);
  expect(player.owns(chain)).toBe(3);
});

test.each([[99_999, '99999'], [100_000, '10万'], [99_999_999, '9999万'], [123_456_789, '1亿']])('%i coins are told as %s', (coins, text) => {
  expect(coinText(coins)).toBe(text);
});
