import { expect, test } from 'vitest';
import { play } from '../../../../../../test/player.ts';
import { hero } from '../../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../../zone/rules/items.ts';
import { g } from '../../../../../core/g.ts';
import { HeroMainUiNameKey } from '../../tabs.ts';
import type { HeroMainUi } from '../HeroMainUi.ts';

const [needle, charm] = [3400010, 3400110];
const line = { field_list: [{ type: 1 }] };
const screen = 'heroMainUi';

test('a hero of six stars wears what is activated; the mark goes out, and power rises', async () => {
  const heroes = [hero(1, 105020, { ...line, star: 6, lev: 40, stage: 2 }), hero(2, 205030, { ...line, star: 5, lev: 40 })];
  const player = await play({ lev: 28, stage: 41, heroes, last_hero_id: 2, items: [item(1, needle)] });
  const ui = () => g.ViewMgr.getViewByName(screen) as HeroMainUi;
  const tabs = () => ui().pages.indexOf(HeroMainUiNameKey.MagicWeapon);
  g.HeroCtrl.send20001(2);
  await player.until(screen);
  expect(tabs()).toBe(-1);
  g.HeroCtrl.send20001(1);
  await player.wait(500);
  await player.tap(screen, `tabList.${tabs()}`);
  const page = 'subPageCon.MagicWeapon';
  const names = () => [0, 1, 7].map(place => player.read(screen, `${page}.equipList.${place}.nameLb`));
  expect(names()).toEqual(['可添加', '7星解锁', '14星解锁']);
  const isMarked = () => [player.sees(screen, `${page}.equipList.0.redImg`), player.sees(screen, `tabList.${tabs()}.redImg`)];
  expect(isMarked()).toEqual([false, false]);

  g.HeroCtrl.send32002(needle);
  await player.until('magicWeaponActSuccessUi');
  g.ViewMgr.closeView('magicWeaponActSuccessUi');
  await player.wait(500);
  expect(isMarked()).toEqual([true, true]);
  const before = player.role.heroes[0].fc;
  await player.tap(screen, `${page}.allWareBtn`);
  await player.answer(32005);
  expect([names()[0], isMarked(), player.role.heroes[0].fc > before]).toEqual(['青蜂针', [false, false], true]);
  await player.tap(screen, `${page}.allDownBtn`);
  await player.answer(32006);
  expect([names()[0], player.role.heroes[0].fc]).toEqual(['可添加', before]);
});

test('all open places get the best that others leave, whatever was worn there', async () => {
  const best = 3400240;
  const wears = (base_id: number, pos: number) => ({ base_id, star: 0, pos });
  const heroes = [hero(1, 105020, { star: 8, magic_weapon_list: [wears(needle, 2)] }), hero(2, 205030, { star: 6, magic_weapon_list: [wears(charm, 1)] })];
  const weapons = [needle, charm, 3400210, best, 3400220].map(item_id => ({ item_id, star: 0 }));
  const player = await play({ heroes, last_hero_id: 2, magic_weapons: weapons });
  const wearAll = async (id: number) => {
    g.HeroCtrl.wearAllMagicWeapons(g.HeroCtrl.getHeroDataByHeroId(id)!);
    await player.answer(32005);
    return g.HeroCtrl.getHeroMagicWeaponList(g.HeroCtrl.getHeroDataByHeroId(id)!).flatMap(({ equipVo }) => equipVo?.base_id ?? []);
  };
  expect(await wearAll(1)).toEqual([best, 3400220, needle]);
  expect(await wearAll(2)).toEqual([charm]);
});
