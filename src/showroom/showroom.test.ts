/*
 * Drives the game as a scripted player. One test logs in twice under one name and looks into the
 * zone's store; the other measures the processor's time over a long wait.
 */
import { expect, test } from 'vitest';
import { openGame, play } from '../../test/player.ts';

test('a new name gets a role, and finds the same one again', async () => {
  const player = await openGame();
  await player.login('青石');
  expect(player.read('yardUi', 'nameLabel')).toBe('青石 · 1级');
  await player.tap('yardUi', 'leaveBtn');
  expect(player.sees('gateUi')).toBe(true);
  await player.login('青石');
  expect([...player.zone.store.all()].map(role => role.name)).toEqual(['青石']);
});

test('ten minutes of play take less than a second', async () => {
  const player = await play({ lev: 40 });
  expect(player.read('yardUi', 'nameLabel')).toBe('云中鹤 · 40级');
  // The processor's time, since other tests run beside this one.
  const start = process.cpuUsage();
  await player.wait(600_000);
  // The difference comes in microseconds; divided by 1000 it is milliseconds, so 1000 is one
  // second.
  const { user, system } = process.cpuUsage(start);
  expect((user + system) / 1000).toBeLessThan(1000);
});
