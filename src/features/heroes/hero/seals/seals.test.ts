import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import type { Role } from '../../../../../zone/role.ts';
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/lists/BackpackConst.ts';
import { sealGrowth } from './records.ts';

/** Of the second faction: jades of two colours, a pearl, and a jade of the first faction. */
const [violetJade, orangeJade, violetPearl, foreignJade] = [2210320, 2210420, 2220320, 2210510];

const grown = (levels: Partial<Record<keyof typeof IEquipAttrType, number>>) =>
  Object.entries(levels).map(([name, value]) => ({ type: IEquipAttrType[name as keyof typeof levels], target: 0, value, desc: '' }));

/** He of the second faction stands alone in the main line-up. */
async function start(more: Partial<Role> = {}, seals: { base_id: number; exattr?: ReturnType<typeof grown> }[] = []): Promise<Player> {
  const seal_list = seals.map(({ base_id, exattr = [] }, index) => ({ id: 800 + index, base_id, pos: index + 1, exattr }));
  const player = await play({
    lev: 60, coin: 1e6, ware_soul: 1e5, lineups: { 1: [{ pos: 1, id: 1 }] },
    heroes: [hero(1, 205010, { field_list: [{ type: 1 }], seal_list }), hero(2, 103010)], ...more,
  });
  g.HeroCtrl.send20001(1);
  await player.until('heroMainUi');
  await player.tap('heroMainUi', 'tabList.1');
  await player.wait(500);
  return player;
}

const worn = (player: Player, heroId = 1) => player.role.heroes.find(one => one.id === heroId)!.seal_list.map(({ id, pos }) => [id, pos]);
const inBag = (player: Player) => player.role.items.map(({ id }) => id).toSorted();

test('one tap puts on the best seals of the hero\'s faction; he is worth more, the marks go out, and another tap takes them off', async () => {
  const player = await start({ ware_soul: 0 });
  const power = () => Number(player.read('Seal', 'powerTxt'));
  const before = power();
  expect([player.sees('Seal', 'red1'), player.sees('Seal', 'cell1.redImg')]).toEqual([false, false]);
  player.role.items = [
    item(1, violetJade), item(2, orangeJade), item(3, violetPearl, { exattr: grown({ sealStren: 2 }) }), item(4, foreignJade),
  ];
  player.tell();
  await player.wait(200);
  expect([player.sees('Seal', 'red1'), player.sees('Seal', 'cell1.redImg'), player.sees('heroMainUi', 'tabList.1.redImg')]).toEqual([true, true, true]);
  await player.tap('Seal', 'cp4');
  await player.answer(20040);
  expect([worn(player), inBag(player)]).toEqual([[[2, 1], [3, 2]], [1, 4]]);
  expect([power() > before, player.sees('Seal', 'red1'), player.sees('heroMainUi', 'tabList.1.redImg')]).toEqual([true, false, false]);
  await player.tap('Seal', 'cp5');
  await player.answer(20041);
  expect([worn(player), inBag(player), power()]).toEqual([[], [1, 2, 3, 4], before]);
  expect(g.BackpackCtrl.getSealStrengLev(player.role.items.find(({ id }) => id === 3)!.exattr)).toBe(2);
});

test('an empty place offers what fits it; a worn seal is replaced from its tip', async () => {
  const player = await start({ items: [item(1, violetJade), item(2, orangeJade), item(3, violetPearl)] });
  await player.tap('Seal', 'cp1');
  await player.until('heroChoiceEquipUi');
  await player.tap('heroChoiceEquipUi', 'goodsList.1.wareBtn');
  await player.answer(20040);
  expect(worn(player)).toEqual([[1, 1]]);
  await player.tap('Seal', 'cp1');
  await player.until('sealTips');
  await player.tap('sealTips', 'changeBtn');
  await player.until('heroChoiceEquipUi');
  await player.tap('heroChoiceEquipUi', 'goodsList.1.wareBtn');
  await player.answer(20040);
  expect([worn(player), inBag(player)]).toEqual([[[2, 1]], [1, 3]]);
});

test('what can\'t be worn is refused, and nothing moves', async () => {
  const player = await start({ items: [item(1, violetJade), item(2, orangeJade), item(3, violetPearl), item(4, foreignJade), item(5, 1000050)] });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const put = async (hero_id: number, ...ids: number[]) => {
    g.HeroCtrl.snMsg(20040, { hero_id, item_id_list: ids.map(item_id => ({ item_id })) });
    await player.wait(100);
    return tips.mock.calls.splice(0).flat()[0];
  };
  expect([await put(1), await put(1, 1, 1), await put(1, 1, 2), await put(1, 3, 5), await put(1, 99)]).toEqual(Array(5).fill('没有可穿戴的秘宝'));
  expect([await put(1, 3, 4), await put(9, 1)]).toEqual(['秘宝与修士阵营不符', '没有这位修士']);
  expect([worn(player), inBag(player)]).toEqual([[], [1, 2, 3, 4, 5]]);
});

test('a seal grows level by level, up to its highest; both together make their wearer a master', async () => {
  const player = await start({}, [{ base_id: violetJade, exattr: grown({ sealStren: 5 }) }, { base_id: violetPearl, exattr: grown({ sealStren: 6 }) }]);
  g.HeroCtrl.showHeroSealCultivate(g.HeroCtrl.getHeroDataByHeroId(1)!.seal_list[0], sealGrowth.strengthen);
  await player.until('heroSealCultivateUi');
  const { coin } = player.role;
  expect([player.read('heroSealCultivateUi', 'curLabel'), player.read('heroSealCultivateUi', 'nextLabel')]).toEqual(['5/6', '6/6']);
  await player.tap('heroSealCultivateUi', 'actBtn');
  await player.until('heroSealDsLevUpUi');
  expect([player.read('heroSealDsLevUpUi', 'lastLabel'), player.read('heroSealDsLevUpUi', 'nowLabel')]).toEqual(['强化大师：1级', '2级']);
  expect(player.role.coin).toBeLessThan(coin);
  g.HeroCtrl.closeDsLevUpUi();
  expect([player.read('heroSealCultivateUi', 'nextLabel'), player.sees('heroSealCultivateUi', 'actBtn'), player.sees('heroSealCultivateUi', 'maxGroup')])
    .toEqual(['已达上限', false, true]);
  g.HeroCtrl.sd20042(1, 1);
  await player.wait(100);
  expect(g.HeroCtrl.getMinStrengLev(g.HeroCtrl.getHeroDataByHeroId(1)!.seal_list)).toBe(6);
});

test('refining uses up seals that never grew, and only these', async () => {
  const trained = item(1, violetJade, { exattr: grown({ sealStren: 1 }) });
  const player = await start({ items: [trained] }, [{ base_id: violetJade }]);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  const refine = async () => {
    g.HeroCtrl.sd20043(1, 1);
    await player.wait(100);
    return g.BackpackCtrl.getSealRefineLev(g.HeroCtrl.getHeroDataByHeroId(1)!.seal_list[0].exattr);
  };
  expect([await refine(), tips.mock.calls.flat()[0]]).toEqual([0, '紫霄魂玉不足']);
  player.role.items.push(item(2, violetJade));
  expect([await refine(), inBag(player)]).toEqual([1, [1]]);
});

test('a spirit rises for the currency of its own, and gives what the camp towers have activated', async () => {
  const player = await start({ seal_destiny_exp: 10_000 }, [{ base_id: violetJade }, { base_id: violetPearl }]);
  const powerAfter = async (act: () => void, answer: number) => {
    act();
    await player.answer(answer);
    return g.HeroCtrl.getHeroDataByHeroId(1)!.fc;
  };
  const before = g.HeroCtrl.getHeroDataByHeroId(1)!.fc;
  expect(await powerAfter(() => g.HeroCtrl.sd20065(1, 1), 20065)).toBe(before);
  expect(player.role.seal_destiny_exp).toBeLessThan(10_000);
  expect(await powerAfter(() => g.NetMgr.sendMsg(10110, { cmd: '通关四灵塔 30' }), 10110)).toBeGreaterThan(before);
  const closed = vi.fn();
  g.HeroCtrl.opMgJhUi(g.HeroCtrl.passjhNum, closed);
  await player.until('hMgJhUi');
  expect([player.read('hMgJhUi', 'passedLabel'), player.read('hMgJhUi', 'reachedLabel'), player.read('hMgJhUi', 'nextLabel')])
    .toEqual(['四灵塔已累计通关30层', '秘宝物防附灵', '再通关30层，激活秘宝法防附灵']);
  await player.tap('hMgJhUi', 'closeBtn');
  await player.wait(600);
  expect([closed.mock.calls.length, g.HeroCtrl.passjhNum]).toEqual([1, 0]);
});
