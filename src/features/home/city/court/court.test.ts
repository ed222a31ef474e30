import { expect, test } from 'vitest';
import { Stage } from '../../../../engine/Stage.ts';
import { clock } from '../../../../engine/ticker.ts';
import { WoodenMan } from './WoodenMan.ts';

test('blows that fall together show their numbers apart, at most three of them; the next one stands at the bottom again', () => {
  let now = 0;
  clock.now = () => now;
  const stage = new Stage(720, 1280);
  const man = stage.addChild(new WoodenMan());
  const numbers = () => stage.children.filter(one => one !== man).map(one => one.y);
  for (let i = 0; i < 3; i++) man.strike();
  const places = numbers();
  expect(places.map((y, index) => y - places[0] + 54 * index)).toEqual([0, 0, 0]);
  man.strike();
  expect(numbers()).toEqual([places[1], places[2], places[0]]);
  for (; now < 2000; now += 20) stage.frame();
  expect(numbers()).toEqual([]);
  man.strike();
  expect(numbers()).toEqual([places[0]]);
});
