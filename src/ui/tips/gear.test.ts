/*
 * Opens the tips of gear in a played game and checks what stands on them. `shows` opens a tip for
 * a given way, and `offered` reads its visible buttons. The tests then cover which buttons a way
 * brings, a second record sent to an open tip, what a tap calls and closes, the words of a divine
 * weapon's talent, and where a mount's list starts.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Player, play } from '../../../test/player.ts';
import { g } from '../../core/g.ts';
import { IEquipAttrType } from '../../core/global/ComCt.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { ItemSlot } from '../item/ItemSlot.ts';
import { tapItem } from '../item/itemTaps.ts';
import type { EquipTips } from './EquipTips.ts';
import type { GearTips } from './GearTips.ts';
import type { HrsTips } from './HrsTips.ts';
import { EWayType, EYsWType, type WayType } from './TipsConst.ts';

const { normal, backpack, hero_equip, hrsRd } = EWayType;

/**
 * An item with hero 3 and place 1. Tests below expect just these numbers in the calls that the
 * buttons make.
 */
const worn = (base_id: number, exattr: { type: number; value: number }[] = []) => ({ id: 7, base_id, hero_id: 3, pos: 1, exattr });

/**
 * The keys are names of views, so one word both opens a tip and finds it again in ViewMgr.
 */
const shows = {
  // The record of equipment is made without a way, so it is added here; the other makers take it
  // as an argument.
  equipTips: (wayType: WayType) => g.TipsCtrl.showEquipTips({ ...g.TipsCtrl.getEquipTipsDataByData(worn(3315010))!, wayType }),
  shenBingTips: (wayType: WayType) => g.TipsCtrl.showShenBingTips(g.TipsCtrl.getShenBingTipsData(7105020, 3, wayType, worn(7105020))),
  silkTips: (wayType: WayType) => g.TipsCtrl.showSilkTips(g.TipsCtrl.getSilkTipsData(9060010, 7, 3, 1, wayType)),
  sealTips: (wayType: WayType) => g.TipsCtrl.showSealTips(g.TipsCtrl.getSealTipsData(worn(2210510), wayType)),
  ysTips: (wayType: WayType) => g.TipsCtrl.sYsTips(g.TipsCtrl.gYsTipsDt(2510510, worn(2510510), wayType)),
  hrsTips: (wayType: WayType) => g.TipsCtrl.opHrsTips(g.TipsCtrl.gHrsTipsDt(3100040, worn(3100040), wayType)),
};
type Tip = keyof typeof shows;

let player: Player;

beforeEach(async () => {
  player = await play({ lev: 40 });
});

/** The buttons that a tip offers for what can be done with the item. */
function offered(tip: Tip): string[] {
  // A hidden group counts as no buttons, whatever its children say. The names come in the order of
  // the children, so the lists below fix that order too.
  const { buttonGroup } = g.ViewMgr.getViewByName(tip) as GearTips;
  return buttonGroup!.visible ? buttonGroup!.children.filter(one => one.visible).map(one => one.name) : [];
}

test('a tip offers what can be done where the item stands; one that is open follows', () => {
  // No tip is closed between the cases, so each later case of a tip also checks that the buttons
  // of the one before are gone: equipTips goes from downBtn and changeBtn to none.
  const all: [Tip, way: WayType, buttons: string[]][] = [
    ['equipTips', normal, []], ['equipTips', backpack, ['sellBtn', 'wareBtn']], ['equipTips', hero_equip, ['downBtn', 'changeBtn']],
    ['equipTips', hrsRd, []],
    ['shenBingTips', normal, []], ['shenBingTips', backpack, ['resolveBtn']], ['shenBingTips', hero_equip, ['downBtn', 'changeBtn', 'strengBtn']],
    ['silkTips', normal, []], ['silkTips', backpack, ['sellBtn']], ['silkTips', hero_equip, ['changeBtn']],
    ['sealTips', normal, []], ['sealTips', backpack, []], ['sealTips', hero_equip, ['downBtn', 'changeBtn']],
    ['ysTips', EYsWType.normal, []], ['ysTips', EYsWType.hero, ['downBtn', 'changeBtn', 'strengBtn']],
    ['hrsTips', normal, []], ['hrsTips', backpack, ['rebirthBtn']], ['hrsTips', hrsRd, ['downBtn', 'changeBtn', 'trainBtn']],
  ];
  for (const [tip, way, buttons] of all) {
    shows[tip](way);
    // The tip and the way are compared along with the buttons so that a failure tells which case
    // it was.
    expect([tip, way, offered(tip)]).toEqual([tip, way, buttons]);
  }
});

test("jade in the bag isn't taken for a hero's", () => {
  // The item has hero_id 3 even here, so having a hero must not be enough to bring the buttons;
  // the way decides.
  const jade = { m_itemData: worn(2510510), m_itemBaseData: g.PropsCtrl.getItemDataConfigByBaseId(2510510) };
  tapItem(Object.assign(new ItemSlot(), jade, { wayType: backpack }));
  expect([player.sees('ysTips'), offered('ysTips')]).toEqual([true, []]);
});

test('a tip that is opened over an open one shows the new item', () => {
  const name = () => player.read('equipTips', 'mainCon.nameLabel');
  g.TipsCtrl.showEquipTips(g.TipsCtrl.getEquipTipsDataByData({ base_id: 3313010 }));
  // Read before the second tip opens, since both go to the same label.
  const before = name();
  g.TipsCtrl.showEquipTips({ ...g.TipsCtrl.getEquipTipsDataByData({ base_id: 3326010 })!, suitNum: 2 });
  expect([before, name()]).toEqual([3313010, 3326010].map(id => g.PropsCtrl.getItemNameByBaseId(id)));
  // Of its suit, the row for two pieces counts.
  const suit = (g.ViewMgr.getViewByName('equipTips') as EquipTips).tzAttNode;
  const style = (part: string) => (suit.getChildByName(part) as Label).style;
  // Five characters are just the length of "(2/4)": two pieces worn of four.
  expect([suit.tzTitleLb.text.slice(-5), style('tzAttLb0'), style('tzNumLb1')])
    .toEqual(['(2/4)', 'EquipTips_att_lv', 'EquipTips_att_com']);
});

test('a button does its work and closes the tip; a divine weapon takes the other tips with it', async () => {
  // Both spies do nothing when called, so the arguments can be checked while the hero keeps its
  // gear.
  const takeOff = vi.spyOn(g.HeroCtrl, 'sd20056').mockImplementation(() => {});
  const replace = vi.spyOn(g.HeroCtrl, 'opHCiceEUi').mockImplementation(() => {});
  shows.hrsTips(hrsRd);
  await player.until('hrsTips');
  await player.tap('hrsTips', 'downBtn');
  expect([takeOff.mock.calls, player.sees('hrsTips')]).toEqual([[[3, 1]], false]);
  // This tip is opened first and left open, to see that the divine weapon's button closes it as
  // well.
  shows.equipTips(hero_equip);
  shows.shenBingTips(hero_equip);
  await player.until('shenBingTips');
  await player.tap('shenBingTips', 'changeBtn');
  expect([replace.mock.calls, player.sees('shenBingTips'), player.sees('equipTips')]).toEqual([[[5]], false, false]);
});

// 24 and 25 lie on both sides of the bound: the level that a talent names is already enough.
test.each([[24, '（神兵+25解锁）'], [25, '（已解锁）']])('a divine weapon of level %i says "%s"', (value, words) => {
  const weapon = worn(7105020, [{ type: IEquipAttrType.weaponStren, value }]);
  g.TipsCtrl.showShenBingTips(g.TipsCtrl.getShenBingTipsData(7105020, 3, normal, weapon));
  // A bare plus would be a quantifier in the pattern, so it is escaped; the brackets are
  // full-width and need nothing. The words must end the text.
  expect(player.read('shenBingTips', 'desLb')).toMatch(new RegExp(`${words.replace('+', '\\+')}$`));
});

// The middle case is the third of four equal rows. With rows of 100 and gaps of 10 the content is
// 430 high, the third row starts at 440 / 2 = 220, and the list stands 10 above it, at 210. The
// last skill can't reach the top, so the list stops at its end.
test.each<[stars: number, place: (scroller: Scroller) => number]>([
  [0, () => 0], [2, ({ contentHeight }) => (contentHeight + 10) / 2 - 10], [3, ({ contentHeight, height }) => contentHeight - height],
])("a mount's tip opens at the skill of its stars: %i", async (value, place) => {
  const mount = worn(3100060, [{ type: IEquipAttrType.hrsStar, value }]);
  // Long enough that four of them overflow the list, and all alike so that the rows are equally
  // high, which the sum for two stars needs.
  const skill = { txt: '见邪则鸣，不斩不归。'.repeat(8) };
  g.TipsCtrl.opHrsTips({ ...g.TipsCtrl.gHrsTipsDt(3100060, mount, normal)!, descLs: [skill, skill, skill, skill] });
  const { scroller } = g.ViewMgr.getViewByName('hrsTips') as HrsTips;
  await player.wait(50);
  expect(scroller.scrollV).toBe(place(scroller));
});
