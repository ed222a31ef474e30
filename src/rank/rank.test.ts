import { expect, test } from 'vitest';
import { type Player, play } from '../../test/player.ts';
import { g } from '../core/g.ts';
import { RankType } from '../core/lists/RankConst.ts';

const [hall, board] = ['rankUi', 'rankListUi'];

async function openHall(player: Player) {
  g.RankCtrl.showRankMainView();
  await player.until(hall);
}

test('the player worships the leaders of boards, up to the limit of the day', async () => {
  const player = await play({ lev: 40 });
  await openHall(player);
  expect(player.read(hall, 'boardList.0.titleLabel')).toBe('战力');
  await player.tap(hall, 'boardList.0.worshipBtn');
  await player.answer(15006);
  expect([player.role.worships.types, player.sees(board)]).toEqual([[RankType.fc], false]);
});
