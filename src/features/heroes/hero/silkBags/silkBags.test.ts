import { expect, test, vi } from 'vitest';
import { openHeroTab } from '../../../../../test/heroTab.ts';
import { play, type Player } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';
import { HOLIYS_SGC } from '../../../../core/lists/HeroConst.ts';

/** 鹤归云 and 石万仞 fight and may wear silk bags; 流萤 lacks the stars. */
const heroes = () => [hero(1, 205010, { star: 8, field_list: [{ type: 1 }] }), hero(2, 103010, { star: 6 }), hero(3, 302020, { star: 4 })];
/** Attack, one for 石万仞 and others, and one of which all heroes together wear one. */
const [attack, forSome, rare] = [9060010, 9060040, HOLIYS_SGC[0]];
const [attackId, forSomeId, rareId, secondRareId] = [101, 102, 103, 104];

async function begin(lev: number, items = [item(attackId, attack), item(forSomeId, forSome), item(rareId, rare), item(secondRareId, rare)]) {
  const player = await play({ heroes: heroes(), lev, items });
  await openFor(player, 1);
  return player;
}

async function openFor(player: Player, heroId: number) {
  g.HeroCtrl.curHDt = g.HeroCtrl.getHeroDataByHeroId(heroId)!;
  g.HeroCtrl.openHeroSilkUi(g.HeroCtrl.curHDt);
  await player.until('silkui');
}

async function wear(player: Player, place: number, row: number, from = 0) {
  await player.tap('silkui', `place${place}.item`);
  await player.until('heroChoiceSilkUi');
  if (from) {
    await player.tap('heroChoiceSilkUi', `tab${from}`);
    await player.answer(20033);
  }
  await player.tap('heroChoiceSilkUi', `choiceList.${row}.wearBtn`);
  await player.answer(from ? 20032 : 20030);
  await player.wait(300);
}

const worn = (player: Player) => player.role.heroes.map(one => one.jinnang_list.map(({ id, pos }) => `${pos}:${id}`).join());

test('a hero puts silk bags on, another takes one over, and what he had returns to the bag; power rises with them', async () => {
  const player = await begin(60);
  const power = player.role.heroes[0].fc;
  expect(player.read('silkui', 'place3.stateLabel')).toBe('64级解锁');
  // What suits him comes first, the rarest before the others; 背水阵 is for others.
  await wear(player, 1, 0);
  await wear(player, 2, 0);
  expect(worn(player)).toEqual([`1:${rareId},2:${attackId}`, '', '']);
  expect(player.role.heroes[0].fc).toBeGreaterThan(power);
  expect(player.read('silkui', 'place2.nameLabel')).toBe('连环计');

  await openFor(player, 2);
  await wear(player, 1, 0);
  expect(worn(player)[1]).toBe(`1:${forSomeId}`);
  // Both bags of 鹤归云 are offered; the rare one may move though it is worn already.
  await player.tap('silkui', 'place1.item');
  await player.tap('silkTips', 'changeBtn');
  await player.until('heroChoiceSilkUi');
  await player.tap('heroChoiceSilkUi', 'tab1');
  await player.answer(20033);
  expect([0, 1].map(row => player.read('heroChoiceSilkUi', `choiceList.${row}.nameLabel`))).toEqual(['连环计', '金蝉脱壳']);
  await player.tap('heroChoiceSilkUi', 'choiceList.1.wearBtn');
  await player.answer(20032);
  expect(worn(player)).toEqual([`2:${attackId}`, `1:${rareId}`, '']);
  expect(player.role.items.map(({ id }) => id).toSorted()).toEqual([forSomeId, secondRareId]);

  await player.wait(300);
  await player.tap('silkui', 'place1.takeOffBtn');
  await player.answer(20031);
  expect([worn(player)[1], player.owns(rare)]).toEqual(['', 2]);
});

test('without silk bags the choice leads to where they are sold', async () => {
  const player = await begin(56, []);
  await player.tap('silkui', 'place1.item');
  await player.until('heroChoiceSilkUi');
  expect(player.read('heroChoiceSilkUi', 'emptyLabel')).toBe('当前没有锦囊可穿戴\n前往锦囊坊市购买');
  await player.tap('heroChoiceSilkUi', 'tab1');
  await player.answer(20033);
  expect(player.read('heroChoiceSilkUi', 'emptyLabel')).toBe('当前没有修士穿戴锦囊');
});

test.each([
  { what: 'a place that is closed', place: 3, id: attackId },
  { what: 'a hero without the stars', heroId: 3, id: attackId },
  { what: 'one for other heroes', id: forSomeId },
  { what: 'a second rare one', id: secondRareId },
  { what: 'one that is gone', id: 999 },
])('the zone refuses $what, and moves nothing', async ({ place = 1, heroId = 1, id }) => {
  const player = await begin(60);
  g.HeroCtrl.send20030(2, 1, rareId);
  await player.answer(20030);
  const before = worn(player);
  g.HeroCtrl.send20030(heroId, place, id);
  await player.answer(20030);
  expect([worn(player), player.role.items.length]).toEqual([before, 3]);
});

test('a red mark tells of a place that could hold more, and only for who may wear silk bags', async () => {
  const player = await begin(60, [item(attackId, attack)]);
  const red = (id: number) => g.HeroCtrl.getPageRed('silkui', g.HeroCtrl.getHeroDataByHeroId(id));
  expect([red(1), red(3)]).toEqual([true, false]);
  await wear(player, 1, 0);
  expect([red(1), red(2)]).toEqual([false, false]);

  g.ViewMgr.closeView('silkui');
  await openHeroTab(player, 3, 'equipui');
  const said = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap('equipui', 'silkBtn');
  expect([said.mock.lastCall, player.sees('silkui')]).toEqual([['修士达到6星方可佩戴锦囊'], false]);
});

test('spare bags can be sold where they are chosen', async () => {
  const player = await begin(60);
  await player.tap('silkui', 'place1.item');
  await player.until('heroChoiceSilkUi');
  await player.tap('heroChoiceSilkUi', 'choiceList.0.goods');
  await player.until('silkTips');
  await player.tap('silkTips', 'sellBtn');
  await player.until('backpackSellGoodsUi');
  await player.tap('backpackSellGoodsUi', 'okBtn');
  await player.answer(17002);
  await player.wait(300);
  expect([player.owns(rare), player.read('heroChoiceSilkUi', 'choiceList.1.nameLabel')]).toEqual([1, '连环计']);
});
