import { expect, test, vi } from 'vitest';
import { playMember } from '../../../../../test/member.ts';
import { g } from '../../../../core/g.ts';

const [home, hall] = ['guildMainUi', 'guildFeteUi'];

test('a member worships once a day, and opens the boxes one after the other as all have worshipped', async () => {
  const player = await playMember({ lev: 16, coin: 20_000, gold: 0 });
  g.GuildCtrl.openGuildMainFunc();
  await player.until(home);
  expect(player.sees(home, 'worshipRed')).toBe(true);
  await player.tap(home, 'worshipGp');
  await player.until(hall);
  await player.wait(300);
  const { contribution } = player.role;
  await player.tap(hall, 'level1.priceBtn');
  await player.answer(18036);
  await player.wait(300);
  expect([player.role.contribution - contribution, player.role.coin, player.role.membership.given]).toEqual([100, 15_000, 100]);
  expect([player.sees(hall, 'level1.yiwancheng'), player.read(hall, 'level2.priceBtn._txtNum')]).toEqual([true, '不可供奉']);

  const lit = () => [1, 2, 3].map(box => player.sees(hall, `box${box}.redImg`));
  expect([player.read(hall, 'progressLabel'), lit()]).toEqual(['今日供奉进度：50', [true, false, false]]);
  const sent = vi.spyOn(g.NetMgr, 'sendMsg');
  await player.tap(hall, 'box3.item1');
  expect(sent).not.toHaveBeenCalledWith(18037, expect.anything());
  g.ViewMgr.closeView('backpackNormalItemTips');
  await player.tap(hall, 'box1.item2');
  await player.answer(18037);
  await player.wait(300);
  expect([lit(), player.role.contribution - contribution]).toEqual([[false, true, false], 120]);
  // The same again brings nothing.
  g.GuildCtrl.send18037Msg(10);
  g.GuildCtrl.send18036Msg(2);
  await player.wait(300);
  expect([player.role.contribution - contribution, player.role.coin]).toEqual([120, 18_000]);
  await player.tap(hall, 'box2.item1');
  await player.answer(18037);
  await player.wait(300);
  expect(g.GuildCtrl.m_curModel.guild_fete_flag).toBe(false);
});
