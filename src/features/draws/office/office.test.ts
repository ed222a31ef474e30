import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import { ERecruitType } from '../../../core/lists/RecruitConst.ts';
import type { GuideStep } from '../../home/guide/GuideCtrl.ts';

const [main, reward] = ['generalOfficeSystemUi', 'backpackGetAwardTipsUi'];
const [factionToken, swapToken] = [1000120, 1000130];

test('a player finds the office with the factions, reads the odds, summons, and buys pieces with the jade that this brings', async () => {
  const player = await play({ lev: 40, jade: 40, items: [item(90, factionToken, { quantity: 2 })] } as any);
  g.RecruitCtrl.showRecruitView(0, ERecruitType.point);
  await player.until('recruitMainUi');
  await player.wait(600);
  await player.tap('recruitMainUi', 'currView.officeGp');
  await player.until(main);
  await player.wait(600);
  await player.tap(main, 'pageGroup.zhaohuanBtn');
  await player.tap(main, 'pageGroup.item1.itemGroup');
  await player.wait(500);
  await player.tap(main, 'pageGroup.item1.lookBtn');
  await player.until('gnrlPro');
  await player.wait(600);
  // Who may come shows all that he can do.
  await player.tap('gnrlPro', 'groupList.0.list.0.item');
  await player.until('heroTips');
  await player.wait(600);
  g.ViewMgr.closeView('heroTips');
  g.ViewMgr.closeView('gnrlPro');
  await player.tap(main, 'pageGroup.zhaohuanBtn');
  // Nobody else is summoned before the first one is here.
  g.GnrlCtrl.clickAgain();
  await player.answer(30301);
  await player.until(reward);
  expect([player.owns(factionToken), player.owns(18), player.owns(swapToken)]).toEqual([1, 41, 3]);
  await player.wait(4000);
  g.ViewMgr.closeView(reward);
  await player.tap(main, 'shopBtn');
  await player.until('gnrlShop');
  await player.wait(600);
  await player.tap('gnrlShop', 'realm1');
  await player.tapRow('gnrlShop', 0, 'shopList');
  await player.until('gnrlShopTip');
  await player.wait(600);
  await player.tap('gnrlShopTip', 'buyBtn');
  await player.answer(12101);
  await player.wait(600);
  expect([player.sees('gnrlShopTip'), player.owns(18)]).toEqual([false, 37]);
});

test('a hero is swapped for another of his faction, who waits until he is kept, also over a new login', async () => {
  const player = await play({ lev: 40, heroes: [hero(1, 105020, { star: 5, lev: 30 })], items: [item(91, swapToken, { quantity: 100 })] } as any);
  g.GnrlCtrl.openMainUi(1);
  await player.until(main);
  await player.answer(30302);
  await player.tapRow(main, 0, 'pageGroup.heroList');
  await player.wait(500);
  await player.tap(main, 'pageGroup.zhihuanBtn');
  await player.answer(30303);
  await player.wait(800);
  const { base_id } = player.role.hero_swap!;
  expect([player.role.heroes[0].replace_status, player.role.heroes[0].base_id, player.owns(swapToken)]).toEqual([1, 105020, 0]);
  g.GnrlCtrl.closeMainUi();
  g.GnrlCtrl.openMainUi(1);
  await player.until(main);
  await player.answer(30302);
  await player.tap(main, 'pageGroup.baocunBtn');
  await player.answer(30304);
  await player.wait(500);
  expect(player.role.heroes[0]).toMatchObject({ base_id, star: 5, lev: 30, replace_status: 0 });
  expect([base_id === 105020, player.role.hero_swap]).toEqual([false, null]);

  // A guide that leads to the summons waits for their page.
  const pointed = vi.spyOn(g.GuideCtrl, 'openGuideUi');
  g.ViewMgr.getViewByName(main)!.guideProgress({ targetPath: 'GeneralOfficeSummonUi_group_btnGroup_item0' } as GuideStep);
  expect(pointed).not.toHaveBeenCalled();
  await player.tap(main, 'itemGroup1');
  expect(pointed.mock.lastCall![0].name).toBe('item0');
});
