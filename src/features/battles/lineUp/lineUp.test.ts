import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { build } from '../../../../test/rooms.ts';
import { answer, type Desk } from '../../../../zone/desk.ts';
import { attributesOf, hero } from '../../../../zone/rules/heroes/heroes.ts';
import { sideOf } from '../../../../zone/battle/lineups.ts';
import { g } from '../../../core/g.ts';
import { ECebType, embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { EbHaloType, haloOf } from './bonds/bonds.ts';
import { dailyDungeonType } from '../../adventures/dungeons/DailyDungeonConst.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';
import { heroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { int64 } from '../../../net/int64.ts';
import type { EmbattleUi } from './EmbattleUi.ts';
import { starts } from './starts.ts';

const line = { field_list: [{ type: embattleType.base }] };
/** Two fight. The list shows them first, then the others by their stars; there are two of 鹤归云. */
const heroes = () => [
  hero(1, 205010, line), hero(2, 103010, line), hero(3, 302020), hero(4, 104010, { lev: 5 }), hero(5, 405030, { star: 13 }), hero(6, 305020),
  hero(7, 205010, { lev: 3 }), hero(8, 404010),
];
const lineups = () => ({ 1: [{ pos: 1, id: 1 }, { pos: 3, id: 2 }] });

const open = async (type: number, sign?: number) => {
  const player = await play({ heroes: heroes(), lineups: lineups() });
  g.EmbattleCtrl.openEmbattle(type, sign);
  await player.until('embattleUi');
  return player;
};

/** Who stands where, as the player reads it. */
const team = (player: Player) => [1, 2, 3, 4, 5, 6].map(place => `board.item${place}.nameTxt`)
  .map(part => player.sees('embattleUi', part) ? player.read('embattleUi', part) : '').join();

const listed = (player: Player, view = 'embattleUi') => Array.from({ length: 12 }, (_, i) => `picker.cp6.${i}.nameLabel`)
  .filter(part => player.sees(view, part)).map(part => player.read(view, part));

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
  await player.wait(900);
  await player.tap('embattleUi', 'picker.filterBtn');
  await player.tap('embattleUi', 'picker.cp8.item2');
  await player.tap('embattleUi', 'onKeyBtn');
  await player.wait(600);
  expect(team(player).split(',').filter(name => name).sort()).toEqual(['夜无咎', '流萤', '听雨客'].sort());
  await player.tap('embattleUi', 'board.cp22');
  await player.until('embattleMatrixUi');
  expect(player.sees('embattleMatrixUi', 'cp1')).toBe(true);
});

/** Factions of the heroes side by side, and their halo. */
const halos: [factions: number[], halo: number][] = [
  [[1, 1], 0], [[1, 1, 2, 2], 0], [[1, 2, 3, 4], 0], [[1, 1, 2, 2, 3, 3], EbHaloType.san], [[2, 2, 2], EbHaloType.tong],
  [[1, 1, 1, 2, 2, 3], EbHaloType.tong], [[1, 2, 1, 2, 1, 2], EbHaloType.dang], [[3, 3, 3, 3, 1, 1], EbHaloType.ming],
  [[4, 4, 4, 4, 4], EbHaloType.an], [[1, 1, 1, 1, 1, 2], EbHaloType.an], [[2, 2, 2, 2, 2, 2], EbHaloType.yi],
];

test('what a halo promises, heroes have in battle; so does a resonance, for which a hero of many stars needs nobody', async () => {
  for (const [factions, halo] of halos) expect([factions, haloOf(factions)]).toEqual([factions, halo]);
  const more = [hero(9, 105020), hero(10, 305020, { star: 15 }), hero(11, 305020, { star: 14 })];
  const player = await play({ heroes: [...heroes(), ...more], lineups: lineups() });
  const stand = (...ids: number[]) => {
    player.role.lineups[1] = ids.map((id, i) => ({ id, pos: i + 1 }));
    const { halo_id, fighters } = sideOf(player.role);
    return [halo_id, fighters[0].attributes[11]];
  };
  const life = (id: number, rate: number) => attributesOf(player.role.heroes.find(one => one.id === id)!, { 51: rate })[11];
  // 石万仞 and 青石翁: life by 8%. Three demons: by 4%, beside 夜无咎 who misses his companion.
  expect([stand(2), stand(2, 6), stand(4, 2, 9)]).toEqual([[0, life(2, 0)], [0, life(2, 800)], [EbHaloType.tong, life(4, 400)]]);
  expect([stand(10), stand(11)]).toEqual([[0, life(10, 800)], [0, life(11, 0)]]);
});

test('each battle begins after its line-up is saved, and only once', async () => {
  const player = await play({ heroes: heroes(), lineups: lineups() });
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  const saved = vi.spyOn(player.zone.desk as Required<Pick<Desk, 14010>>, 14010);
  const begun: string[] = [];
  for (const { type, sign = 0, fight } of starts.filter(one => one.fight)) {
    const [ctrl, method] = fight as unknown as [string, string];
    vi.spyOn(g[ctrl as 'HangupCtrl'], method as 'reqChanllgeStage').mockImplementation(() => void begun.push(method));
    g.EmbattleCtrl.openEmbattle(type, sign);
    await player.until('embattleUi');
    await player.wait(900);
    if (player.sees('embattleUi', 'onKeyBtn')) await player.tap('embattleUi', 'onKeyBtn');
    saved.mockClear();
    tips.mockClear();
    const { challengeBtn } = g.ViewMgr.getViewByName('embattleUi') as EmbattleUi;
    for (let time = 0; time < 2; time++) challengeBtn.dispatchEventWith('tap');
    // The first save also tells what the role has reached by now.
    while (g.EmbattleCtrl.isSaving) await player.wait(20);
    await player.wait(200);
    expect([type, sign, saved.mock.calls.length, begun.splice(0)])
      .toEqual([type, sign, 1, [method]]);
    g.ViewMgr.closeView('embattleUi');
    await player.wait(50);
  }
});

test('a tap between the save and the battle that it begins asks for no second one', async () => {
  const player = await play({ lev: 40, stage: 60, heroes: heroes(), lineups: lineups() });
  g.DailyDungeonCtrl.sRMFightData(g.DailyDungeonCtrl.gCurDgnId(dailyDungeonType.coin));
  g.EmbattleCtrl.openEmbattle(embattleType.base, embattleSecType.lingshi);
  await player.until('embattleUi');
  await player.answer(14015);
  const sent = vi.spyOn(g.NetMgr, 'sendMsg');
  const battles = () => sent.mock.calls.filter(([command]) => command === 11001).length;
  const { challengeBtn } = g.ViewMgr.getViewByName('embattleUi') as EmbattleUi;
  challengeBtn.dispatchEventWith('tap');
  await player.until(battles);
  challengeBtn.dispatchEventWith('tap');
  while (g.EmbattleCtrl.isSaving) await player.wait(20);
  await player.until(() => g.EntityMgr.getIsFighting());
  expect(battles()).toBe(1);
});

test('hired heroes go to the maze by a way of their own, and no save takes them for the player\'s', async () => {
  const player = await play({ heroes: heroes(), lineups: lineups() });
  const hired = { ...heroVo(hero(1, 305030), false, []), role_id: new int64(0, 0) };
  const maze = build('MzCtrl', { gLeaseLs: [hired], gHeroBl: 10_000, sd20216: undefined, chanllenge: undefined, getEmBattleFightIndex: undefined });
  g.EmbattleCtrl.openEmbattle(embattleType.maze, embattleSecType.maze);
  await player.until('embattleUi');
  await player.tapRow('embattleUi', 0, 'picker.cp6');
  expect(team(player)).toBe('鹤归云,凤栖梧,石万仞,,,');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14010);
  expect(maze).toContainEqual(['sd20216', [{ pos: 2, id: 1 }]]);
  expect(player.role.lineups[embattleType.maze]).toEqual(lineups()[1]);
  player.role.lineups[embattleType.maze] = [];
  (g.ViewMgr.getViewByName('embattleUi') as EmbattleUi).cp9.dispatchEventWith('tap');
  await player.answer(14010);
  expect(player.role.lineups[embattleType.maze]).toEqual(lineups()[1]);
});

test('a hero stands in one of several teams: he leaves it by one tap, and joins the other by the next', async () => {
  const player = await play({ heroes: heroes(), lineups: { ...lineups(), [ECebType.type20]: [{ pos: 6, id: 8 }], [ECebType.type21]: [{ pos: 2, id: 3 }] } });
  g.ComEmbattleCtrl.openComEmbattleUi([ECebType.type20, ECebType.type21]);
  await player.until('comEmbattleUi');
  const tapHero = (name: string) => player.tapRow('comEmbattleUi', listed(player, 'comEmbattleUi').indexOf(name), 'picker.cp6');
  const names = () => [1, 2, 3].map(i => player.sees('comEmbattleUi', `board.item${i}.nameTxt`) ? player.read('comEmbattleUi', `board.item${i}.nameTxt`) : '').join();
  await tapHero('流萤');
  expect(names()).toBe(',,');
  await tapHero('流萤');
  await tapHero('归墟子');
  expect(names()).toBe('流萤,归墟子,');
  await player.tap('comEmbattleUi', 'troopCom1');
  expect(names()).toBe(',,');
  await player.tap('comEmbattleUi', 'onKeyBtn');
  await player.tap('comEmbattleUi', 'cp9');
  await player.answer(14310);
  expect(player.role.lineups[ECebType.type20]).toEqual([{ pos: 1, id: 3 }, { pos: 2, id: 5 }, { pos: 6, id: 8 }]);
  const second = player.role.lineups[ECebType.type21].map(({ id }) => id).sort();
  expect(second).toEqual([2, 4, 6, 7]);
  expect(g.HeroCtrl.gLock(g.HeroCtrl.getHeroDataByHeroId(3)!)).toBe(true);
});

test('the overview saves the line-up of a mode, and begins no battle', async () => {
  const player = await play({ heroes: heroes(), lineups: lineups(), lev: 30 });
  g.EmbattleCtrl.openEmbattleCollect(embattleType.base);
  await player.until('embattleCollectUi');
  const names = ['宗门秘境', '斗仙台', '主阵容'];
  const tabs = names.map((_, i) => player.read('embattleCollectUi', `tabBtnGroup.${i}.labelDisplay`));
  expect(tabs).toEqual(names);
  await player.tap('embattleCollectUi', `tabBtnGroup.${names.indexOf('斗仙台')}.clickCon`);
  await player.answer(14012);
  await player.drag('embattleCollectUi', 'board.item1', 'board.item2');
  await player.tap('embattleCollectUi', 'cp9');
  await player.answer(14010);
  expect(player.role.lineups).toEqual({ ...lineups(), [embattleType.arena]: [{ pos: 2, id: 1 }, { pos: 3, id: 2 }] });
  expect(player.sees('embattleCollectUi', 'challengeBtn')).toBe(false);
});

test('a guide that comes before the line-up waits for it, then points at a hero of the list', async () => {
  const player = await play({ heroes: heroes(), lineups: lineups() });
  const point = vi.spyOn(g.GuideCtrl, 'openGuideUi');
  const tapped = vi.spyOn(g.GuideCtrl, 'clickGuideStep');
  g.EmbattleCtrl.openEmbattle(embattleType.base, embattleSecType.hangup);
  const step = (targetPath: string) => ({ targetPath, uiName: 'embattleUi' }) as GuideStep;
  g.ViewMgr.getViewByName('embattleUi')!.guideProgress(step('itemGroup_item2'));
  expect(point).not.toHaveBeenCalled();
  await player.until('embattleUi');
  expect(point.mock.calls.map(([target]) => target)).toEqual([(g.ViewMgr.getViewByName('embattleUi') as EmbattleUi).picker.cp6.getRow(2)]);
  await player.tapRow('embattleUi', 2, 'picker.cp6');
  expect(tapped).toHaveBeenCalledTimes(1);
  for (const part of ['onKeyBtn', 'challengeBtn'] as const) {
    expect(g.ViewMgr.getViewByName('embattleUi')!.guideProgress(step(part))).toBe((g.ViewMgr.getViewByName('embattleUi') as EmbattleUi)[part]);
  }
});

test('when the line drops over a save or an opened line-up, the player can go on once it stands again', async () => {
  const player = await play({ heroes: heroes(), lineups: lineups() });
  const desk = player.zone.desk as Required<Pick<Desk, 14010 | 14012>>;
  const drop = (command: 14010 | 14012) => vi.spyOn(desk, command).mockImplementationOnce(() => {
    for (const session of player.zone.sessions) session.cutOff();
  });
  drop(14012);
  g.EmbattleCtrl.openEmbattle(embattleType.guildDungeon, embattleSecType.guildDungeon);
  await player.until('embattleUi');
  await player.wait(3000);
  expect(team(player)).toBe('鹤归云,,石万仞,,,');
  const saved = drop(14010).mockClear();
  await player.tap('embattleUi', 'challengeBtn');
  await player.wait(3000);
  await player.tap('embattleUi', 'challengeBtn');
  await player.wait(200);
  expect([saved.mock.calls.length, g.EmbattleCtrl.isSaving]).toEqual([2, false]);
});

test('a save that is refused under another number is not taken for the next one, nor lost in it', async () => {
  const player = await play({ heroes: heroes(), lineups: lineups() });
  const seen: string[] = [];
  const save = (name: string, id: number) =>
    g.EmbattleCtrl.send14010({ type: embattleType.base, sign: 0, list: [{ pos: 1, id }] }, () => void seen.push(name));
  vi.spyOn(player.zone.desk as Required<Pick<Desk, 14010>>, 14010).mockImplementationOnce(() => answer(12096, { msg: '稍后再试' }));
  save('first', 1);
  save('second', 2);
  save('third', 3);
  save('third', 3);
  await player.until(() => seen.length === 3);
  expect([seen, player.role.lineups[1]]).toEqual([['second', 'third', 'third'], [{ pos: 1, id: 3 }]]);
  expect([...g.EmbattleCtrl.m_hangupHeroData.keys()]).toEqual([1]);
});
