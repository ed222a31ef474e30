import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { hero, heroIds } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';

const [hub, hall, preview, lineUp, result, defence] = ['douXianTaiMainUi', 'dzrUi', 'dzrTzUi', 'comEmbattleUi', 'dzrRUi', 'dzrFsUi'];
/** His best team, a usual one, and the weakest. */
const levels = [150, 90, 20];

/** In the hall on a Tuesday, with eighteen heroes and tickets for two challenges. */
async function enter(): Promise<Player> {
  const heroes = heroIds.slice(0, 18).map((baseId, index) => {
    const team = Math.floor(index / 6);
    return hero(index + 1, baseId, { lev: levels[team], star: 11 - 3 * team, field_list: team ? [] : [{ type: embattleType.base }] });
  });
  const lineups = { 1: heroes.slice(0, 6).map(({ id }) => ({ pos: id, id })) };
  const player = await play({ lev: 64, heroes, last_hero_id: 18, lineups, items: [item(1, 1000110, { quantity: 6 })] });
  for (const cmd of ['设置开服天数 9', '设服务器时间 2026 1 13 12 0 0']) g.NetMgr.sendMsg(10110, { cmd });
  await player.until(() => g.DzrCtrl.opStatus());
  await player.tap('cityMainUi', 'gp3');
  await player.until(hub);
  await player.tap(hub, 'dzrItem.group');
  await player.until(hall);
  await player.wait(500);
  return player;
}

/** The first rival has his best team where the player has his. */
async function meetRival(player: Player) {
  const [rival] = player.role.three_teams.offer;
  Object.assign(rival, { powers: [5_000_000, 3000, 1000], hidden: 0 });
  await player.tap(hall, 'figureList.0.cp9');
  await player.until(preview);
  await player.wait(500);
}

test('who gives up his weakest team to the best of his rival wins 2:1, and opens a box', async () => {
  const player = await enter();
  await meetRival(player);
  expect([player.read(preview, 'teamList0.0.cp2'), player.read(preview, 'teamList0.1.cp2')]).toEqual(['战力：???', '战力：3000']);
  // Whoever sets his teams meanwhile isn't interrupted by news of them.
  await player.tap(preview, 'editBtn');
  await player.until(lineUp);
  await player.wait(500);
  await player.tap(lineUp, 'cp9');
  await player.answer(31819);
  await player.tap(lineUp, 'closeBtn');
  await player.wait(500);
  for (const button of ['swapBtn1', 'swapBtn0']) {
    await player.tap(preview, button);
    await player.answer(31820);
    await player.wait(400);
  }
  await player.tap(preview, 'fightBtn');
  await player.until('dzrFrUi');
  while (player.sees('dzrFrUi') || g.EntityMgr.getIsFighting()) await player.wait(1000);
  await player.until(result);
  await player.wait(500);
  expect([player.read(result, 'boutsLb'), player.read(result, 'changeLb0'), player.read(result, 'changeLb1')]).toEqual(['2：1', '+15', '-10']);
  await player.tap(result, 'backBtn');
  await player.wait(500);
  expect([player.read(hall, 'ticketLb'), player.read(hall, 'secondLb'), player.sees(hall, 'arenaRed')]).toEqual(['3', '我的积分：1015', true]);
  await player.tap(hall, 'item0.itemGroup');
  await player.answer(31806);
  expect([player.role.reputation, player.sees(hall, 'arenaRed')]).toEqual([150, false]);
});

test('bouts that are refused are passed over: the result comes all the same', async () => {
  const player = await enter();
  const errors = vi.spyOn(g.GlobalCtrl, 'showErrorMsg').mockImplementation(() => {});
  vi.spyOn(player.zone.store.records, 'find').mockReturnValue(undefined);
  await meetRival(player);
  await player.tap(preview, 'fightBtn');
  await player.until(result);
  expect([errors.mock.calls, player.sees(hall)]).toEqual([Array(3).fill(['战报已经过期']), true]);
});

test('whom nobody ranks among the best twenty can hide one team', async () => {
  const player = await enter();
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  await player.tap(hall, 'btn0');
  await player.until(defence);
  await player.wait(500);
  for (const team of [0, 1]) await player.tap(defence, `teamList.${team}.cp4`);
  expect(tips.mock.calls).toEqual([['排行前20名才能隐藏第2支队伍哦']]);
  await player.tap(defence, 'saveBtn');
  await player.answer(31815);
  expect([player.role.three_teams.hidden, player.sees(defence)]).toEqual([[29], false]);
});
