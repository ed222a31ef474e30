import { expect, test } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { EAttrType } from '../../../land/actors/NFightFloatConst.ts';

test('numbers over a fighter who is driven beyond the edge all stay on the screen', async () => {
  await play();
  const layer = new Group();
  const edge = g.GameWorld.winWidth / 2;
  for (const x of [edge - 60, edge - 30, edge + 40]) g.FightFloatMgr.showFloatByFrame(layer, 1, { x, y: 0 }, EAttrType.cutHp, -5203);
  const [first, ...others] = layer.children.map(({ x }) => x);
  expect(first).toBeLessThan(edge);
  expect(others).toEqual([first, first]);
});
