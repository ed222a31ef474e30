import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';

const screen = 'taxesLevyUi';
const isLit = (player: Player) => player.sees('mainUpUi', 'currency1.redImg');

async function take(player: Player, kind: number) {
  await player.tap(screen, `levy${kind}`);
  await player.answer(30702);
}

test('the + at the coins opens with level 8: some for nothing, more for 仙玉, and all of it again after midnight', async () => {
  const player = await play({ lev: 7, gold: 60 });
  const tips = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  await player.tap('mainUpUi', 'currency1.addBtn');
  expect([isLit(player), tips.mock.calls.length, player.sees(screen)]).toEqual([false, 1, false]);
  player.role.lev = 8;
  player.tell();
  await player.wait(200);
  expect(isLit(player)).toBe(true);
  await player.until('guideRoleLevUi');
  await player.touchAt(360, 1240);
  await player.wait(600);

  await player.tap('mainUpUi', 'currency1.addBtn');
  await player.until(screen);
  expect([1, 2, 3].map(kind => player.read(screen, `levy${kind}.priceGroup.price`))).toEqual(['免费', '20', '50']);
  const { coin } = player.role;
  await take(player, 1);
  expect([player.role.coin - coin, player.read(screen, 'times1'), player.read(screen, 'levy1.btn'), isLit(player)]).toEqual([3000, '剩余：0次', '已领完', false]);
  await take(player, 2);
  // One is left, but not for nothing.
  expect([player.role.coin - coin, player.role.gold, player.read(screen, 'times2'), isLit(player)]).toEqual([6000, 40, '剩余：1次', false]);
  await take(player, 3);
  expect([tips.mock.lastCall, player.role.gold, player.read(screen, 'times3')]).toEqual([['仙玉不足'], 40, '剩余：2次']);

  vi.setSystemTime(new Date(2026, 0, 6, 0, 1));
  await player.wait(20_000);
  expect([player.read(screen, 'times1'), player.read(screen, 'times2'), isLit(player)]).toEqual(['剩余：1次', '剩余：2次', true]);
});
