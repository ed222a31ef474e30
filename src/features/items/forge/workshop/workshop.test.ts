import { expect, test, vi } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';
import { int64 } from '../../../../net/int64.ts';

const hub = 'tianGongLuUi';
const award = 'backpackGetAwardTipsUi';
const line = { field_list: [{ type: 1 }] };
const lineups = { 1: [{ pos: 1, id: 1 }] };
/** Two kinds that come with 4 stars, one that comes with 3, and one with 5. */
const [blade, archer, plain, rare] = [104010, 304010, 103010, 205010];
const tabs = () => (g.ViewMgr.getViewByName(hub) as unknown as { tabBtnGroup: { children: { label: string }[] } }).tabBtnGroup.children.map(one => one.label);
const iron = 62;

test('each level opens more of the workshop; new stars light it from level 15 on', async () => {
  const heroes = [hero(1, rare, line), hero(2, blade), hero(3, blade), hero(4, plain), hero(5, plain)];
  const player = await play({ lev: 9, exp: new int64(0, 0), heroes, lineups });
  await player.tap('cityMainUi', 'gp6');
  expect(player.sees(hub)).toBe(false);
  const opened: string[][] = [];
  for (const lev of [10, 13, 14, 15, 33, 90]) {
    player.role.lev = lev;
    player.tell();
    await player.until(() => g.RoleCtrl.getRoleLv() === lev);
    expect(g.TianGongLuCtrl.getHeroUpStarRed()).toBe(lev >= 15);
    g.TianGongLuCtrl.openUi();
    await player.until(hub);
    opened.push(tabs());
    g.ViewMgr.closeView(hub);
  }
  expect(opened.map(one => one.length)).toEqual([1, 2, 2, 3, 6, 8]);
  expect(opened.at(-1)).toEqual(['飞剑分解', '锦囊合成', '秘宝分解', '秘宝合成', '修士回退', '修士升星', '修士分解', '装备合成']);
});

test('all who can gain a star do so by one tap, but nobody serves twice, and nobody who is needed', async () => {
  const player = await play({ lev: 15, lineups, heroes: [
    hero(1, blade, line), hero(2, blade, { lev: 9 }), hero(3, blade), hero(4, blade), hero(5, blade), hero(6, archer), hero(7, archer, { lock_status: 1 }),
    hero(8, plain, { lock_status: 1 }), ...[9, 10, 11, 12, 13].map(id => hero(id, plain)),
  ] });
  g.TianGongLuCtrl.openUi(4);
  await player.until(hub);
  const lit = [0, 4].map(row => player.sees(hub, `heroList.list.${row}.redImg`));
  expect(lit).toEqual([true, false]);
  // Who is sent here again, to another page, finds that one.
  g.TianGongLuCtrl.openUi(3);
  await player.until(() => player.sees(hub, 'quickBtn'));
  await player.tap(hub, 'tab4');
  await player.tap(hub, 'autoBtn');
  await player.until('heroAutoStarUi');
  const { autoStarDict } = g.TianGongLuCtrl;
  const used = Object.entries(autoStarDict).flatMap(([id, { selfList, lossList }]) => [Number(id), ...[...selfList, ...lossList].map(one => one.id)]);
  // Who fights gains a star too; he isn't given up.
  expect([Object.keys(autoStarDict), used.toSorted((a, b) => a - b)]).toEqual([['1', '3'], [1, 2, 3, 4, 9, 10, 11, 12]]);
  await player.tap('heroAutoStarUi', 'upStarBtn');
  await player.until(award);
  expect(player.role.heroes.map(({ id, star }) => [id, star])).toEqual([[1, 5], [3, 5], [5, 4], [6, 4], [7, 4], [8, 3], [13, 3]]);
  expect(g.TianGongLuCtrl.getHeroUpStarRed()).toBe(false);
});

test('a picked kind finds its material by itself; the player takes out whom he wants to keep', async () => {
  const player = await play({ lev: 15, lineups, heroes: [hero(1, rare, line), hero(2, blade), hero(3, blade), hero(4, plain), hero(5, plain), hero(6, plain)] });
  g.TianGongLuCtrl.openUi(4);
  await player.until(hub);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(hub, 'upStarBtn');
  await player.tap(hub, 'heroList.list.1.upGroup');
  expect(player.read(hub, 'countLabel')).toBe('0/1');
  await player.tap(hub, 'upStarBtn');
  expect(tips.mock.calls).toEqual([['请选择需要升星的修士'], ['本体不足']]);
  await player.tap(hub, 'heroList.list.0.upGroup');
  const counts = () => ['countLabel', 'itemList.0.numLb', 'itemList.1.numLb'].map(part => player.read(hub, part));
  expect(counts()).toEqual(['1/1', '1/1', '2/2']);
  await player.tap(hub, 'itemList.1.itemGroup');
  await player.until('heroChoiceUi');
  await player.tap('heroChoiceUi', 'itermList.0.itemGroup');
  await player.tap('heroChoiceUi', 'itermList.2.itemGroup');
  await player.tap('heroChoiceUi', 'okBtn');
  await player.wait(600);
  expect(counts()).toEqual(['1/1', '1/1', '2/2']);
  await player.tap(hub, 'upStarBtn');
  await player.until('heroAttributeResultUi');
  expect(player.role.heroes.map(({ id, star }) => [id, star])).toEqual([[1, 5], [2, 5], [4, 3]]);
  expect(g.TianGongLuCtrl.currStarUpHero).toBe(null);
});

test('a hero of 6 stars leaves his line-ups, stays picked, and goes back for what the page says', async () => {
  const player = await play({ lev: 30, gold: 60, lineups: { 1: [{ pos: 1, id: 1 }, { pos: 2, id: 2 }] }, last_hero_id: 9, heroes: [
    hero(1, rare, { ...line, star: 6, lev: 20 }), hero(2, rare, line), hero(3, rare, { star: 7 }),
  ] });
  g.TianGongLuCtrl.openUi(5);
  await player.until(hub);
  await player.tap(hub, 'heroList.list.0.upGroup');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'noBtn');
  expect(g.TianGongLuCtrl.currRelifeHero).toBe(null);
  await player.wait(600);
  await player.tap(hub, 'heroList.list.0.upGroup');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(14024);
  await player.wait(300);
  expect([g.TianGongLuCtrl.currRelifeHero?.id, player.role.lineups[1].length, player.read(hub, 'moneyLabel')]).toEqual([1, 1, '60/50']);
  await player.tap(hub, 'relifeBtn');
  await player.until('heroRelifePopUi');
  expect(player.read('heroRelifePopUi', 'descLabel')).toBe('修士回退至5星，返还以下材料');
  await player.tap('heroRelifePopUi', 'sureBtn');
  await player.until(award);
  expect([player.role.heroes.map(({ id, star }) => [id, star]), player.role.gold]).toEqual([[[1, 5], [2, 5], [3, 7], [10, 5]], 10]);
  expect([g.TianGongLuCtrl.currRelifeHero, player.sees('heroRelifePopUi')]).toEqual([null, false]);
});

test('pieces of owned animals become iron, also from several stacks', async () => {
  const [tiger, tigerPiece, otherPiece] = [13020010, 3600001, 3600002];
  const player = await play({ lev: 50, items: [item(1, tigerPiece, { quantity: 30 }), item(2, tigerPiece, { quantity: 8 }), item(3, otherPiece, { quantity: 9 })] });
  g.TianGongLuCtrl.openUi(6);
  await player.until(hub);
  expect(tabs()).not.toContain('灵兽回收');
  g.ViewMgr.closeView(hub);
  player.role.items[0].quantity = 70;
  player.tell();
  g.SpiritAnimalCtrl.send32012(tiger);
  await player.answer(32012);
  await player.wait(1000);
  g.TianGongLuCtrl.openUi(6);
  await player.until(hub);
  const owned = player.owns(tigerPiece);
  await player.tapRow(hub, 0, 'decomposeList');
  expect(player.read(hub, 'pageBar.numtxt')).toBe(`${owned}`);
  await player.tap(hub, 'pageBar.btn2');
  const before = player.owns(iron);
  await player.tap(hub, 'resolveBtn');
  await player.answer(17017);
  await player.wait(300);
  expect([player.owns(tigerPiece), player.owns(otherPiece), player.owns(iron) - before]).toEqual([1, 9, 20 * (owned - 1)]);
  expect(player.sees(hub, 'tipsGroup')).toBe(true);
});
