import { expect, test } from 'vitest';
import { type Player, play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { Positions } from '../../guilds/guild/GuildConst.ts';
import { RankType } from './RankConst.ts';
import type { RankListUi } from './RankListUi.ts';
import type { RankRewards } from './RankRwCtrl.ts';

const [hall, board, firsts, bands] = ['rankUi', 'rankListUi', 'rankRewardUi', 'rankRwUi'];
const { fc, level, campagin, guild, quick } = RankType;

async function openHall(player: Player) {
  g.RankCtrl.showRankMainView();
  await player.until(hall);
}

test('the player worships the leaders of boards, up to the limit of the day; the next day begins anew', async () => {
  const player = await play({ lev: 40 });
  await openHall(player);
  expect(player.read(hall, 'boardList.0.titleLabel')).toBe('战力');
  for (const [row, type] of [fc, level, campagin].entries()) {
    expect(player.sees(hall, `boardList.${row}.worshipRed`)).toBe(true);
    await player.tap(hall, `boardList.${row}.worshipBtn`);
    await player.answer(15006);
    expect([player.role.worships.types.includes(type), player.sees(board)]).toEqual([true, false]);
  }
  g.RankCtrl.send15006(RankType.arena);
  await player.answer(15006);
  expect(player.role.worships.types).toEqual([fc, level, campagin]);
  player.role.worships.day--;
  g.RankCtrl.send15005();
  await player.answer(15005);
  // What came of other boards before doesn't bring yesterday back.
  g.RankCtrl.send15001(fc);
  await player.answer(15001);
  expect([0, 1, 2].map(row => player.sees(hall, `boardList.${row}.worshipRed`))).toEqual([true, true, true]);
  // A tap anywhere else opens the board, on its leader's head too.
  await player.tap(hall, 'boardList.1.head');
  await player.until(board);
});

test('a board shows its first three, those below them, and the player himself wherever he stands', async () => {
  const player = await play({ lev: 200 });
  g.RankCtrl.showRankListUi(level);
  await player.until(board);
  expect([player.read(board, 'hero1.nameLabel'), player.read(board, 'hero1.descLabel')]).toEqual([player.role.name, '200级']);
  expect([player.read(board, 'ownItem.rankLabel'), player.read(board, 'rankList.0.rankLabel')]).toEqual(['1', '4']);
  await player.tap(board, 'tabList.0.clickCon');
  await player.answer(15001);
  expect([player.read(board, 'ownItem.rankLabel'), player.read(board, 'rankList.0.rankLabel')]).toEqual(['未上榜', '4']);
  // Play has just begun, and still asks for the leaders.
  await player.wait(9000);
  expect(player.read(board, 'rankList.0.rankLabel')).toBe('4');
  await player.tap(board, 'hero1');
  await player.answer(12064);
});

test('guilds stand on their board by their names, and its tab shows whole', async () => {
  const player = await play({ lev: 64 });
  g.RankCtrl.showRankListUi(guild);
  await player.until(board);
  const leaders = player.zone.store.inhabitants(1).filter(one => one.guild_job === Positions.Leader);
  expect(leaders.map(one => one.guild_name)).toContain(player.read(board, 'hero1.nameLabel'));
  const { tabScroller, tabList } = g.ViewMgr.getViewByName(board) as RankListUi;
  expect(tabScroller.scrollH).toBe(tabList.width - tabScroller.width);
});

test('a board on which nobody stands opens only where its mode leads there', async () => {
  const player = await play({ lev: 40 });
  g.RankCtrl.showRankView(RankType.propitious);
  await player.wait(600);
  expect(player.sees(board)).toBe(false);
  g.RankCtrl.showRankView(quick);
  await player.until(board);
  expect([1, 2, 3].map(place => player.read(board, `hero${place}.nameLabel`))).toEqual(['虚位以待', '虚位以待', '虚位以待']);
});

test('what somebody was the first to reach is paid once to everybody: one by one, or all together', async () => {
  const player = await play({ lev: 1, gold: 0 });
  // The people of an old zone have come far.
  player.zone.store.world.open_time -= 200 * 86_400;
  player.zone.store.growPeople();
  g.RankCtrl.showRankRewardUi(level);
  await player.until(firsts);
  expect(player.read(firsts, 'rewardList.0.conditionLabel')).toBe('本服首位【等级达到20级】的玩家');
  await player.tap(firsts, 'rewardList.0.goodItem');
  await player.answer(15011);
  expect([player.role.first_reach_claims, player.role.gold]).toEqual([[21], 30]);
  await player.tap(firsts, 'getBtn');
  await player.answer(15011);
  const { gold, first_reach_claims } = player.role;
  // Nobody has reached the last one.
  expect(first_reach_claims).toEqual([21, 22, 23, 24, 25]);
  g.RankCtrl.send15011(level, [21, 26]);
  await player.answer(15011);
  expect([player.role.gold, player.role.first_reach_claims.length]).toEqual([gold, 5]);
});

test('rewards by ranks show medals for the first three, and the own ones; a later record takes the place of an earlier one', async () => {
  const player = await play();
  const goods = [{ base_id: 1000080, quantity: 2 }];
  const band = (rank1: number, rank2: number) => ({ rank1, rank2, rwDtLs: goods });
  const rewards: RankRewards = { descTxt: '每周结算', rank: 3, rwLs: [band(1, 1), band(2, 3), band(4, 4)], myLt: goods };
  g.RankRwCtrl.opRankRw(rewards);
  await player.until(bands);
  expect([0, 1, 2].map(row => player.sees(bands, `bandList.${row}.medalImg`))).toEqual([true, false, false]);
  expect([1, 2].map(row => player.read(bands, `bandList.${row}.rankLabel`))).toEqual(['2-3', '4']);
  expect([player.read(bands, 'rankLabel'), player.sees(bands, 'emptyLabel')]).toEqual(['3', false]);
  g.RankRwCtrl.opRankRw({ ...rewards, rank: 0, myLt: [] });
  expect(['rankLabel', 'noRankLabel', 'emptyLabel'].map(part => player.sees(bands, part))).toEqual([false, true, true]);
});
