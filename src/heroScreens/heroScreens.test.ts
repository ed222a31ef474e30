import { expect, test } from 'vitest';
import { play } from '../../test/player.ts';
import { hero } from '../../zone/heroes.ts';
import { g } from '../core/g.ts';

/** Two fight; the demons are 夜无咎 and 石万仞, controllers 夜无咎 and 流萤. */
const line = { field_list: [{ type: 1 }] };
const heroes = () => [
  hero(1, 205010, line), hero(2, 103010, line), hero(3, 302020), hero(4, 104010, { lev: 5 }), hero(5, 405030, { star: 13 }), hero(6, 305020),
];

test('a player finds his heroes, filters them, opens one, and goes on to the next with the arrows', async () => {
  const player = await play({ heroes: heroes() });
  const names = () => Array.from({ length: 8 }, (_, i) => `goodsList.${Math.floor(i / 4)}.item${i % 4 + 1}`)
    .filter(cell => player.sees('heroSystemUi', cell)).map(cell => player.read('heroSystemUi', `${cell}.nameLabel`)).join();
  await player.tap('mainUpUi', 'funcBtn2');
  await player.until('heroSystemUi');
  expect(names()).toBe('鹤归云,石万仞,归墟子,青石翁,夜无咎,流萤');
  expect(player.read('heroSystemUi', 'numLabel')).toBe('6/100');
  await player.tap('heroSystemUi', 'typeGroup.item1');
  expect(names()).toBe('石万仞,夜无咎');
  await player.tap('heroSystemUi', 'filterBtn');
  await player.tap('heroSystemUi', 'typeGroup.item2');
  expect(names()).toBe('夜无咎,流萤');

  await player.tap('heroSystemUi', 'goodsList.0.item1');
  await player.until('heroMainUi');
  const shown = () => [player.read('heroMainUi', 'nameLabel'), player.sees('heroMainUi', 'cp1'), player.sees('heroMainUi', 'cp2')];
  expect(shown()).toEqual(['夜无咎', false, true]);
  await player.tap('heroMainUi', 'cp2');
  await player.answer(20001);
  expect(shown()).toEqual(['流萤', true, false]);
  await player.tap('heroMainUi', 'closeBtn');
  await player.wait(600);
  expect(player.sees('heroMainUi')).toBe(false);
  expect(names()).toBe('夜无咎,流萤');
});

test('who is locked or fights says so where he would be given away; a fighter can be taken out of the line-up there', async () => {
  const player = await play({ heroes: heroes(), lineups: { 1: [{ pos: 1, id: 1 }, { pos: 2, id: 2 }] } });
  g.HeroCtrl.send20001(3);
  await player.until('heroMainUi');
  await player.tap('heroMainUi', 'cp5');
  await player.answer(20014);
  expect([player.sees('heroMainUi', 'cp4'), g.HeroCtrl.gLock(g.HeroCtrl.getHeroDataByHeroId(3)!)]).toEqual([true, true]);
  g.HeroCtrl.csRemove(2);
  await player.answer(14024);
  expect(g.HeroCtrl.getHeroDataByHeroId(2)!.field_list).toEqual([]);
  expect(player.role.lineups[1]).toEqual([{ pos: 1, id: 1 }]);
});
