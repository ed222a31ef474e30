import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { daySeconds } from '../../../core/utils/serverDay.ts';
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';

const [hub, arena, rival, won, records] = ['douXianTaiMainUi', 'swdMain', 'swdFight', 'arenaFightSucUi', 'swdVdo'];
const points = (player: Player) => player.role.sword_door;
/** Where those stand who have just come. */
const lastRank = (player: Player) => `${player.zone.store.world.sword_arena.ranks.length}`;

/** In the arena on a Monday, with a team that beats those who stand at its end. */
async function enter(more: object = {}): Promise<Player> {
  const line = { lev: 120, star: 10, field_list: [{ type: embattleType.base }] };
  const heroes = [205010, 103010, 305020, 105020].map((baseId, index) => hero(index + 1, baseId, line));
  const player = await play({ lev: 60, gold: 100, heroes, lineups: { 1: heroes.map(({ id }) => ({ pos: id, id })) }, ...more });
  g.NetMgr.sendMsg(10110, { cmd: '设置开服天数 22' });
  await player.until(() => g.SwdCtrl.isF);
  await player.tap('cityMainUi', 'gp3');
  await player.until(hub);
  await player.tap(hub, 'swdItem.group');
  await player.until(arena);
  await player.wait(500);
  return player;
}

async function watch(player: Player) {
  while (!g.EntityMgr.getIsFighting()) await player.wait(100);
  while (g.EntityMgr.getIsFighting()) await player.wait(1000);
}

test('the duel is with the rival whom the player looks at, though others were offered meanwhile; he takes his place, and can watch it again', async () => {
  const player = await enter();
  const [before, name, rank] = ['ownRank', 'roleCom1.nameLb', 'roleCom1.rankLb'].map(part => player.read(arena, part));
  await player.tap(arena, 'roleCom1');
  await player.until(rival);
  g.SwdCtrl.send14213();
  await player.answer(14214);
  expect([before, player.read(rival, 'nameLb'), `第${player.read(rival, 'rankLb')}名`]).toEqual([lastRank(player), name, rank]);
  await player.tap(rival, 'challengeBtn');
  await watch(player);
  await player.until(won);
  expect([`[S${player.zone.store.records.battles.at(-1)!.fight.sides[1].zone_id}]${player.read(won, 'enemyName')}`, points(player)]).toEqual([name, 20]);
  await player.wait(1500);
  await player.tap(won, 'backBtn');
  await player.wait(500);
  expect([`第${player.read(arena, 'ownRank')}名`, player.read(arena, 'challengesLb')]).toEqual([rank, '剩余挑战次数：4']);
  await player.tap(arena, 'recordBtn');
  await player.until(records);
  expect(player.read(records, 'duelList.0.rankLb0')).toBe(`排名：${lastRank(player)}`);
  await player.tap(records, 'tabBtn1');
  await player.answer(14217);
  await player.tap(records, 'duelList.0.replayBtn');
  await watch(player);
  await player.until(records);
  expect([player.sees(arena), player.sees(won)]).toEqual([true, false]);
});

test('who goes elsewhere during a duel stays there, and sees its result; that of a replay from the list he doesn\'t', async () => {
  const player = await enter({ stage: 90 });
  const leave = async () => {
    while (!g.EntityMgr.getIsFighting()) await player.wait(100);
    await player.tap('mainUpUi', 'funcBtn4');
    while (g.EntityMgr.getIsFighting()) await player.wait(1000);
    await player.wait(2000);
    return [g.MainCtrl.isCurFunc(funcGroup.lilian), player.sees(arena), player.sees(won)];
  };
  await player.tap(arena, 'roleCom1');
  await player.until(rival);
  await player.tap(rival, 'challengeBtn');
  expect(await leave()).toEqual([true, false, true]);
  await player.tap(won, 'backBtn');
  await player.until(arena);
  await player.tap(arena, 'recordBtn');
  await player.until(records);
  await player.tap(records, 'duelList.0.replayBtn');
  expect(await leave()).toEqual([true, false, false]);
});

test('somebody who stands behind the player attacks him: the city reminds him, and the new record is marked until he has seen it', async () => {
  const player = await enter();
  const { ranks } = player.zone.store.world.sword_arena;
  ranks.unshift(ranks.pop()!);
  Object.assign(player.role.sword_arena, { duels: 1, next_attack: 1 });
  g.NetMgr.sendMsg(14211, {});
  await player.answer(14223);
  expect([player.sees(arena, 'recordRed'), g.CityCtrl.gHasTsDt(3)]).toEqual([true, true]);
  await player.tap(arena, 'recordBtn');
  await player.until(records);
  expect([player.read(records, 'duelList.0.nameLb1'), player.sees(arena, 'recordRed'), player.role.sword_arena.isUnread]).toEqual([player.role.name, false, false]);
});

test('swept challenges count as won and change no rank; another one costs 仙玉', async () => {
  const player = await enter();
  const confirm = vi.spyOn(g.AlertCtrl, 'confirm').mockImplementation((_, act) => act());
  await player.tap(arena, 'sweepBtn');
  await player.answer(14222);
  await player.answer(14211);
  expect([points(player), player.read(arena, 'ownRank'), player.read(arena, 'challengesLb'), g.SwdCtrl._isFRed]).toEqual([100, lastRank(player), '剩余挑战次数：0', false]);
  g.SwdCtrl.aKeySweep();
  await player.answer(14221);
  expect([confirm.mock.calls[1][0], player.role.gold, g.SwdCtrl.bsDt!.remain_count]).toEqual([expect.stringContaining('20仙玉'), 80, 1]);
});

test('who has liked the best three has nothing left to do there, and can like nobody twice', async () => {
  const player = await enter();
  const errors = vi.spyOn(g.GlobalCtrl, 'showErrorMsg').mockImplementation(() => {});
  await player.tap(arena, 'championsBtn');
  await player.until('swdInfo');
  const likes = Number(player.read('swdInfo', 'roleCom0.likesLb'));
  for (const place of [0, 1, 2]) {
    await player.tap('swdInfo', `roleCom${place}.likeBtn`);
    await player.answer(14218);
  }
  expect([Number(player.read('swdInfo', 'roleCom0.likesLb')) - likes, g.SwdCtrl._isLRed]).toEqual([1, false]);
  g.SwdCtrl.send14218(0);
  await player.wait(200);
  expect(errors.mock.calls).toEqual([['本期已为这位道友点过赞']]);
});

test('on Sunday evening the prizes come by letter; on Monday all begin anew', async () => {
  const player = await enter();
  player.role.sword_arena.duels = 1;
  const hours = async (count: number) => {
    player.zone.setClock(player.zone.now() + count * 3_600_000);
    g.SwdCtrl.send14213();
    await player.answer(14213);
    g.NetMgr.sendMsg(14211, {});
    await player.answer(14211);
  };
  const errors = vi.spyOn(g.GlobalCtrl, 'showErrorMsg').mockImplementation(() => {});
  await hours(6 * 24 + 12);
  const letters = () => player.role.letters.filter(({ subject }) => subject.startsWith('诸天论道')).map(({ assets }) => assets);
  expect([letters(), errors.mock.calls, g.SwdCtrl.isF]).toEqual([[[{ type: 69, val: 200 }]], [['本期论道已经落幕，下周一再会']], false]);
  expect(g.SwdCtrl.getOpenTime() - player.zone.seconds).toBeLessThan(daySeconds / 12);
  await hours(2);
  expect([letters().length, g.SwdCtrl.isF, player.role.sword_arena.duels, player.read(arena, 'ownRank')]).toEqual([1, true, 0, lastRank(player)]);
});
