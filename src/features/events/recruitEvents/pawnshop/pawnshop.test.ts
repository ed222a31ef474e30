/*
 * Plays one player through the pawnshop of a festival hall, then checks the wording of limits on
 * its own. The first test runs in one session and its steps build on each other: what is exchanged
 * early decides which offer stands first and what is refused later. The second feeds made-up
 * limits to `limitOf` and `isUsedUp`, without a player.
 */
import { expect, test } from 'vitest';
import { at } from '../../../../../test/evening.ts';
import { play } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../festival/MidAutumnActivityConst.ts';
import { isUsedUp, limitOf } from './limits.ts';
import type { Exchange } from './requests.ts';

const [hall, dialog] = ['midAutumnActivityUi', 'ybShopBuyUi'];
const row = (index: number, part: string) => `currView.offerList.${index}.${part}`;
const token = 1000080;

test('at festivals a pawnshop takes what piles up, so often', async () => {
  const player = await play({ lev: 40, reg_time: new Date(2025, 11, 1, 9).getTime() / 1000, hero_exp: 7_000_000, exploit: 999 });
  // Taken beforehand, since only the growth by three is checked below.
  const before = player.owns(token);
  await at(player, 13, 10);
  g.MidAutumnActivityCtrl.selectTab(tabType.pawnshop);
  await player.until(hall);
  await player.wait(1000);
  expect([player.read(hall, row(0, 'titleLab')), player.read(hall, row(0, 'leftLab'))]).toEqual(['修士经验换寻仙令', '剩余：3']);

  // As often as there is any, and he can pay.
  await player.tap(hall, row(0, 'exchangeBtn'));
  await player.until(dialog);
  await player.tap(dialog, 'numberBar.btn4');
  // Three exchanges cost 6,000,000, so 2,000,000 each; of 7,000,000 one million stays, as checked
  // below.
  expect(player.read(dialog, 'costList.0.amountLab')).toBe('700万/600万');
  await player.tap(dialog, 'okBtn');
  await player.answer(19090);
  await player.wait(1000);
  expect([player.owns(token) - before, player.role.hero_exp, player.sees(dialog)]).toEqual([3, 1_000_000, false]);

  // What is used up goes to the end, and what he can't pay isn't sent.
  expect(player.read(hall, row(0, 'titleLab'))).toBe('战功换花灯');
  await player.tap(hall, row(0, 'exchangeBtn'));
  await player.until(dialog);
  await player.tap(dialog, 'okBtn');
  expect([player.role.exploit, player.role.secret, player.sees(dialog)]).toEqual([999, 0, true]);
  // Sent past the dialog, one after another: a used-up offer, one he can't pay, a negative count
  // and an id of no offer; none may change what he has.
  for (const [id, num] of [[1, 1], [2, 1], [2, -1], [99, 1]]) g.SwingGiftCtrl.sd19090(id, num);
  await player.wait(1000);
  expect([player.role.exploit, player.role.hero_exp, player.role.secret]).toEqual([999, 1_000_000, 0]);

  // Between festivals it is closed; then it begins anew.
  player.role.hero_exp = 2_000_000;
  // On the 20th nothing is taken. On the 27th one exchange costs the whole 2,000,000, though all
  // three were used up before.
  const left: number[] = [];
  for (const day of [20, 27]) {
    await at(player, day, 10);
    g.SwingGiftCtrl.sd19090(1);
    await player.answer(19090);
    left.push(player.role.hero_exp);
  }
  expect(left).toEqual([2_000_000, 0]);
});

/**
 * No limit at all; each case below sets just the ones it is about.
 */
const none = { daily_limit: -1, daily_left: 0, personal_limit: -1, personal_left: 0, server_limit: -1, server_left: 0 } as Exchange;

test.each<[string, Partial<Exchange>, string, boolean]>([
  ['for today', { daily_limit: 2, daily_left: 0 }, '今日剩余：0', true],
  ['for today, while nothing is left for the player', { daily_limit: 2, daily_left: 1, personal_limit: 5, personal_left: 0 }, '今日剩余：1', true],
  ['for all', { server_limit: 9, server_left: 4 }, '全服剩余：4', false],
  ['that is none', {}, '0', false],
])('a limit %s', (_, limits, text, isOver) => {
  // In the second case today's limit is told with 1 left, yet the offer is used up, as the
  // personal one is at 0 of 5.
  const { name, left } = limitOf({ ...none, ...limits });
  expect([`${name}${left}`, isUsedUp({ ...none, ...limits })]).toEqual([text, isOver]);
});
