import { expect, test } from 'vitest';
import { playMember } from '../../../../../test/member.ts';
import { levelsFor, nextStep, refundFor } from '../../../../../zone/rules/guilds/guildSkills.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../../core/g.ts';

const screen = 'guildSkillUi';

test.for([
  [0, [6000, 10], undefined],
  [1, [7200, 12], [3000, 10]],
  [6, [18_000, 30], [27_000, 90]],
  [12, [30_000, 50], [108_000, 360]],
  // Levels 3, 3, 2, 2, 2, 2.
  [14, [42_000, 70], [141_000, 470]],
  [234, [1_230_000, 2050], undefined],
  [240, undefined, [86_022_000, 286_740]],
] as const)('after %i levels the next art costs %j, and beginning anew returns %j', ([total, price, refund]) => {
  const amounts = (list?: { num: number }[]) => list?.length ? list.map(({ num }) => num) : undefined;
  expect(levelsFor(total).reduce((sum, { lev }) => sum + lev, 0)).toBe(total);
  expect(amounts(nextStep(total)?.loss)).toEqual(price);
  if (refund) expect(amounts(refundFor(total))).toEqual(refund);
});

test('a member lights arts for the heroes of a career, who grow stronger, and begins anew for jade', async () => {
  const player = await playMember({ lev: 26, coin: 30_000, contribution: 1000, gold: 300, heroes: [hero(1, 105020, { lev: 60, stage: 4 })], last_hero_id: 1 });
  const { role } = player;
  expect(g.GuildCtrl.m_curModel.guild_skill_flag).toBe(true);
  g.GuildCtrl.openGuildSkillUi();
  await player.until(screen);
  await player.wait(300);
  const level = (pos: number) => player.read(screen, `circle1.item${pos}.levLabel`);
  expect([player.read(screen, 'valueLabel1'), player.read(screen, 'addLabel1'), player.sees(screen, 'resetBtn')]).toEqual(['0%', ' (+0.5%) ', false]);
  const { fc } = role.heroes[0];
  for (let time = 0; time < 2; time++) {
    await player.tap(screen, 'lightBtn');
    await player.answer(18031);
    await player.wait(300);
  }
  expect([level(1), level(2), level(3), role.coin, role.contribution]).toEqual(['1', '1', '0', 16_800, 978]);
  expect(role.heroes[0].fc).toBeGreaterThan(fc);
  for (const tab of [1, 2, 3]) await player.tap(screen, `tabList.${tab}`);
  // A career at which he has looked waits no longer, until he has more contribution.
  expect(g.GuildCtrl.m_curModel.guild_skill_flag).toBe(false);
  role.contribution++;
  player.tell();
  await player.wait(300);
  expect(g.GuildCtrl.m_curModel.guild_skill_flag).toBe(true);

  await player.tap(screen, 'tabList.0');
  await player.tap(screen, 'resetBtn');
  await player.until('guildSkillResetUi');
  await player.wait(500);
  await player.tap('guildSkillResetUi', 'okBtn');
  await player.answer(18032);
  await player.wait(300);
  expect([level(1), role.coin, role.contribution, role.gold, role.heroes[0].fc]).toEqual(['0', 16_800 + 6600, 1001, 0, fc]);
  // Nothing is left to forget.
  g.GuildCtrl.send18032Msg(1);
  await player.wait(300);
  expect(role.coin).toBe(23_400);
});
