import { expect, test } from 'vitest';
import { g } from '../../core/g.ts';
import { Stage } from '../../engine/Stage.ts';
import { clock } from '../../engine/ticker.ts';
import { startGame } from '../../game.ts';
import type { FloatTips, MainStrTips } from './FloatTips.ts';
import 'virtual:theme';
import 'virtual:other-skins';

test('tips come one after another, push the earlier ones up, fade, and take their layer along', () => {
  let now = 0;
  clock.now = () => now;
  const stage = new Stage(720, 1280);
  startGame(stage);
  g.GameWorld.startEnterWorld();
  const wait = (ms: number) => {
    for (const end = now + ms; now < end; now += 20) stage.frame();
  };
  for (const text of ['开', '放\n了', '吗']) g.ViewMgr.showTips(text);
  const [layer] = g.ViewMgr.maxUpNode!.children as FloatTips[];
  const shown = () => (layer.strGroup.children as MainStrTips[]).map(one => one.strLabel.text);
  wait(100);
  expect(shown()).toEqual(['开']);
  wait(1100);
  expect(shown()).toEqual(['开', '放\n了', '吗']);
  const [first, second, third] = layer.strGroup.children;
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
