import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ticket } from './ArenaConst.ts';
import { progressOf } from './ScoreBoxes.ts';

const [arena, won, lost, records] = ['arenaUi', 'arenaFightSucUi', 'arenaFightFailUi', 'arenaRecordUi'];

const line = { lev: 10, star: 5, field_list: [{ type: embattleType.base }] };

/** In the arena, with a team that beats beginners. */
async function enter(more: object = {}): Promise<Player> {
  const heroes = [205010, 103010, 305020, 105020].map((baseId, index) => hero(index + 1, baseId, line));
  const player = await play({ lev: 30, heroes, lineups: { 1: heroes.map(({ id }) => ({ pos: id, id })) }, ...more });
  g.ArenaCtrl.opAnUi();
  await player.until(arena);
  await player.wait(500);
  return player;
}

/** Watches a battle to its end. */
async function watch(player: Player) {
  while (!g.EntityMgr.getIsFighting()) await player.wait(100);
  while (g.EntityMgr.getIsFighting()) await player.wait(1000);
}

const fought = { season: 1, ever: 20, total: 9, point: 1000 };

/** The state of the arena, as a role keeps it. */
const state = (player: Player, more: object) => Object.assign(player.role.arena, more);

test('a rival is challenged with the line-up that the player sets; after the battle he finds the result over the arena, also when he watches it again', async () => {
  const player = await enter();
  const rival = player.read(arena, 'roleName0').replaceAll('\n', '');
  // He looks at one of them first.
  await player.touchAt(360, 480);
  await player.until('arenaInfoUi');
  g.ViewMgr.closeView('arenaInfoUi');
  await player.tap(arena, 'btnGp1');
  await player.until('embattleUi');
  await player.answer(14015);
  expect(player.read('embattleUi', '_defNameTxt')).toBe(rival);
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14206);
  expect(g.MainCtrl.isCurFunc(funcGroup.fight)).toBe(true);
  const screen = player.role.arena.point > 1000 ? won : lost;
  await watch(player);
  await player.until(screen);
  // Below it lies the arena's way out.
  await player.touchAt(50, 1220);
  await player.wait(500);
  expect([g.MainCtrl.isCurFunc(funcGroup.city), player.sees(arena), player.read(screen, 'enemyName')]).toEqual([true, true, rival]);
  await player.tap(screen, 'replayBtn');
  await watch(player);
  await player.until(screen);
  await player.wait(1500);
  expect([player.read(screen, 'enemyName'), player.read(screen, 'backBtn')]).toEqual([rival, '返回斗仙台']);
  await player.tap(screen, 'backBtn');
  await player.wait(500);
  expect([player.sees(screen), player.sees(arena), player.read(arena, 'freeTimesLab')]).toEqual([false, true, '免费次数：2/3']);
});

test('who skips battles sees results at once, pays with tickets when no challenge is free, and opens his first box', async () => {
  const player = await enter({ items: [item(1, ticket, { quantity: 1 })] });
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  await player.tap(arena, 'checkGp');
  expect(tips.mock.calls).toEqual([['挑战1次后可跳过战斗']]);
  state(player, { ...fought, free: 3 });
  g.ArenaCtrl.send14201();
  await player.answer(14201);
  await player.tap(arena, 'checkGp');
  await player.tap(arena, 'btnGp2');
  await player.answer(14206);
  await player.wait(1500);
  const screen = player.sees(won) ? won : lost;
  expect([player.sees(screen), player.sees(arena), g.MainCtrl.isCurFunc(funcGroup.city), player.owns(ticket)]).toEqual([true, true, true, 0]);
  await player.tap(screen, 'confirmBtn');
  await player.wait(500);
  // Who has lost is offered help.
  g.ViewMgr.closeView('newFirstChargeUi');
  await player.wait(500);
  const gold = player.role.gold;
  await player.tap(arena, 'timesRewardGp.itemBox0');
  await player.answer(14205);
  expect([player.role.gold - gold, player.role.arena.taken]).toEqual([50, [10]]);
  await player.tap(arena, 'btnGp1');
  await player.until('shopBatchBuyUi');
});

test('whoever looks elsewhere when his battle ends is left alone', async () => {
  const player = await enter();
  await player.tap(arena, 'btnGp1');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14206);
  g.MainCtrl.selectMainFunc(funcGroup.city);
  await watch(player);
  await player.wait(1000);
  expect([player.sees(won), player.sees(lost), player.sees(arena)]).toEqual([false, false, false]);
});

test('somebody attacks the player, who finds the new record at once, watches it, and is back at the records', async () => {
  const player = await enter();
  expect(player.sees(arena, 'recordRed')).toBe(false);
  g.NetMgr.sendMsg(10110, { cmd: '被挑战' });
  await player.answer(14201);
  await player.wait(200);
  expect(player.sees(arena, 'recordRed')).toBe(true);
  await player.tap(arena, 'recordBtn');
  await player.until(records);
  const [{ s_name }] = player.role.arena.log;
  expect([player.read(records, 'listGroup.0.enemyName'), player.sees(arena, 'recordRed'), player.role.arena.isUnread]).toEqual([s_name, false, false]);
  await player.tap(records, 'listGroup.0.replayBtn');
  await watch(player);
  await player.until(records);
  expect([player.sees(arena), player.sees(won), player.sees(lost)]).toEqual([true, false, false]);
});

test('a challenge whose opponent has changed is refused, and costs nothing', async () => {
  const player = await enter();
  const errors = vi.spyOn(g.GlobalCtrl, 'showErrorMsg').mockImplementation(() => {});
  g.ArenaCtrl.skipArenaFight = true;
  player.role.arena.offer.reverse();
  g.ArenaCtrl.chnlgeEmy(g.ArenaCtrl.arenaSelfInfo!.enemy_list[0]);
  await player.answer(14202);
  expect([errors.mock.calls, player.role.arena.free]).toEqual([[['对手已更换，请重新选择']], 0]);
});

test('a new season leaves some of the points, and pays for the last one', async () => {
  const player = await enter();
  state(player, { ...fought, point: 1830, taken: [10] });
  player.zone.setClock(player.zone.now() + 7 * 24 * 3_600_000);
  g.ArenaCtrl.send14201();
  await player.answer(14201);
  expect(player.role.arena).toMatchObject({ season: 2, point: 1281, total: 0, taken: [] });
  const prestige = 6;
  const letters = player.role.letters.filter(({ subject }) => subject.startsWith('斗仙台'));
  expect(letters.map(({ subject, assets }) => [subject, assets.find(({ type }) => type === prestige)?.val])).toEqual([['斗仙台每日排名奖励', 7 * 190], ['斗仙台赛季奖励', 800]]);
});

test.each([[0, 0], [10, 27], [15, 65], [20, 104], [35, 189], [50, 270], [70, 351], [90, 432], [120, 560], [500, 560]])(
  'after %i challenges the bar of the boxes is %i pixels long', (count, width) => expect(progressOf(count)).toBe(width));
