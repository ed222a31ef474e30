import { expect, test, vi } from 'vitest';
import { findPart } from '../../../../../test/parts.ts';
import { play, type Player } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../../items/forge/workshop/TianGongLuConst.ts';
import { IEquipAttrType } from '../../../../core/lists/BackpackConst.ts';

/** Where heroes and seals are resolved, and where the same pages stand among others. */
const [hub, workshop] = ['resolveSystemUi', 'tianGongLuUi'];
const line = { field_list: [{ type: 1 }] };
/** Two kinds that come with 3 stars, and one that comes with 5. */
const [plain, otherPlain, rare] = [103010, 302020, 205010];
const lineups = { 1: [{ pos: 1, id: 1 }] };

const ids = (player: Player) => player.role.heroes.map(({ id }) => id);
const everything = (player: Player) => new Map([
  ...player.role.items.map(({ base_id }): [number, number] => [base_id, player.role.count(base_id)]), [4, player.role.coin],
  [5, player.role.hero_soul], [20, player.role.ware_soul],
]);
/** What the preview promises, and what has come: by base id. */
const promised = () => (g.HeroCtrl.getResolveRewardData() ?? g.HeroCtrl.getResReWData())!.map(one => [one.base_id, one.quantity]);
const gained = (before: Map<number, number>, after: Map<number, number>) =>
  [...after].map(([id, count]) => [id, count - (before.get(id) ?? 0)]).filter(([, count]) => count).toSorted(([a], [b]) => a - b);

async function closeAward(player: Player) {
  await player.until('backpackGetAwardTipsUi');
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
}

test('a full roster leads to the workshop; the quick choice spares whom the player needs, and what it promises is paid once', async () => {
  const worn = { eqm_list: [{ id: 900, base_id: 3313010, pos: 1, exattr: [] }] };
  const player = await play({ lev: 30, lineups, last_hero_id: 200, heroes: [
    hero(1, rare, line), hero(2, plain, { lock_status: 1 }), hero(3, plain, { field_list: [{ type: 6 }] }), hero(4, plain, { star: 4 }), hero(5, plain, worn),
    ...Array.from({ length: 95 }, (_, index) => hero(10 + index, index % 2 ? plain : otherPlain)),
  ] });
  g.RecruitCtrl.showMaxAlert();
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'noBtn');
  await player.until(workshop);
  expect(player.sees(workshop, 'ppTips')).toBe(true);
  const previews = vi.spyOn(g.HeroCtrl, 'getHeroResolvedReward');
  const leaving = () => findPart(player.stage, workshop, 'stairs')!.children.length;
  await player.tap(workshop, 'quickBtn');
  await player.wait(100);
  expect(leaving()).toBe(2);
  expect([player.read(workshop, 'countLab'), previews.mock.calls.length]).toEqual(['已放入：96', 1]);
  const last = g.HeroCtrl.resolveList.at(-1)!;
  g.HeroCtrl.resolveClickItem({ id: last });
  await player.wait(100);
  expect(player.read(workshop, 'countLab')).toBe('已放入：95');
  const [before, promise] = [everything(player), promised()];
  await player.tap(workshop, 'resolveBtn');
  await player.answer(20012);
  expect(ids(player)).toEqual([1, 2, 3, 4, last]);
  expect(gained(before, everything(player))).toEqual(promise);
  expect(promise).toEqual([[5, 2850], [3313010, 1]]);
  await closeAward(player);
  expect([player.sees(workshop, 'ppTips'), player.read(workshop, 'countLab'), leaving()]).toEqual([true, '已放入：0', 0]);
});

test('who is locked or fights says so when he is tapped; the zone resolves nobody whom the player needs, nor anybody twice', async () => {
  const player = await play({ lev: 30, lineups, heroes: [
    hero(1, rare, line), hero(2, plain, { lock_status: 1 }), hero(3, plain, { field_list: [{ type: 6 }] }), hero(4, rare), hero(5, plain, { lev: 20 }),
  ] });
  g.HeroCtrl.openHeroResolveUi();
  await player.until(hub);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(hub, 'heroList.list.0');
  expect(tips.mock.calls).toEqual([['修士处于锁定状态中']]);
  await player.tap(hub, 'heroList.list.1');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(14024);
  for (const wrong of [[2], [1], [4], [5, 99], []]) {
    g.HeroCtrl.csResolve(wrong.map(id => ({ id })));
    await player.answer(20012);
    expect(ids(player)).toEqual([1, 2, 3, 4, 5]);
  }
  g.HeroCtrl.csResolve([{ id: 5 }, { id: 5 }]);
  await player.answer(20012);
  // What his levels have cost comes back too.
  expect([ids(player), player.role.hero_soul, player.role.hero_exp > 6000]).toEqual([[1, 2, 3, 4], 30, true]);
});

test('new heroes of 3 stars go by themselves, all of a second together, but none whom the player has just locked', async () => {
  const player = await play({ lev: 30, lineups, heroes: [hero(1, rare, line)], last_hero_id: 1 });
  g.HeroCtrl.openHeroResolveUi();
  await player.until(hub);
  await player.tap(hub, 'autoCheck');
  await player.answer(20018);
  g.HeroCtrl.on20018({ res: 0, resolve_flag: 0 });
  expect((g.ViewMgr.getViewByName(hub) as any).pageGroup.children[0].autoCheck.selected).toBe(true);
  g.HeroCtrl.closeHeroResolveUi();
  const sent = vi.spyOn(g.HeroCtrl, 'csResolve');
  for (const baseId of [plain, plain, rare, otherPlain, plain]) {
    player.role.recruit([baseId]);
    player.tell();
    await player.wait(150);
  }
  g.HeroCtrl.send20014(3, 1);
  await player.wait(1000);
  expect([sent.mock.calls.length, ids(player), player.role.hero_soul]).toEqual([1, [1, 3, 4], 90]);
});

test('a hero goes back to level 1 with all that his levels have cost, also one who fights; a refusal leaves the question open', async () => {
  const player = await play({ lev: 30, coin: 0, hero_exp: 0, lineups, heroes: [hero(1, rare, { ...line, lev: 30, stage: 2 }), hero(2, plain)] });
  const ask = (id: number) => g.HeroCtrl.opRsetUi(g.HeroCtrl.getHeroDataByHeroId(id)!);
  ask(2);
  await player.wait(300);
  expect(player.sees('hResetUi')).toBe(false);
  ask(1);
  await player.until('hResetUi');
  expect(player.read('hResetUi', 'descLabel')).toBe('鹤归云将回到1级，并返还以下材料：');
  const promise = (g.ViewMgr.getViewByName('hResetUi') as any).goodsList.dataProvider.source as { base_id: number; quantity: number }[];
  g.HeroCtrl.on20016({ res: 0, msg: '稍后再试' });
  await player.wait(800);
  expect(player.sees('hResetUi')).toBe(true);
  await player.tap('hResetUi', 'sureBtn');
  await player.answer(20016);
  const { role } = player;
  expect(promise.map(one => [one.base_id, one.quantity])).toEqual([[4, role.coin], [13, role.hero_exp], [1000050, 1]]);
  expect([role.heroes[0].lev, role.heroes[0].stage, role.count(1000050)]).toEqual([1, 1, 1]);
  await player.wait(800);
  expect(player.sees('hResetUi')).toBe(false);
});

test('a hero of many stars begins anew: copies, goods and what he can no longer wear come back, if there is room', async () => {
  const grown = hero(2, 205030, {
    star: 16, lev: 50, stage: 3, star_stage_list: [{ stage_id: 1 }, { stage_id: 3 }], wake_lev: 1,
    weapon_list: [{ id: 901, base_id: 7205030, pos: 1, exattr: [] }], jinnang_list: [{ id: 902, base_id: 9060010, pos: 1, exattr: [] }],
    eqm_list: [{ id: 900, base_id: 3313010, pos: 1, exattr: [] }],
  });
  const crowd = Array.from({ length: 90 }, (_, index) => hero(10 + index, plain));
  const player = await play({ lev: 80, gold: 600, lineups, last_hero_id: 200, heroes: [hero(1, rare, line), grown, ...crowd] });
  const promise = g.HeroCtrl.getRelifeRewardByHero(g.HeroCtrl.getHeroDataByHeroId(2)!).map(one => [one.base_id, one.quantity]);
  // He is bound by destiny: his levels are promised too.
  expect(promise).toEqual([[4, 89421], [13, 129758], [205030, 17], [1000050, 4], [1002070, 2], [1002150, 100]]);
  const beginAnew = async () => {
    g.HeroCtrl.csRelife(2);
    await player.wait(200);
  };
  await beginAnew();
  player.role.heroes = player.role.heroes.slice(0, 60);
  player.role.gold = 549;
  player.tell();
  await beginAnew();
  expect([player.role.heroes[1].star, player.role.gold]).toEqual([16, 549]);
  player.role.gold = 600;
  player.tell();
  await beginAnew();
  const { role } = player;
  const { star, lev, stage, star_stage_list, eqm_list, weapon_list, jinnang_list } = role.heroes[1];
  expect([star, lev, stage, star_stage_list.length, eqm_list.length, jinnang_list.length]).toEqual([5, 1, 1, 0, 1, 0]);
  expect([weapon_list.length, role.count(7205030)].toSorted()).toEqual([0, 1]);
  expect([role.heroes.length, role.count(1002070), role.count(1002150), role.count(9060010), role.gold]).toEqual([77, 2, 100, 1, 50]);
  await player.until('backpackGetAwardTipsUi');
});

test('seals go from level 75 on: what a cancelled question has chosen stays in sight, plain ones melt, grown ones begin anew; each time the reward shows', async () => {
  const level = (type: number, value: number) => [{ type, target: 0, value, desc: '' }];
  const [violet, violetPearl, orange] = [2210310, 2220320, 2210410];
  const player = await play({ lev: 75, coin: 0, lineups, heroes: [hero(1, rare, line)], items: [
    item(10, violet), item(11, violet, { exattr: level(IEquipAttrType.sealStren, 3) }), item(12, violetPearl), item(13, orange, { exattr: level(IEquipAttrType.sealRefine, 2) }),
  ] });
  g.HeroCtrl.openHeroResolveUi();
  await player.until(hub);
  await player.tap(hub, 'itemGroup2');
  await player.tap(hub, 'page1.quickBtn');
  await player.until('SealKSFJUi');
  // Green, blue, and now violet; of the first faction.
  await player.tap('SealKSFJUi', 'checkColor3');
  await player.tap('SealKSFJUi', 'faction1');
  await player.tap('SealKSFJUi', 'okBtn');
  await player.until('heroResolveRewardUi');
  await player.tap('heroResolveRewardUi', 'cancelBtn');
  await player.wait(600);
  await player.touchAt(20, 1000);
  await player.wait(800);
  expect([player.read(hub, 'page1.chosenLabel'), g.HeroCtrl.resSealList]).toEqual(['已放入秘宝：2', [10, 11]]);
  await player.tap(hub, 'page1.sealList.3');
  await player.tap(hub, 'page1.resolveBtn');
  await player.until('heroResolveRewardUi');
  const promise = promised();
  await player.tap('heroResolveRewardUi', 'sureBtn');
  await player.answer(20044);
  // All of these kinds were chosen: what is there of them now has come back, and never grew.
  const after = everything(player);
  expect(promise.map(([id]) => [id, after.get(id)])).toEqual(promise);
  expect([promise.map(([id]) => id), player.role.items.some(({ exattr }) => exattr.length)]).toEqual([[4, 20, violet, orange], false]);
  expect(player.read(hub, 'page1.countLabel')).toBe(`可分解秘宝：${player.role.items.length}`);
  await closeAward(player);
  await player.tap(hub, 'page1.sealList.0');
  await player.tap(hub, 'page1.resolveBtn');
  await player.until('heroResolveRewardUi');
  await player.tap('heroResolveRewardUi', 'sureBtn');
  await closeAward(player);
});

test('seals that were combined meanwhile are no longer chosen to be resolved', async () => {
  const violet = 2210310;
  const player = await play({ lev: 75, coin: 1_000_000, items: [1, 2, 3, 4, 5].map(id => item(id, violet)) });
  g.TianGongLuCtrl.openUi(tabType.SeRes);
  await player.until(workshop);
  await player.tap(workshop, 'currView.sealList.0');
  await player.tap(workshop, 'currView.sealList.4');
  g.TianGongLuCtrl.openUi(tabType.CbSeal);
  await player.wait(300);
  await player.tap(workshop, 'currView.cp7');
  await closeAward(player);
  g.TianGongLuCtrl.openUi(tabType.SeRes);
  await player.wait(300);
  const left = player.role.items.filter(({ id }) => [1, 5].includes(id)).length;
  expect(player.read(workshop, 'currView.chosenLabel')).toBe(`已放入秘宝：${left}`);
  expect(left).toBeLessThan(2);
});
