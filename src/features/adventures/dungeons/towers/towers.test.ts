import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { dungeonsOf } from '../../../../../zone/rules/adventures/dungeons/tables.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { int64 } from '../../../../net/int64.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { dailyDungeonType as kinds } from '../DailyDungeonConst.ts';
import { gDgnPassNext, getDgnPassRewardCfgByTypeAndId } from './floors.ts';
import { firstShown } from './RunningManUi.ts';
import { gScDes } from './towers.ts';

const [hub, entrance, tower, challenge, won] = ['epncUi', 'babelEntraceUi', 'runningManUi2', 'runningManChallengeUi', 'fightSuccessUi'];
const team = [305020, 105020, 205030, 304020, 104010, 403010];

async function enter(lev: number, stage: number, heroes = team): Promise<Player> {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play({
    lev, stage, gold: 500, heroes: heroes.map((id, place) => hero(place + 1, id, { lev: 140, star: 9 })), lineups: { 1: heroes.map((_, place) => ({ pos: place + 1, id: place + 1 })) },
  });
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until(hub);
  await player.tapRow(hub, g.EpncCtrl.getLLDtls().findIndex(one => one.bgImg === 'll_tower'), 'goodsList');
  await player.until(entrance);
  await player.wait(300);
  return player;
}

/** A part of the floor that stands in a row, the highest first. */
const floor = (row: number, part: string) => `list.${row}.${part}`;

async function watch(player: Player) {
  await player.answer(14002);
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
}

/** Chooses a part of the tower's floor that shows in a row, and fights there. */
async function climb(player: Player, screen: string, row: string) {
  await player.tap(screen, row);
  await player.until(challenge);
  await player.wait(600);
  await player.tap(challenge, 'okBtn');
  await player.until('embattleUi');
}

test('a player climbs the tower of heaven, floor by floor from the victory screen, sweeps, and takes the reward for the fifth floor', async () => {
  const player = await enter(20, 25);
  await climb(player, entrance, floor(4, 'challengeBtn'));
  await player.tap('embattleUi', 'challengeBtn');
  await watch(player);
  await player.until(won);
  for (let next = 2; next <= 5; next++) {
    await player.tap(won, 'nextLayerBtn');
    await watch(player);
    await player.until(won);
    await player.wait(300);
  }
  expect(player.read(won, 'wanFaLb')).toContain('通天塔第5层');
  await player.tap(won, 'sureBtn');
  await player.until(entrance);
  await player.wait(300);
  expect(player.read(entrance, 'passLab')).toBe('可领取');
  await player.tap(entrance, 'itemGp');
  await player.until('runningManPassAwardUi');
  await player.wait(600);
  const tokens = player.owns(1000120);
  await player.tap('runningManPassAwardUi', 'list.0.getBtn');
  await player.answer(11004);
  expect(player.owns(1000120) - tokens).toBe(1);
  // From the top there is no way further.
  g.GmCtrl.send10110Msg('通关副本 1 999');
  await player.until(() => !g.DailyDungeonCtrl.gCurDgnId(kinds.runningMan));
  for (const { id } of g.DailyDungeonCtrl.gDgnPassAwaCfg(kinds.runningMan).slice(1)) {
    g.DailyDungeonCtrl.send11006(id);
    await player.wait(600);
  }
  expect(player.read(entrance, 'passLab')).toBe('已领完');
});

test('a battle in the tower that somebody has shown in the chat leads back there, and brings nobody a result', async () => {
  const player = await enter(20, 25);
  await climb(player, entrance, floor(4, 'challengeBtn'));
  await player.tap('embattleUi', 'challengeBtn');
  await watch(player);
  await player.until(won);
  await player.wait(300);
  await player.tap(won, 'sureBtn');
  g.MainCtrl.selectMainFunc(funcGroup.city);
  g.ChatCtrl.lookRecord(new int64(0, player.zone.store.records.battles.at(-1)!.id));
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await watch(player);
  await player.until('chatMainUi');
  expect([player.sees(won), player.sees(entrance), player.sees('cityMainUi')]).toEqual([false, false, true]);
});

test('a borrowed hero helps in the tower of his faction; it opens again after the battles, two floors higher', async () => {
  const player = await enter(100, 90, [105020, 205030, 304020, 403010]);
  await player.tap(entrance, 'tab1');
  await player.answer(11021);
  const [faction] = g.DailyDungeonCtrl.gOpArr();
  await player.tap(entrance, `cp${faction + 7}`);
  await player.until(tower);
  await player.wait(300);
  await player.tap(tower, 'cp3');
  await player.until('eTHelpSys');
  await player.answer(14020);
  const own = player.role.heroes.find(({ realm }) => realm === faction)!;
  const { rId } = g.ETCtrl.gOtherAsLs().find(({ realm, bId, fc }) => realm === faction && bId !== own.base_id && fc < own.fc)!;
  g.ETCtrl.sd14022(rId);
  await player.answer(14022);
  await player.tap('eTHelpSys', 'closeBtn');
  await player.wait(600);
  await climb(player, tower, floor(4, 'challengeBtn'));
  for (const row of [0, 1]) await player.tapRow('embattleUi', row, 'picker.cp6');
  await player.tap('embattleUi', 'challengeBtn');
  await watch(player);
  await player.until(won);
  expect(player.role.lending.used.heroes[3]).toHaveLength(1);
  // On to the next floor, without him; it is the tenth of all towers.
  const other = dungeonsOf(kinds.singCamp_wei + faction % 4);
  player.role.dungeons[other[0].type] = { day: 0, used: 0, bought: 0, passed: 0, taken: [], clears: Object.fromEntries(other.slice(0, 8).map(({ id }) => [id, { count: 1, first: 1 }])) };
  await player.tap(won, 'nextLayerBtn');
  await watch(player);
  await player.until('hMgJhUi');
  await player.wait(600);
  await player.touchAt(360, 1250);
  await player.until(won);
  await player.wait(300);
  await player.tap(won, 'sureBtn');
  await player.until(tower);
  await player.wait(600);
  expect([player.sees(tower, floor(3, 'challengeBtn')), player.sees(tower, floor(4, 'sweepGroup'))]).toEqual([true, true]);
  await player.tap(tower, 'backBtn');
  await player.wait(600);
  expect(player.read(entrance, 'cp2')).toBe('四灵塔总计通关层数：10层');
});

test('a faction\'s tower wants attention once the player has heroes who can win there, as long as it is open', async () => {
  const player = await enter(60, 90, [105020, 305020, 403010]);
  const isLit = () => g.DailyDungeonCtrl.gRedSta(kinds.singCamp_shu);
  // It is open on Mondays.
  expect([g.DailyDungeonCtrl.gOpArr(), isLit()]).toEqual([[2], false]);
  player.role.heroes.push(...[205030, 203010].map((id, place) => hero(place + 7, id, { lev: 140, star: 9 })));
  player.tell();
  await player.tap(entrance, 'tab1');
  await player.answer(11021);
  expect(isLit()).toBe(true);
  await player.tap(entrance, 'cp9');
  await player.until(tower);
  // Sweeps are bought in store, each for its price.
  player.role.dungeons[kinds.singCamp_shu] = { day: player.role.day, used: 2, bought: 0, passed: 0, taken: [], clears: {} };
  g.DailyDungeonCtrl.send11004(kinds.singCamp_shu);
  await player.answer(11004);
  for (const left of [450, 350]) {
    await player.tap(tower, 'addGroup');
    await player.until('aletNormalUi');
    await player.tap('aletNormalUi', 'okBtn');
    await player.answer(11004);
    expect(player.role.gold).toBe(left);
  }
  // At midnight it closes, and lets nobody stay.
  vi.setSystemTime(new Date(2026, 0, 5, 23, 59, 58));
  await player.until(() => !player.sees(tower));
  expect([g.DailyDungeonCtrl.gOpArr(), isLit()]).toEqual([[3], false]);
});

test('numbers of the towers', async () => {
  await enter(20, 25);
  // The window of floors: at the foot, on the way, near the top.
  expect([firstShown(1, 100), firstShown(11, 100), firstShown(95, 100), firstShown(100, 100), firstShown(2, 3)]).toEqual([0, 9, 95, 95, 0]);
  expect([0, 9, 10, 29, 100, 400].map(floors => gScDes(floors))).toEqual([
    { num: 0, nowDes: 0, nextDes: 10 }, { num: 9, nowDes: 0, nextDes: 10 }, { num: 10, nowDes: 10, nextDes: 30 }, { num: 29, nowDes: 10, nextDes: 30 },
    { num: 100, nowDes: 100, nextDes: 100 }, { num: 400, nowDes: 100, nextDes: 100 },
  ]);
  const floors = dungeonsOf(kinds.runningMan).map(({ id }) => id);
  expect([gDgnPassNext(1, floors[5]), gDgnPassNext(1, floors[9]), getDgnPassRewardCfgByTypeAndId(1, floors[6])?.pass]).toEqual([5, 1, 10]);
});
