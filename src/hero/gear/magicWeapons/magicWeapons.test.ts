import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { item } from '../../../../zone/items.ts';
import { g } from '../../../core/g.ts';

test('a copy activates a magic weapon', async () => {
  const weapon = 3400010;
  const player = await play({ items: [item(1, weapon)] });
  await player.answer(32000);
  expect(g.HeroCtrl.getMagicWeaponStar(weapon)).toBe(-1);
  g.HeroCtrl.send32002(weapon);
  await player.answer(32002);
  expect([g.HeroCtrl.getMagicWeaponStar(weapon), g.PropsCtrl.findGoodsNum(weapon)]).toEqual([0, 0]);
});
