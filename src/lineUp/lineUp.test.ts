import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../test/player.ts';
import { hero } from '../../zone/heroes.ts';
import { g } from '../core/g.ts';
import { embattleSecType, embattleType } from '../core/lists/EmbattleConst.ts';

const line = { field_list: [{ type: embattleType.base }] };
/** Two fight. The list shows them first, then the others by their stars; there are two of 鹤归云. */
const heroes = () => [
  hero(1, 205010, line), hero(2, 103010, line), hero(3, 302020), hero(4, 104010, { lev: 5 }), hero(5, 405030, { star: 13 }), hero(6, 305020),
  hero(7, 205010, { lev: 3 }), hero(8, 404010),
];
const lineups = { 1: [{ pos: 1, id: 1 }, { pos: 3, id: 2 }] };

const open = async (type: number, sign?: number) => {
  const player = await play({ heroes: heroes(), lineups });
  g.EmbattleCtrl.openEmbattle(type, sign);
  await player.until('embattleUi');
  return player;
};

/** Who stands where, as the player reads it. */
const team = (player: Player) => [1, 2, 3, 4, 5, 6].map(place => `board.item${place}.nameTxt`)
  .map(part => player.sees('embattleUi', part) ? player.read('embattleUi', part) : '').join();

const listed = (player: Player) => Array.from({ length: 12 }, (_, i) => `picker.cp6.${i}.nameLabel`)
  .filter(part => player.sees('embattleUi', part)).map(part => player.read('embattleUi', part));

test('a player taps heroes in, drags them to other places and off the board, saves, and finds them so', async () => {
  const player = await open(embattleType.base);
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  const tapHero = (name: string) => player.tapRow('embattleUi', listed(player).indexOf(name), 'picker.cp6');
  expect([team(player), player.sees('embattleUi', 'challengeBtn')]).toEqual(['鹤归云,,石万仞,,,', false]);
  await tapHero('归墟子');
  expect(team(player)).toBe('鹤归云,归墟子,石万仞,,,');
  await player.tapRow('embattleUi', listed(player).lastIndexOf('鹤归云'), 'picker.cp6');
  expect(tips.mock.calls).toEqual([['不能上阵2个同样的修士']]);
  await player.drag('embattleUi', 'board.item1', 'board.item3');
  await player.drag('embattleUi', 'board.item2', 'board.item5');
  expect(team(player)).toBe('石万仞,,鹤归云,,归墟子,');
  await player.drag('embattleUi', 'board.item1', 'picker.cp5');
  expect(team(player)).toBe(',,鹤归云,,归墟子,');
  await player.tap('embattleUi', 'cp9');
  await player.answer(14010);
  expect(tips.mock.lastCall).toEqual(['保存成功']);
  expect(player.role.lineups[1]).toEqual([{ pos: 3, id: 1 }, { pos: 5, id: 5 }]);
  expect(g.HeroCtrl.getHeroDataByHeroId(2)!.field_list).toEqual([]);
  expect([...g.EmbattleCtrl.m_hangupHeroData]).toEqual([[3, 205010], [5, 405030]]);
  await player.tap('embattleUi', 'closeBtn');
  g.EmbattleCtrl.openEmbattle(embattleType.arena);
  await player.until('embattleUi');
  // It was never set: it begins as the main line-up.
  expect(team(player)).toBe(',,鹤归云,,归墟子,');
});

test('a line-up sets itself with the strongest of the faction or career that shows, and tells its halo', async () => {
  const player = await open(embattleType.base, embattleSecType.hangup);
  await player.tap('embattleUi', 'onKeyBtn');
  await player.wait(600);
  // The younger of the two of a kind is the stronger one.
  const all = g.HeroCtrl.getHeroDataByRealm(0).filter(one => one.id !== 1).sort((a, b) => b.fc - a.fc).slice(0, 6);
  expect(team(player)).toBe(all.map(one => g.HeroCtrl.getHeroBaseByBaseId(one.base_id)!.name).join());
  expect(player.read('embattleUi', 'board.cp14')).toBe(`${all.reduce((sum, one) => sum + one.fc, 0)}`);
  await player.tap('embattleUi', 'picker.filterBtn');
  await player.tap('embattleUi', 'picker.cp8.item2');
  await player.tap('embattleUi', 'onKeyBtn');
  await player.wait(600);
  expect(team(player).split(',').filter(name => name).sort()).toEqual(['夜无咎', '流萤', '听雨客'].sort());
  await player.tap('embattleUi', 'board.cp22');
  await player.until('embattleMatrixUi');
  expect(player.sees('embattleMatrixUi', 'cp1')).toBe(true);
});
