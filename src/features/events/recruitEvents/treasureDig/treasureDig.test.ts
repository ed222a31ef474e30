/** The treasure dig: it runs beside the feast from the nineteenth of January on. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';

const [hall, spade] = ['swingGiftMainUi', 1000320];
const page = (part: string) => `currView.${part}`;

async function enter(spades: number, gold = 0): Promise<Player> {
  const player = await play({ lev: 15, gold, reg_time: new Date(2025, 11, 1).getTime() / 1000 });
  g.NetMgr.sendMsg(10110, { cmd: '设服务器时间 2026 1 20 10' });
  await player.answer(10110);
  await player.wait(1500);
  player.role.gain([{ base_id: spade, num: spades }]);
  await player.tap('cityMainUi', 'actGroup.singDrinking');
  await player.until(hall);
  await player.tap(hall, 'tab21');
  await player.wait(600);
  return player;
}

const dig = async (player: Player, place: number) => {
  await player.tap(hall, page(`cell${place}`));
  await player.answer(19224);
};

test('a final treasure is chosen, comes with the twentieth dig at the latest, and leads to the next layer', async () => {
  const player = await enter(40);
  await player.tap(hall, page('cell0'));
  await player.wait(300);
  expect(player.role.treasure_dig.found).toEqual({});

  await player.tap(hall, page('cpB5'));
  await player.until('sdgcSeUi');
  await player.wait(400);
  // The second one takes the place of the first; the third is for deeper layers.
  for (const option of ['0.item1', '0.item2', '1.item1']) await player.tap('sdgcSeUi', `cpL1.${option}.checkBox`);
  await player.tap('sdgcSeUi', 'cpB1');
  await player.answer(19222);
  expect([player.role.treasure_dig.chosen, player.sees(hall, page('cell0.lidImg'))]).toEqual([2, true]);

  const { depth } = player.role.treasure_dig;
  player.role.treasure_dig.depth = 2;
  await dig(player, 0);
  await player.wait(1600);
  const before = player.sees(hall, page('cpB1'));
  await dig(player, 1);
  await player.wait(1600);
  expect([depth <= 20, before, player.sees(hall, page('cpB1')), player.role.treasure_dig.found[2], player.role.count(spade)]).toEqual([true, false, true, 0, 38]);

  await player.tap(hall, page('cpB1'));
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(19222);
  expect([player.read(hall, page('layerLab')), player.sees(hall, page('cpB5')), player.sees(hall, page('cell0.lidImg'))]).toEqual(['仙道古藏二层', true, false]);
  g.SwingGiftCtrl.send19223(3);
  await player.answer(19223);
  expect([player.sees(hall, page('cpB1')), player.sees(hall, page('cpB4'))]).toEqual([false, true]);
});

test('one cell after another is dug; without a spade some can be bought, and who leaves sees what he has found', async () => {
  const player = await enter(1, 100);
  g.SwingGiftCtrl.send19223(1);
  await player.answer(19222);
  await dig(player, 3);
  await player.tap(hall, page('cell4'));
  await player.wait(300);
  expect([Object.keys(player.role.treasure_dig.found), g.BackpackCtrl.keptRewards.has('digging')]).toEqual([['4'], true]);
  await player.tap(hall, 'closeBtn');
  await player.wait(100);
  expect([g.BackpackCtrl.keptRewards.has('digging'), g.SwingGiftCtrl.scooping]).toEqual([false, false]);

  g.SwingGiftCtrl.send19224(6);
  await player.until('sdgcBuyUi');
  await player.answer(19232);
  await player.tap('sdgcBuyUi', 'sliderBar.btn3');
  const before = player.role.gold;
  expect(player.read('sdgcBuyUi', 'priceTotalLab')).toBe('60');
  await player.tap('sdgcBuyUi', 'okBtn');
  await player.answer(19227);
  expect([before - player.role.gold, player.role.count(spade)]).toEqual([60, 2]);
});
