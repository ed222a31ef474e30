/*
 * Plays through the hero card twice in a running client, first for an owned hero with some gear
 * and then for a mere kind of hero. It checks which parts and tabs are visible, and finally the
 * records that the controller makes without opening anything.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../core/g.ts';

const card = 'heroTips';
const tabs = () => (g.ViewMgr.getViewByName(card) as any).tabList.dataProvider.source.map((one: any) => one.tabName);
/**
 * The id follows the place unless one is given.
 */
const gear = (base_id: number, pos: number, id = pos) => ({ id, base_id, pos, exattr: [] });

test('the card of a hero shows what he wears, and only that; of a kind of hero it tells how it comes', async () => {
  const player = await play({ lev: 60, heroes: [hero(1, 205010, {
    star: 8, stage: 5, lev: 100, seal_list: [gear(2210310, 2)], jade_list: [gear(2510410, 3)], horse_list: [gear(3100010, 1)],
  } as any)] });
  g.GnrlCtrl.openHeroTips(g.GnrlCtrl.getTipsNetDt(g.HeroCtrl.getHeroDataByHeroId(1)));
  await player.until(card);
  await player.wait(600);
  // Jade and a sword but no magic weapon leave two tabs.
  expect([tabs(), player.sees(card, 'sealGroup'), player.sees(card, 'sbGroup'), player.sees(card, 'equipSp'), player.sees(card, 'gthBtn')])
    .toEqual([['禁制', '飞剑'], true, false, true, true]);
  expect(player.read(card, 'powerLabel')).toBe(`${player.role.heroes[0].fc}`);
  // Counted from 0, this is the second tab, so the swords replace the jade.
  await player.tap(card, 'tabList.1');
  expect([player.sees(card, 'cp1'), player.sees(card, 'cp4')]).toEqual([false, true]);
  await player.tap(card, 'cp0');
  await player.wait(600);

  g.GnrlCtrl.openHeroTips(g.GnrlCtrl.getIHeroTipsDt({ base_id: 105020, star: 5 }, false));
  await player.until(card);
  await player.wait(600);
  expect([tabs(), player.sees(card, 'equipSp'), player.sees(card, 'gthBtn')]).toEqual([[], false, false]);
  expect(Number(player.read(card, 'powerLabel'))).toBeGreaterThan(0);
  expect(g.GnrlCtrl.getIHeroTipsDt({ base_id: 105020, star: 8 })).toMatchObject({ curStage: 5, lev: g.HeroCtrl.gHLevLimit(8, 5) });
  // A `base_id` without a hero gives null.
  expect(g.GnrlCtrl.getIHeroTipsDt({ base_id: 1, star: 5 })).toBeNull();
});
