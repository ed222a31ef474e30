import { expect, test, vi } from 'vitest';
import { openGame, type Player } from '../../../../test/player.ts';
import { enterGuild, guildsIn } from '../../../../zone/rules/guilds/guilds.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { CrossingLines } from './CrossingLines.ts';
import { type GldBsTargetVo, GREAT_BOSS_TARGETS_EVT } from './GldBsConst.ts';

const [home, screen, targets, records, result] = ['guildMainUi', 'gldBsUi', 'gldBsScUi', 'gldBsRcrdUi', 'fightSuccessUi'];
const team = [305020, 105020, 205030, 304020, 104010, 403010];

/** A member in his guild's home, at such a time of the zone's second day. */
async function enter(hour: number, minute = 0, second = 0) {
  const player = await openGame();
  vi.setSystemTime(new Date(2026, 0, 6, hour, minute, second));
  player.zone.store.add(Object.assign(new Role(), {
    account: '云中鹤', name: '云中鹤', zone_id: 1, lev: 40, gold: 500, stage: 30, heroes: team.map((id, place) => hero(place + 1, id, { lev: 100, star: 6 })),
    lineups: { 1: team.map((_, place) => ({ pos: place + 1, id: place + 1 })) },
  }));
  await player.login('云中鹤');
  enterGuild(player.role, guildsIn(1, player.zone)[0], player.zone);
  player.tell();
  g.GuildCtrl.openGuildMainFunc();
  await player.until(home);
  return player;
}

async function visit(player: Player) {
  await player.tap(home, 'bossGp');
  await player.until(screen);
  await player.wait(600);
}

async function fight(player: Player) {
  await player.until('embattleUi');
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14002);
  watch(player);
}

function watch(player: Player) {
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
}

test('in the morning a member attacks the boss, reads what it brought, also after a replay, and rests before it', async () => {
  const player = await enter(9);
  expect(player.sees(home, 'bossRed')).toBe(true);
  await visit(player);
  expect([player.read(screen, 'attacksLabel'), player.read(screen, 'phaseLabel'), player.read(screen, 'ownScore')]).toEqual(
    ['剩余次数：3', expect.stringContaining('挑战剩余时间：04:'), expect.stringMatching(/^\d+$/)]);
  await player.tap(screen, 'attackBtn');
  await fight(player);
  await player.until(result);
  const [{ damage }] = player.role.greatBoss.blows;
  const told = () => [player.read(result, 'exchangeCon.harmLab_0'), player.read(result, 'exchangeCon.scoreLb')];
  const brought = [`总伤害：${damage}`, `${Math.floor(damage / 250)}`];
  expect(told()).toEqual(brought);
  await player.tap(result, 'replayBtn');
  expect(player.sees(result)).toBe(false);
  watch(player);
  await player.until(result);
  expect(told()).toEqual(brought);
  await player.tap(result, 'sureBtn');
  await player.until(screen);
  await player.wait(600);
  expect([g.GldBsCtrl.get31204Data(), player.read(screen, 'attacksLabel'), player.read(screen, 'coolingLabel')]).toEqual(
    [undefined, '剩余次数：2', expect.stringContaining('挑战冷却：')]);
  await player.tap(screen, 'itemGroup2');
  await player.answer(31203);
  expect([player.read(screen, 'columnLabel'), player.read(screen, 'ownName'), player.read(screen, 'ownScore')]).toEqual(['玩家名字', '云中鹤', brought[1]]);
});

test('as the afternoon begins he may snatch: the weakest loses a tenth to him, and the records tell it', async () => {
  const player = await enter(13, 59, 50);
  player.role.greatBoss.blows = [9, 10, 11].map(hour => ({ time: new Date(2026, 0, 6, hour).getTime() / 1000, damage: 100_000 }));
  player.tell();
  await player.wait(500);
  expect(player.sees(home, 'bossRed')).toBe(false);
  await visit(player);
  const asked = vi.spyOn(g.GldBsCtrl, 'send31210');
  await player.wait(20_000);
  expect([asked.mock.calls.length, player.read(screen, 'snatchesLabel'), g.GldBsCtrl.getRed()]).toEqual([1, '剩余次数：3', true]);
  let shown: GldBsTargetVo[] = [];
  g.GldBsCtrl.m_curModel.addEventListener(GREAT_BOSS_TARGETS_EVT, event => shown = event.getData().list);
  await player.tap(screen, 'snatchBtn');
  await player.until(targets);
  await player.answer(31205);
  const weakest = shown.reduce((one, other) => other.power < one.power ? other : one);
  const { name, bsScore, qdScore, heroLs } = weakest;
  const loot = Math.floor((bsScore + qdScore) / 10);
  const row = `targetList.${shown.indexOf(weakest)}`;
  const told = player.read(targets, `${row}.powerLabel`);
  await player.tap(targets, `${row}.snatchBtn`);
  await player.until('embattleUi');
  expect([heroLs.length, loot > 0]).toEqual([6, true]);

  // Refused, he chooses anew.
  const { greatBoss } = player.role;
  player.role.greatBoss = { ...greatBoss, snatches: [1, 2, 3].map(() => ({ kind: 2, other: 0, name: '', score: 0, time: player.zone.seconds - 1 })) as never };
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(31206);
  await player.until(() => player.sees(targets) && !player.sees('embattleUi'));
  player.role.greatBoss = greatBoss;
  await player.wait(600);
  await player.tap(targets, `${row}.snatchBtn`);
  await player.until('embattleUi');

  // All name the same power.
  await player.answer(14015);
  const powers = [player.read('embattleUi', 'board.cp14'), player.read('embattleUi', 'defPowerNum')];
  expect(powers[1]).toBe(told);
  await fight(player);
  expect([1, 2].map(side => `${g.EntityMgr.sides[side as 1].info?.fc}`)).toEqual(powers);
  await player.until(result);
  expect(player.read(result, 'exchangeCon.scoreLb')).toBe(`${loot}`);
  expect(player.read(result, 'exchangeCon.defPoint')).toBe(`积分：${bsScore + qdScore - loot}(-${loot})`);
  await player.tap(result, 'sureBtn');
  await player.until(screen);
  await player.tap(screen, 'recordsBtn');
  await player.until(records);
  await player.answer(31213);
  expect([player.read(records, 'dayList.0.dayLabel'), player.read(records, 'dayList.0.recordList.0.textLabel')]).toEqual(['1月6日', `您抢夺${name}成功，获得${loot}积分`]);
});

test('lines set out two to four seconds apart, and begin again after the last', async () => {
  await openGame();
  const group = new Group();
  const lines = new CrossingLines(group);
  lines.replace(['one', 'two']);
  lines.append('three');
  const starts: number[] = [];
  for (let second = 0; second < 20; second++) {
    const before = group.children.length;
    lines.step();
    if (group.children.length > before) starts.push(second);
  }
  expect(group.children.slice(0, 4).map(line => (line as Label).text)).toEqual(['one', 'two', 'three', 'one']);
  expect(starts.slice(1).every((start, index) => start - starts[index] >= 2 && start - starts[index] <= 4)).toBe(true);
  lines.destroy();
});
