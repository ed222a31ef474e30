import { expect, test, vi } from 'vitest';
import { g } from '../src/core/g.ts';
import { heroes } from '../zone/desks/heroes/heroes.ts';
import { play, type Player } from './player.ts';

/** He has been in the arena, and hasn't used anything of this day. */
const begun = { lev: 30, stage: 6, money: 0 };

const drop = (player: Player) => player.zone.sessions.forEach(session => session.cutOff());

/** The zone has done what was asked; then the line drops, and the answer is lost. */
async function lose(player: Player, command: 14104 | 19230 | 14205, ask: object): Promise<void> {
  (player.zone.desk[command] as (...given: unknown[]) => unknown)(player.role, ask, player.zone);
  drop(player);
  await player.wait(2000);
}

test('a claim whose answer was lost with the line shows as taken, and new heroes reach the handbook again', async () => {
  const player = await play(begun);
  g.ArenaCtrl.opAnUi();
  await player.until('arenaUi');
  Object.assign(player.role.arena, { total: 10 });
  g.ArenaCtrl.send14201();
  await player.wait(200);
  await lose(player, 14205, { num: 10 });
  expect(g.ArenaCtrl.arenaSelfInfo!.target_awards[0]).toEqual({ num: 10, status: 1 });
  await player.tap('arenaUi', 'closeBtn');

  g.CityCtrl.showHBUi();
  await player.until('hbUi');
  await lose(player, 19230, {});
  expect(player.sees('hbUi')).toBe(false);

  g.HangupCtrl.openBossAwardView();
  await player.until('hgBossAwardUi');
  expect(player.sees('hgBossAwardUi', 'itemList.0.gainBtn')).toBe(true);
  await lose(player, 14104, { id: 2 });
  expect(player.read('hgBossAwardUi', 'itemList.0.desLab')).toBe('通关青竹谷·五（5/5）');

  heroes.orders.激活修士(player.role, ['405030']);
  player.tell();
  await player.wait(3000);
  expect(g.HeroCtrl.m20013Ids!.map(one => one.base_id)).toContain(405030);
});

test.each(['in the game', 'away'])('midnight %s: free challenges, the red envelope, goods and gifts are there again', async where => {
  const player = await play(begun);
  g.ArenaCtrl.send14201();
  await player.wait(200);
  const { role, zone } = player;
  role.arena.free = 3;
  zone.desk[19230]!(role, {}, zone);
  g.ArenaCtrl.send14201();
  g.CityCtrl.newDay();
  await player.wait(200);
  const offers = () => [g.ArenaCtrl.arenaSelfInfo!.free_count, player.sees('cityMainUi', 'hbGroup')];
  expect(offers()).toEqual([0, false]);
  if (where === 'away') drop(player);
  vi.setSystemTime(new Date(2026, 0, 6, 0, 1));
  await player.wait(where === 'away' ? 2000 : 20_000);
  expect(offers()).toEqual([3, true]);
});
