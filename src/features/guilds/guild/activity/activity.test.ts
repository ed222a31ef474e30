import { expect, test } from 'vitest';
import { playMember } from '../../../../../test/member.ts';
import { g } from '../../../../core/g.ts';

const screen = 'guildActiveUi';

test('what a member does for his guild earns activity, and each level makes his heroes stronger', async () => {
  const player = await playMember({ lev: 30, gold: 1000, coin: 100_000, contribution: 2000 });
  const { role } = player;
  g.GuildCtrl.openGuildActiveUi();
  await player.until(screen);
  await player.wait(300);
  await player.tap(screen, 'taskList.6.goBtn');
  await player.until('guildFeteUi');
  await player.wait(600);
  await player.tap('guildFeteUi', 'level3.priceBtn');
  await player.answer(18036);
  await player.wait(300);
  expect([player.sees(screen), g.GuildCtrl.m_curModel.guild_active_flag]).toEqual([false, true]);
  g.GuildCtrl.openGuildActiveUi();
  await player.until(screen);
  await player.wait(300);
  const { fc } = role;
  expect([4, 5, 6].map(row => player.sees(screen, `taskList.${row}.goBtn`) && player.read(screen, `taskList.${row}.goBtn`))).toEqual(['不可供奉', '不可供奉', false]);
  await player.tap(screen, 'getBtn');
  await player.answer(18026);
  await player.wait(300);
  expect([role.membership.active_lev, role.activity.exp]).toEqual([1, 0]);
  expect(role.fc).toBeGreaterThan(fc);
  // Too late, and too little: nothing moves.
  g.GuildCtrl.send18026Msg();
  await player.wait(300);
  expect(role.membership.active_lev).toBe(1);
  await player.tap(screen, 'previewBtn');
  await player.until('guildActiveAwardUi');
  expect(player.read('guildActiveAwardUi', 'awardList.0.levLabel')).toBe('活跃达到 1 级领取');

  role.membership.active_lev = 15;
  player.tell();
  await player.wait(300);
  expect([player.sees(screen, 'getBtn'), player.sees(screen, 'fullLabel')]).toEqual([false, true]);
});
