import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { item, type Item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { EUiT } from './GAConst.ts';

const [orrery, harp, mirror] = [13040020, 13040030, 13040040];
const [bell, soul, mirrorPiece] = [1000240, 1000430, 1400040];

const grown = (id: number, baseId: number, level: number, star: number): Item =>
  item(id, baseId, { exattr: [{ type: 5, target: 0, value: level, desc: '' }, { type: 6, target: 0, value: star, desc: '' }] });

test('a god animal is deployed, grows by stones and copies, makes way for a better one, and strengthens all heroes', async () => {
  const player = await play({
    lev: 63, knife_stone: 1200, items: [item(90, soul, { quantity: 5 })],
    god_animals: [item(10, orrery), item(11, orrery), item(12, orrery), item(13, mirror)],
  });
  await player.until(() => g.GACtrl.posLs);
  expect(g.GACtrl.getRedData().pos_red).toMatchObject({ 1: true, 2: true, 3: true, 4: false });
  const deploy = async (id: number, pos: number) => {
    g.GACtrl.selPos = pos;
    g.GACtrl.send31307(id);
    await player.wait(300);
  };
  const before = player.role.heroes[0].fc;
  await deploy(10, 1);
  await deploy(11, 2);
  await deploy(13, 4);
  expect(player.role.god_places).toEqual([{ id: 10, pos: 1 }]);
  expect(player.role.heroes[0].fc).toBeGreaterThan(before);
  g.GACtrl.send31303(10);
  g.GACtrl.send31303(10);
  await player.wait(300);
  expect([player.role.knife_stone, g.GACtrl.getLvCost(orrery, 2)]).toMatchObject([700, [{ quantity: 1000 }]]);
  expect([g.GACtrl.chkStUpRed(10), g.GACtrl.getStUpCost(orrery, 4, 0)]).toEqual([true, [{ base_id: orrery, quantity: 1 }, { base_id: soul, quantity: 5 }]]);
  g.GACtrl.send31304(10);
  await player.answer(31304);
  await player.wait(100);
  expect(player.role.god_animals.map(({ id }) => id)).toEqual([10, 12, 13]);
  expect(g.GACtrl.getLsByUiType().dtLs.map(({ id, starLev, strengLev }) => [id, starLev, strengLev])).toEqual([[10, 1, 2], [13, 0, 1], [12, 0, 1]]);
  g.GACtrl.send31309(10);
  await player.answer(31309);
  await player.wait(100);
  expect(player.role.heroes[0].fc).toBe(before);
});

test('what was spent on one comes back, and its copies too; pieces are sold, and each kind that was owned stays in the handbook', async () => {
  const player = await play({
    lev: 60, gold: 500, god_animals: [grown(10, mirror, 3, 2), item(11, harp), item(12, mirror)], items: [item(90, mirrorPiece, { quantity: 7 })],
  });
  await player.until(() => g.GACtrl.posLs);
  expect(g.GACtrl.getRsAwrdLsById(10)).toMatchObject([{ base_id: mirrorPiece, quantity: 90 }, { base_id: soul, quantity: 15 }, { base_id: 63, quantity: 750 }]);
  g.GACtrl.send31306(10);
  await player.answer(31306);
  expect([player.owns(soul), player.role.knife_stone, player.role.gold]).toEqual([15, 750, 0]);
  expect([player.role.god_animals.map(({ id }) => id), player.owns(mirrorPiece)]).toEqual([[11, 12], 97]);
  g.GACtrl.uiType = EUiT.ui0;
  g.GACtrl.quickARes();
  await player.wait(100);
  expect(g.GACtrl.rslvLs).toEqual([12]);
  g.GACtrl.send31305();
  await player.answer(31305);
  await player.wait(100);
  expect([player.role.ancient_iron, player.role.god_animals.length, g.GACtrl.rslvLs]).toEqual([150, 1, []]);
  g.GACtrl.viewType = 1;
  g.GACtrl.resRedUiClick({ id: 90, quantity: 7 });
  await player.answer(17017);
  expect(player.role.ancient_iron).toBe(185);
  g.GACtrl.send31308(4);
  await player.answer(31308);
  await player.answer(31302);
  expect(player.role.god_pairs).toEqual([4]);
});

test('draws are free three times a day, then for bells, then for 仙玉; the first brings 浑天仪, and nobody draws twice before he has seen', async () => {
  const player = await play({ lev: 58, gold: 2000, items: [item(90, bell, { quantity: 1 })] });
  await player.until(() => g.GACtrl.scmd31401Data);
  expect(g.GACtrl.getRedData().sx_red).toBe(true);
  const send = vi.spyOn(g.GACtrl, 'snMsg');
  const draw = async (times: number) => {
    g.GACtrl.send31402(times);
    g.GACtrl.send31402(times);
    await player.until(() => !g.GACtrl.isDrawing);
  };
  await draw(1);
  expect(player.role.god_animals.map(({ base_id }) => base_id)).toEqual([orrery]);
  await draw(1);
  await draw(1);
  expect([player.owns(bell), g.GACtrl.scmd31401Data!.left_free_times, g.GACtrl.getRedData().sx_red]).toEqual([1, 0, false]);
  await draw(1);
  expect([player.owns(bell), player.role.gold]).toEqual([0, 2000]);
  const { knife_stone } = player.role;
  await draw(10);
  expect([player.role.gold, g.GACtrl.scmd31401Data!.left_buy_times]).toEqual([0, 0]);
  expect(player.role.knife_stone).toBeGreaterThanOrEqual(knife_stone + 50_000);
  await draw(1);
  expect(send).toHaveBeenCalledTimes(6);
  expect(player.role.draws[5]!.all).toBe(14);
});
