import { expect, test } from 'vitest';
import { playMember } from '../../../../../test/member.ts';
import { dayOf } from '../../../../../zone/rules/calendar.ts';
import { noAid } from '../../../../../zone/roles/guilds/life.ts';
import { g } from '../../../../core/g.ts';

const [screen, choice] = ['guildHelpUi', 'guildHelpSelect'];

test('a member asks for pieces, mates send them while he plays, and he gives some himself', async () => {
  const player = await playMember({ lev: 18, gold: 100 });
  const { role } = player;
  g.GuildCtrl.openGuildHelpUi();
  await player.until(screen);
  await player.wait(300);
  await player.tap(screen, 'request1.plusGroup');
  await player.until(choice);
  await player.wait(500);
  await player.tap(choice, 'piece2');
  await player.tap(choice, 'okBtn');
  await player.answer(18041);
  await player.wait(500);
  expect([player.sees(choice), player.read(screen, 'request1.nameLabel')]).toEqual([false, '鹤归云碎片']);
  await player.wait(130_000);
  expect(player.read(screen, 'request1.dueLabel')).toBe('可领取:2');
  await player.tap(screen, 'request1.getBtn');
  await player.answer(18043);
  await player.wait(300);
  expect([role.count(4205010), player.sees(screen, 'request1.waitLabel')]).toEqual([2, true]);

  await player.tap(screen, 'tabList.1');
  await player.wait(300);
  const { contribution } = role;
  for (let time = 0; time < 6; time++) {
    const before = role.contribution;
    await player.tap(screen, time < 5 ? 'requestList.0.aidBtn' : 'requestList.0.priceGroup');
    await player.answer(18042);
    await player.wait(300);
    expect(role.contribution).toBe(before + 20);
  }
  expect([role.contribution - contribution, role.gold, player.read(screen, 'countLabel')]).toEqual([120, 90, '仙玉援助次数：4/5']);
  await player.tap(screen, 'tabList.2');
  await player.answer(18047);
  await player.wait(300);
  expect(player.read(screen, 'myList.0.descLabel')).toMatch(/^您援助了  .*碎片\*1$/);
});

test('when all requests of the day are filled and taken, the chest opens once; what nobody has taken comes at midnight', async () => {
  const player = await playMember({ lev: 18 });
  const { role } = player;
  const filled = { received: 3, next: 0, pause: 60 };
  role.aid = { ...noAid(dayOf(player.zone.now())), requests: [{ ...filled, pos: 1, base_id: 4205010, claimed: 3 }, { ...filled, pos: 2, base_id: 4305020, claimed: 1 }] };
  player.tell();
  await player.wait(300);
  g.GuildCtrl.openGuildHelpUi();
  await player.until(screen);
  await player.wait(300);
  await player.tap(screen, 'boxImg');
  await player.until('guildHelpAwardUi');
  await player.wait(500);
  await player.tap('guildHelpAwardUi', 'okBtn');
  await player.wait(300);
  const { contribution } = role;
  g.GuildCtrl.send18044Msg();
  await player.answer(18044);
  await player.tap(screen, 'request2.getBtn');
  await player.answer(18043);
  await player.wait(300);
  expect([role.count(4305020), role.contribution - contribution, player.sees(screen, 'boxMark')]).toEqual([2, 0, true]);
  await player.tap(screen, 'boxImg');
  await player.answer(18044);
  g.GuildCtrl.send18044Msg();
  await player.wait(300);
  expect([role.contribution - contribution, player.sees(screen, 'boxMark')]).toEqual([100, false]);

  role.aid.requests[0].claimed = 1;
  g.GmCtrl.send10110Msg('设服务器时间 2026 1 6 0 0 5');
  await player.wait(3000);
  expect([role.letters.at(-1)?.items.map(({ base_id, quantity }) => [base_id, quantity]), player.sees(screen, 'request1.plusGroup')]).toEqual([[[4205010, 2]], true]);
});
