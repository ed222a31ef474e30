import { expect, test } from 'vitest';
import { play } from '../../../test/player.ts';
import { hero } from '../../../zone/heroes.ts';
import { item } from '../../../zone/items.ts';
import { g } from '../../core/g.ts';

/** He comes with 5 stars; for a sixth he takes a copy and another one of his faction, or a puppet in that one's place. */
const line = { field_list: [{ type: 1 }] };

test('a player chooses heroes for a new star, and reads what it has brought; they give back what their levels have cost', async () => {
  const player = await play({
    heroes: [hero(1, 205010, line), hero(2, 205010, { lev: 5 }), hero(3, 205010, { lock_status: 1 }), hero(4, 205020), hero(5, 204030)],
    items: [item(1, 1002150, { quantity: 2 })],
  });
  const before = g.HeroCtrl.getHeroDataByHeroId(1)!;
  expect(g.HeroCtrl.getPageRed('starupui', before)).toBe(true);
  g.HeroCtrl.send20001(1);
  await player.until('heroMainUi');
  await player.tapRow('heroMainUi', g.HeroCtrl.getPageRed('infoui', before) ? 1 : 0, 'tabList');
  await player.wait(200);
  const counts = () => [0, 1].map(row => player.read('heroMainUi', `itemList.${row}.numLb`));
  expect(counts()).toEqual(['1/1', '0/1']);

  await player.tap('heroMainUi', 'upStasrBtn');
  await player.answer(20006);
  expect([player.role.heroes.length, counts()]).toEqual([5, ['1/1', '0/1']]);

  await player.tap('heroMainUi', 'itemList.1.itemGroup');
  await player.until('heroChoiceUi');
  const names = [0, 1, 2].map(row => player.read('heroChoiceUi', `itermList.${row}.nameLb`));
  expect(names).toEqual(['紫铜傀', '紫铜傀', '白玉衡']);
  await player.tap('heroChoiceUi', 'itermList.0.itemGroup');
  await player.tap('heroChoiceUi', 'itermList.2.itemGroup');
  expect(player.read('heroChoiceUi', 'xuanZeLb')).toBe('已选择：1/1');
  await player.tap('heroChoiceUi', 'itermList.0.itemGroup');
  await player.tap('heroChoiceUi', 'itermList.2.itemGroup');
  await player.tap('heroChoiceUi', 'okBtn');
  await player.wait(600);
  expect(counts()).toEqual(['1/1', '1/1']);

  const experience = player.owns(13);
  await player.tap('heroMainUi', 'upStasrBtn');
  await player.until('heroAttributeResultUi');
  expect(player.role.heroes.map(({ id, star }) => [id, star])).toEqual([[1, 6], [3, 5], [5, 4]]);
  expect([player.owns(1002150), player.owns(13) > experience]).toEqual([2, true]);
  expect([0, 1].map(row => player.read('heroAttributeResultUi', `list.${row}.nameLb`))).toEqual(['星级', '生命']);
  const now = g.HeroCtrl.getHeroDataByHeroId(1)!;
  expect([now.star, now.fc > before.fc, player.read('heroAttributeResultUi', 'list.0.nextValLb')]).toEqual([6, true, '6']);
});
