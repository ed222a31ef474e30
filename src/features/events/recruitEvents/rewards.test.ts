/** Rewards for what was spent during the feast; the zone opened on the fifth of January, a Monday. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { tabType } from './SwingGiftConst.ts';

const hall = 'swingGiftMainUi';

async function goTo(player: Player, words: string) {
  // The words are day and hour, and minute and second if wanted: '20 10' is ten o'clock on the
  // 20th of January.
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 1 ${words}` });
  await player.answer(10110);
  await player.wait(1500);
}

test('jade that is spent while it runs earns rewards: one is taken, the other comes by letter', async () => {
  const player = await play({ lev: 30, gold: 5000, reg_time: new Date(2026, 0, 5, 9).getTime() / 1000 });
  await goTo(player, '20 10');
  await player.wait(30_000);
  // The 1600 pass the goal of 500, which is then taken by hand; the next reward is left untaken on
  // purpose.
  player.role.spendGold(1600);
  g.SwingGiftCtrl.selectTab(tabType.spending);
  await player.until(hall);
  await player.wait(1500);
  expect(player.read(hall, 'currView.goalList.0.descLab')).toBe('累计消费500仙玉可领取（1600/500）');
  await player.tap(hall, 'currView.goalList.0.buyBtn');
  await player.answer(19327);
  expect([player.role.events[4301]!.taken, player.owns(1000050)]).toEqual([[500], 10]);
  // Ten seconds before eight in the evening; the wait of 30 seconds carries the player past the
  // end, when the letter comes and the event's record is gone.
  await goTo(player, '25 19 59 50');
  await player.wait(30_000);
  const prizes = player.role.letters.filter(({ subject }) => subject === '散玉有礼奖励').map(({ items }) => items.map(({ base_id }) => base_id));
  expect([prizes, player.role.events[4301]]).toEqual([[[1000080]], undefined]);
});
