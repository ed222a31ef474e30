import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { enterGuild, guildsIn } from '../../../../../zone/rules/guilds/guilds.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import type { GuildDungeonUi } from './GuildDungeonUi.ts';

const [home, screen] = ['guildMainUi', 'guildDungeonUi'];
const team = [305020, 105020, 205030, 304020, 104010, 403010];

async function enter() {
  const player = await play({
    lev: 20, gold: 500, stage: 30, heroes: team.map((id, place) => hero(place + 1, id, { lev: 20, star: 5 })),
    lineups: { 1: team.map((_, place) => ({ pos: place + 1, id: place + 1 })) },
  });
  const [guild] = guildsIn(1, player.zone);
  enterGuild(player.role, guild, player.zone);
  player.tell();
  g.GuildCtrl.openGuildMainFunc();
  await player.until(home);
  expect(player.sees(home, 'dungeonRed')).toBe(true);
  await player.tap(home, 'dungeonGp');
  await player.until(screen);
  await player.wait(600);
  return { player, guild };
}

test('a member wounds the boss, returns to it from the result, and sweeps: then nothing waits there any more', async () => {
  const { player } = await enter();
  const texts = () => ['attemptsLabel', 'purchasesLabel'].map(part => player.read(screen, part));
  expect(texts()).toEqual(['剩余次数：2', '可购买次数：4']);
  const life = () => g.GuildCtrl.m_curModel.scmd18051Data!.hp.dataNum;
  const before = life();
  const sent = vi.spyOn(g.NetMgr, 'sendMsg');
  await player.tap(screen, 'chapterList.1');
  await player.answer(18051);
  expect(sent).toHaveBeenCalledWith(18051, { id: 1 });
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  await player.tap(screen, 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14002);
  expect([player.sees(screen), player.sees(home)]).toEqual([false, false]);
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
  await player.until('fightSuccessUi');
  const { hurt } = player.role.guildDungeon;
  expect([player.read('fightSuccessUi', 'wanFaLb'), player.read('fightSuccessUi', 'tongTianb')]).toEqual(['当前玩法：青竹君', `总伤害: ${hurt}`]);
  await player.tap('fightSuccessUi', 'backWanFaBtn');
  await player.until(screen);
  expect([texts()[0], before - life()]).toEqual(['剩余次数：1', hurt]);

  await player.tap(screen, 'sweepBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(18051);
  expect([texts()[0], before - life()]).toEqual(['剩余次数：0', 2 * hurt]);
});

test('an attempt that is bought for a fight leads to the line-up; inspired members see for how long', async () => {
  const { player } = await enter();
  await player.tap(screen, 'inspireImg');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(18055);
  expect(player.read(screen, 'inspireLabel')).toMatch(/^全宗门成员攻击力\+2%（01:00:0\d后失效）$/);
  Object.assign(player.role.guildDungeon, { day: player.role.day, fights: 2 });
  player.tell();
  await player.wait(200);
  await player.tap(screen, 'challengeBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('embattleUi');
  expect([player.role.gold, player.role.guildDungeon.bought]).toEqual([460, 1]);
});

test('who looks back at an earlier boss stays with him while mates fight, until all begins anew', async () => {
  const { player, guild } = await enter();
  guild.dungeon!.boss = 3;
  g.GuildCtrl.send18050Msg();
  await player.wait(1000);
  (g.ViewMgr.getViewByName(screen) as GuildDungeonUi).chapterScroller.scrollH = 0;
  await player.tap(screen, 'chapterList.1');
  await player.wait(300);
  const shown = async () => {
    g.GuildCtrl.send18050Msg();
    await player.wait(300);
    return g.GuildCtrl.m_curModel.scmd18051Data!.id;
  };
  expect(await shown()).toBe(2);
  guild.dungeon!.boss = 1;
  expect(await shown()).toBe(1);
});

test('whose mates fell the boss while he lines up reads it, and fights the next one', async () => {
  const { player, guild } = await enter();
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(screen, 'challengeBtn');
  await player.until('embattleUi');
  guild.dungeon!.boss = 2;
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14015);
  expect(tips).toHaveBeenCalledWith('首领已被同门击败');
  expect([player.sees('embattleUi'), player.role.guildDungeon.fights]).toEqual([true, 0]);
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14002);
  expect([player.role.guildDungeon.fights, guild.dungeon!.wounds[2].length]).toEqual([1, 1]);
});
