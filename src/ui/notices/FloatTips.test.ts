/*
 * Runs the game on a hand-driven clock and checks when floating tips appear, stack and vanish.
 * Each test calls `open` for a new game, queues tips through `g.ViewMgr.showTips`, lets time pass
 * with `wait`, and then reads the layer's children.
 */
import { expect, test, vi } from 'vitest';
import { loadLaterRooms } from '../../core/doors.ts';
import { g } from '../../core/g.ts';
import { endGame } from '../../engine/end.ts';
import { Stage } from '../../engine/Stage.ts';
import { clock } from '../../engine/ticker.ts';
import { startGame } from '../../game.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import type { BagItemDropOutNode } from './BagItemDropOutNode.ts';
import type { FloatTips, MainStrTips } from './FloatTips.ts';
import 'virtual:theme';

/** A game on a clock of its own, with the layer of tips. */
async function open() {
  endGame();
  let now = 0;
  clock.now = () => now;
  const stage = new Stage(720, 1280);
  startGame(stage);
  await loadLaterRooms();
  g.GameWorld.startEnterWorld();
  // Keeps the icons of dropped items from being loaded.
  vi.spyOn(g.ResMgr, 'loadRemoteIcon').mockReturnValue();
  const wait = (ms: number) => {
    // One frame for every 20 ms: `wait(100)` from 0 draws at 0, 20, 40, 60 and 80 and leaves the
    // clock at 100, where the next wait begins.
    for (const end = now + ms; now < end; now += 20) stage.frame();
  };
  return { stage, wait, layer: () => g.ViewMgr.maxUpNode!.children[0] as FloatTips };
}

test('texts come one after another, push the earlier ones up, fade, and take their layer along', async () => {
  const { stage, wait, layer: find } = await open();
  for (const text of ['开', '放\n了', '吗']) g.ViewMgr.showTips(text);
  const layer = find();
  const shown = () => (layer.strGroup.children as MainStrTips[]).map(one => one.lblTips.text);
  wait(100);
  expect(shown()).toEqual(['开']);
  wait(1100);
  expect(shown()).toEqual(['开', '放\n了', '吗']);
  const [first, second, third] = layer.strGroup.children;
  // Each text ends where the next begins and the last ends at 0, so the two-line text pushes by
  // its full height.
  expect([first.y + first.height, second.y + second.height, third.y + third.height]).toEqual([second.y, third.y, 0]);
  wait(1000);
  expect(shown()).toEqual(['放\n了', '吗']);
  // A new one keeps the layer.
  g.ViewMgr.showTips('好');
  wait(2300);
  expect([shown(), layer.stage]).toEqual([[], stage]);
  wait(200);
  expect(layer.stage).toBeNull();
});

test('what waits to be told already is told once', async () => {
  const { wait, layer: find } = await open();
  // The first is shown at once and no longer waits; the second waits, so the third is dropped as
  // its double.
  for (const text of ['添加成功', '添加成功', '添加成功', '已满']) g.ViewMgr.showTips(text);
  wait(1600);
  expect((find().strGroup.children as MainStrTips[]).map(one => one.lblTips.text)).toEqual(['添加成功', '添加成功', '已满']);
});

test('items rain down five a second, each above the next; the layer waits for the last of both kinds', async () => {
  const { stage, wait, layer: find } = await open();
  const propsVo = { name: '雪莲', color: 2, icon: 'lotus-flower_silver' } as ItemRow;
  for (const count of [1, 2, 3, 4, 5, 6, 7, 8, 9, -1]) g.ViewMgr.showTips({ base_id: 1002060, count, propsVo });
  const layer = find();
  const drops = () => layer.dropOutGroup.children as BagItemDropOutNode[];
  // The node and its inner group both move, so the visible height is the sum of the two.
  const places = () => drops().map(one => one.y + one.tweenGroup.y);
  wait(100);
  expect(drops().map(one => one.lblInfo.text)).toEqual(['x1']);
  expect(drops()[0].tweenGroup.scaleX).toBeLessThan(2);
  wait(1300);
  // At one per 200 ms, those of 0 to 1200 have come by 1400.
  expect(drops().length).toBe(7);
  const heights = places();
  // Stops before the seventh, which has only just come in.
  for (let i = 1; i < 6; i++) expect(heights[i] - heights[i - 1]).toBeGreaterThanOrEqual(60);
  wait(600);
  // After 2000 ms all ten have come and the first three are gone; a loss shows its minus sign
  // without the "x".
  expect(drops().map(one => one.lblInfo.text)).toEqual(['x4', 'x5', 'x6', 'x7', 'x8', 'x9', '-1']);
  g.ViewMgr.showTips('满载而归');
  wait(2300);
  // The drops are gone, but the text queued at 2000 ms still holds the layer.
  expect([drops().length, layer.stage]).toEqual([0, stage]);
  wait(200);
  expect(layer.stage).toBeNull();
});
