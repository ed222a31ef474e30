import { expect, test } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';

/** 归墟子 has two stars more than he came with; 石万仞 has those of his kind. */
const heroes = () => [hero(1, 405030, { star: 7, field_list: [{ type: 1 }] }), hero(2, 103010)];

test('a player activates heroes in the handbook, each for one reward, and raises their stars there, which strengthens all', async () => {
  const player = await play({ heroes: heroes(), gold: 0 });
  const life = () => g.HeroCtrl.getHeroDataByHeroId(2)!.attr_list.find(({ key }) => key === 11)!.value;
  const before = life();
  await player.tap('mainUpUi', 'funcBtn2');
  await player.until('heroSystemUi');
  await player.tap('heroSystemUi', 'tabList.1');
  await player.wait(100);
  const cell = 'itemList.0.goodsList.3';
  expect(player.read('heroSystemUi', `${cell}.nameLabel`)).toBe('归墟子');
  expect(['jihuo', 'isHave'].map(mark => player.sees('heroSystemUi', `${cell}.${mark}`))).toEqual([true, false]);
  expect(player.sees('heroSystemUi', 'itemList.0.goodsList.0.isHave')).toBe(true);

  await player.tap('heroSystemUi', cell);
  await player.until('heroTJSJTips');
  g.HeroCtrl.send20067(405030);
  await player.tap('heroTJSJTips', 'activateBtn');
  await player.answer(20013);
  await player.wait(300);
  expect(player.role.gold).toBe(200);
  for (const star of [6, 7]) {
    await player.tap('heroTJSJTips', 'starUpBtn');
    await player.answer(20013);
    expect(player.role.handbook[0].star).toBe(star);
  }
  // The next one who waits for the player follows by himself.
  expect(player.read('heroTJSJTips', 'nowHero.nameLabel')).toBe('石万仞');
  await player.tap('heroTJSJTips', 'activateBtn');
  await player.answer(20013);
  expect(player.sees('heroTJSJTips', 'nextBtn')).toBe(true);
  expect(g.HeroCtrl.isShowHeroTuJianReds()).toBe(false);
  expect(life()).toBeGreaterThanOrEqual(before + 84 + 36);
});

test('a recommended line-up pays once for each of its heroes whom the player has had; a tap on one shows him at his best', async () => {
  const player = await play({ heroes: [hero(1, 103010, { field_list: [{ type: 1 }] }), hero(2, 105020)], gold: 0 });
  await player.tap('mainUpUi', 'funcBtn2');
  await player.until('heroSystemUi');
  await player.tap('heroSystemUi', 'glBtn');
  await player.until('heroTjzrUi');
  const target = () => player.read('heroTjzrUi', 'list.0._targetTxt');
  expect(target()).toBe('收集（2/4）');
  for (const gold of [30, 80]) {
    await player.tap('heroTjzrUi', 'list.0.moneyBtnCon');
    await player.answer(20069);
    expect(player.role.gold).toBe(gold);
  }
  await player.wait(100);
  expect(player.sees('heroTjzrUi', 'list.0._moneyRed')).toBe(false);
  g.HeroCtrl.send20070(1);
  await player.answer(20099);
  expect(player.role.gold).toBe(80);

  await player.tap('heroTjzrUi', 'list.0._itemList.0.headItem');
  await player.until('heroHandBookMainUi');
  expect([player.read('heroHandBookMainUi', 'nameLabel'), player.read('heroHandBookMainUi', 'levMaxLabel')]).toEqual(['赤炎子', '/155']);
  await player.tap('heroHandBookMainUi', 'rightBtn');
  expect(player.read('heroHandBookMainUi', 'nameLabel')).toBe('殷九霄');
});
