import { expect, test } from 'vitest';
import { Group } from '../src/engine/display/Group.ts';
import { resources } from '../src/engine/resources/ResourceManager.ts';
import { startTick } from '../src/engine/ticker.ts';
import { tween } from '../src/engine/tween.ts';
import { ArrayCollection } from '../src/engine/ui/ArrayCollection.ts';
import { ItemRenderer } from '../src/engine/ui/ItemRenderer.ts';
import { List } from '../src/engine/ui/List.ts';
import { Scroller } from '../src/engine/ui/Scroller.ts';
import { openGame } from './player.ts';

/** A row with a button. */
class GoodsRow extends ItemRenderer<string> {
  constructor() {
    super();
    const buyBtn = this.addChild(new Group());
    Object.assign(this, { width: 600, height: 100 });
    Object.assign(buyBtn, { name: 'buyBtn', x: 500, width: 100, height: 100, touchEnabled: true });
    buyBtn.addEventListener('tap', () => bought.push(this.data));
  }
}

const bought: string[] = [];

test('what lies far down a list is scrolled to and tapped; what cannot be tapped says why', async () => {
  const player = await openGame();
  const shop = player.stage.addChild(new Scroller());
  const list = new List();
  list.itemRenderer = GoodsRow;
  list.dataProvider = new ArrayCollection(Array.from({ length: 300 }, (_, index) => `goods ${index}`));
  Object.assign(shop, { name: 'shopUi', width: 600, height: 800, viewport: list });
  Object.assign(list, { name: 'list' });
  await player.tap('shopUi', 'list.250.buyBtn');
  await player.tap('shopUi', 'list.3.buyBtn');
  await player.tapRow('shopUi', 299);
  expect([bought, list.selectedIndex]).toEqual([['goods 250', 'goods 3'], 299]);
  await expect(player.tapRow('shopUi', 300)).rejects.toThrow('shopUi.list has only 300 rows');
  await expect(player.tap('shopUi', 'list.299.sellBtn')).rejects.toThrow('shopUi has no list.299.sellBtn');
  player.stage.addChild(Object.assign(new Group(), { name: 'tipUi', width: 720, height: 1280, touchEnabled: true }));
  await expect(player.tapRow('shopUi', 299)).rejects.toThrow("can't be tapped: tipUi covers it");
});

test('an error in the game is a complaint, and a game that is over stays silent in the next', async () => {
  const first = await openGame();
  const heard: string[] = [];
  resources.addEventListener('groupComplete', () => heard.push('group'));
  startTick(() => {
    heard.push('tick');
    throw new Error('stumbled');
  });
  tween({}).wait(500).call(() => heard.push('tween'));
  await first.wait(20);
  // The game complains at once, and the operator as soon as he has heard of it.
  while (first.complaints.length < 2) await new Promise(setImmediate);
  expect(first.complaints.splice(0)).toEqual([expect.stringContaining('stumbled'), expect.stringContaining('reports')]);
  await first.close();
  await (await openGame()).wait(1000);
  expect(heard).toEqual(['tick']);
});
