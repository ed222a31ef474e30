import { expect, onTestFinished, test, vi } from 'vitest';
import { findPart } from '../../../../test/parts.ts';
import { play, type Player } from '../../../../test/player.ts';
import type { Role } from '../../../../zone/role.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { g } from '../../../core/g.ts';
import { IType } from '../../adventures/training/EpncConst.ts';
import type { DLumpIt } from './DLumpIt.ts';

const [hub, board, gained, shop, hall] = ['epncUi', 'diceUi', 'backpackGetAwardTipsUi', 'dBuyUi', 'rechargeHallUi'];
const die = 1_000_450;
const page = (part: string) => `currView.${part}`;

/** The die shows so many points, each time. */
function load(points: number) {
  const chance = vi.spyOn(Math, 'random').mockReturnValue((points - .5) / 6);
  onTestFinished(() => chance.mockRestore());
}

/** A player of the board's first level, somewhere on his way. */
async function begin(journey: Partial<Role['dice']> = {}): Promise<Player> {
  const player = await play({ lev: 56, stage: 100, gold: 500 });
  Object.assign(player.role.dice, journey);
  await look(player);
  return player;
}

async function look(player: Player) {
  g.DiceCtrl.opDiceUi();
  await player.until(board);
}

const partsOf = (player: Player, group: string) => (findPart(player.stage, board, page(group)) as Group).children as DLumpIt[];
/** The cells that promise something, and those whose treasure still lies there. */
const promised = (player: Player) => partsOf(player, 'bubbleGroup').map(one => one.id);
const treasures = (player: Player) => partsOf(player, 'tileGroup').filter(one => one.treasureImg.visible).map(one => one.id);

/** Throws, and waits until the figure stands and the player has seen what it found. */
async function roll(player: Player) {
  await player.tap(board, page('throwBtn'));
  await arrive(player);
}
async function arrive(player: Player) {
  await player.until(gained);
  await player.wait(2500);
}
async function close(player: Player, view = gained) {
  g.ViewMgr.closeView(view);
  await player.wait(300);
}

test('from the city to the first chests; without free throws a die is bought, and thrown at once', async () => {
  const player = await play({ lev: 56, stage: 100, gold: 500 });
  load(3);
  expect(g.DiceCtrl.getRed()).toBe(true);
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  await player.tapRow(hub, g.EpncCtrl.getLLDtls().findIndex(({ type }) => type === IType.dice), 'goodsList');
  await player.until(board);
  expect([player.read(board, page('freeLabel')), promised(player)]).toEqual(['免费次数：5', [6, 11, 16, 21, 26, 30]]);
  await roll(player);
  expect([treasures(player)[0], player.read(board, page('expLab')), player.role.dice.cell]).toEqual([5, '10%', 4]);
  await close(player);
  for (let times = 0; times < 4; times++) {
    await roll(player);
    await close(player);
  }
  expect([promised(player), g.DiceCtrl.getRed(), player.read(board, page('diceLabel')), player.owns(3_200_010)]).toEqual([[21, 26, 30], false, '0/1', 22]);

  await player.tap(board, page('throwBtn'));
  await player.until(shop);
  expect(player.read(shop, 'countLabel')).toBe('购买 骰子x1');
  const { gold } = player.role;
  await player.tap(shop, 'buyBtn');
  await arrive(player);
  expect([player.role.dice.cell, player.role.dice.paid, player.sees(shop), player.owns(die)]).toEqual([19, 1, false, 0]);
  expect(player.role.gold).toBe(gold - 20 + 4);
});

test('a map ends with all that it has brought; who has paid today goes on to the next season, three times', async () => {
  const player = await begin({ cell: 28 });
  load(6);
  await roll(player);
  expect([player.read(gained, 'tipsLab2'), player.read(gained, 'rightBtn'), player.read(board, page('expLab'))]).toEqual(['此行已至终点，所得尽在此处', '重置地图', '100%']);
  await player.tap(gained, 'rightBtn');
  await player.until(hall);
  expect(player.sees(gained)).toBe(false);
  await close(player, hall);
  expect([player.sees(board, page('chargeLabel')), player.sees(board, page('resetLight')), g.DiceCtrl.getRed()]).toEqual([true, false, false]);

  g.NetMgr.sendMsg(10110, { cmd: '模拟后台充值 1' });
  await player.answer(10110);
  await player.wait(1500);
  for (const view of [gained, hall]) if (player.sees(view)) await close(player, view);
  expect([player.sees(board, page('chargeLabel')), player.sees(board, page('resetLight')), g.DiceCtrl.getRed()]).toEqual([false, true, true]);
  await player.tap(board, page('resetBtn'));
  await player.wait(2500);
  expect([player.read(board, page('roundLabel')), promised(player).length, player.sees(board, page('resetBtn'))]).toEqual(['今日轮次：2/3 ', 6, false]);

  Object.assign(player.role.dice, { round: 3, cell: 29 });
  player.tell();
  await player.wait(3000);
  await roll(player);
  expect(player.read(gained, 'rightBtn')).toBe('结束行动');
  await player.tap(gained, 'rightBtn');
  await player.wait(500);
  expect([player.sees(gained), player.sees(hall), player.sees(board, page('resetBtn')), player.sees(board, page('chargeLabel'))]).toEqual([false, false, false, false]);
});

test('nobody throws while the figure walks; who leaves meanwhile sees at once what he has won', async () => {
  const player = await begin();
  load(6);
  // The board's own answer is still on its way.
  g.DiceCtrl.sd20501();
  g.DiceCtrl.clickDice();
  await player.wait(4000);
  await player.tap(board, page('throwBtn'));
  await player.wait(500);
  expect(player.role.dice.free).toBe(4);
  await player.tap(board, 'closeBtn');
  await player.until(gained);
  await close(player);
  await look(player);
  expect([treasures(player)[0], player.sees(gained)]).toEqual([8, false]);
});

test('when the line drops over a throw, the board is told anew, and the die can be thrown again', async () => {
  const player = await begin();
  load(2);
  player.zone.desk[20502]!(player.role, {}, player.zone);
  g.DiceCtrl.isThrown = true;
  player.zone.sessions.forEach(session => session.cutOff());
  await player.until(gained);
  await close(player);
  expect([treasures(player)[0], player.read(board, page('freeLabel'))]).toEqual([4, '免费次数：4']);
  await roll(player);
  expect(player.role.dice.cell).toBe(5);
});

test.each([['goes on where he was', 20, 1, 20], ['begins another map at its end', 30, 2, 1]])('at midnight a player %s', async (_, cell, map, next) => {
  const player = await begin({ cell, free: 0, paid: 7, round: 2 });
  vi.setSystemTime(new Date(2026, 0, 6, 0, 1));
  await player.wait(20_000);
  const { free, paid, round } = player.role.dice;
  expect([player.role.dice.map, player.role.dice.cell, free, paid, round]).toEqual([map, next, 5, 0, 1]);
  expect([player.read(board, page('freeLabel')), player.read(board, page('roundLabel'))]).toEqual(['免费次数：5', '今日轮次：1/3 ']);
});
