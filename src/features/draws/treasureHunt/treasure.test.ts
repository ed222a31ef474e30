import { expect, test, vi } from 'vitest';
import { type Player, play } from '../../../../test/player.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { Lamp } from './Lamp.ts';

const view = 'treasureUi';
const award = 'backpackGetAwardTipsUi';
const [outerPearl, innerPearl] = [1000100, 1000090];

async function openHunt(player: Player, layer?: 0 | 1) {
  g.XunBCtrl.showTreasureView(layer);
  await player.until(view);
}

const wonBoxes = (player: Player, layer: number) => player.role.hunt.rings[layer].filter(one => !one.is_reward).length;

test('the lamp goes to the box that was found; then the player may explore on, and the boxes that are empty are dealt anew', async () => {
  const player = await play({ lev: 40, items: [item(1, outerPearl, { quantity: 30 })] });
  await openHunt(player);
  expect([player.read(view, 'ownedLabel'), player.read(view, 'dayLabel')]).toEqual(['30', '今日次数：0/600']);
  await player.tap(view, 'oneBtn');
  await player.answer(30602);
  expect([player.sees(award), wonBoxes(player, 1), player.read(view, 'luckLabel')]).toEqual([false, 1, '5']);
  await player.tap(view, 'tabList.1.clickCon');
  expect(player.read(view, 'countLabel')).toBe('12');
  await player.until(award);
  await player.wait(1500);
  await player.tap(award, 'rightBtn');
  await player.answer(30602);
  await player.wait(1500);
  expect([player.sees(award), wonBoxes(player, 1), player.owns(outerPearl)]).toEqual([true, 2, 28]);
  g.ViewMgr.closeView(award);
  await player.tap(view, 'multiBtn');
  await player.until(award);
  expect([wonBoxes(player, 1), player.owns(outerPearl)]).toEqual([8, 16]);
  g.ViewMgr.closeView(award);
  await player.wait(1100);
  await player.tap(view, 'oneBtn');
  await player.answer(30602);
  expect(wonBoxes(player, 1)).toBe(1);
  await player.tap(view, 'closeBtn');
  await player.until(award);
  await player.wait(1500);
  g.ViewMgr.closeView(award);
  await openHunt(player);
  await player.tap(view, 'oneBtn');
  g.ViewMgr.closeView(view);
  await player.until(award);
});

test('a refusal, and a line that drops, leave the player free to explore again', async () => {
  const player = await play({ lev: 40 });
  await openHunt(player, 1);
  await player.tap(view, 'oneBtn');
  await player.answer(30602);
  await player.tap(view, 'tabList.0.clickCon');
  expect(player.read(view, 'countLabel')).toBe('12');
  player.role.gain([{ base_id: innerPearl, num: 1 }]);
  await player.tap(view, 'tabList.1.clickCon');
  const send = g.NetMgr.sendMsg.bind(g.NetMgr);
  const lost = vi.spyOn(g.NetMgr, 'sendMsg').mockImplementation((command, record) => void (command === 30602 || send(command, record)));
  await player.tap(view, 'oneBtn');
  lost.mockRestore();
  g.XunBCtrl.finishAutoConnect();
  await player.answer(30601);
  await player.tap(view, 'oneBtn');
  await player.until(award);
});

test('luck is rewarded, and begins anew when all of a layer is taken; a ring is dealt for free, then for gold', async () => {
  const player = await play({ lev: 40, gold: 100 });
  player.role.hunt.luck[1] = 1000;
  player.role.hunt.taken = [1, 2, 3, 4];
  await openHunt(player);
  await player.tap(view, 'luck4');
  await player.until(award);
  expect([player.read(view, 'luckLabel'), player.role.hunt.taken]).toEqual(['0', []]);
  await player.wait(1000);
  g.ViewMgr.closeView(award);
  expect(player.read(view, 'refreshLabel')).toBe('下次免费刷新：00:00:00');
  await player.tap(view, 'refreshBtn');
  await player.answer(30604);
  expect(player.read(view, 'refreshLabel')).toMatch(/：0[78]:/);
  await player.wait(200);
  await player.tap(view, 'refreshBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(30604);
  expect(player.role.gold).toBe(70);
});

test.each([[1, 6], [2, 7], [3, 8], [4, 1]])('on its way to place %i the lamp slows down at %i, after four rounds', async (goal, brake) => {
  await play();
  const places: number[] = [];
  let isThere = false;
  const lamp = new Lamp(place => places.push(place));
  const pace = vi.spyOn(g.Schedule, 'timesCall');
  lamp.send(goal, () => isThere = true);
  let slowedAt = 0;
  while (!isThere) {
    const before = pace.mock.calls.length;
    lamp.step();
    if (pace.mock.calls.length > before) slowedAt = places.at(-1)!;
  }
  expect([slowedAt, places.at(-1), places.filter(place => place === goal).length]).toEqual([brake, goal, 5]);
});
