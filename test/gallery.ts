/** All that screens are made of, and every tip and dialog, with things of the game's world: picture by picture. Runs in the page. */
import type { DisplayObject } from '../src/engine/display/DisplayObject.ts';
import { Group } from '../src/engine/display/Group.ts';
import { HorizontalLayout } from '../src/engine/display/HorizontalLayout.ts';
import { VerticalLayout } from '../src/engine/display/VerticalLayout.ts';
import { ArrayCollection } from '../src/engine/ui/ArrayCollection.ts';
import { Component } from '../src/engine/ui/Component.ts';
import type { ItemRenderer } from '../src/engine/ui/ItemRenderer.ts';
import { List } from '../src/engine/ui/List.ts';
import { Panel } from '../src/engine/ui/Panel.ts';
import { g } from '../src/core/g.ts';
import { IEquipAttrType } from '../src/core/global/ComCt.ts';
import { lookType } from '../src/core/lists/SettingConst.ts';
import { ViewConst } from '../src/core/view/ViewConst.ts';
import { ComHeroHeadSlot } from '../src/ui/heads/ComHeroHeadSlot.ts';
import { HeadSlot } from '../src/ui/heads/HeadSlot.ts';
import type { ItemRecord } from '../src/ui/item/ItemRecord.ts';
import { ItemSlot } from '../src/ui/item/ItemSlot.ts';
import { alertType } from '../src/ui/notices/AlertConst.ts';
import { ComHSliderBar } from '../src/ui/parts/ComHSliderBar.ts';
import { ComNumberBarUi } from '../src/ui/parts/ComNumberBarUi.ts';
import { MiddleStar } from '../src/ui/parts/MiddleStar.ts';
import { PosRewardtBarSkin } from '../src/ui/parts/PosRewardtBarSkin.ts';
import { ToggleButtonBaseSkin } from '../src/ui/parts/ToggleButtonBaseSkin.ts';
import { ComTabBarUi } from '../src/ui/tabs/ComTabBarUi.ts';
import { CustomTabImageItem } from '../src/ui/tabs/CustomTabs.ts';
import { EWayType, EYsWType } from '../src/ui/tips/TipsConst.ts';
import * as tabs from '../src/ui/tabs/UiTabRenderers.ts';

// ---- laying out

const row = (...parts: DisplayObject[]): Group => within(new HorizontalLayout(), { gap: 12, verticalAlign: 'middle' }, parts);

function within(layout: HorizontalLayout | VerticalLayout, settings: object, parts: DisplayObject[]): Group {
  const group = Object.assign(new Group(), { layout: Object.assign(layout, settings) });
  for (const one of parts) group.addChild(one);
  return group;
}

const grid = (parts: DisplayObject[], columns: number): Group => within(new VerticalLayout(), { gap: 10 },
  Array.from({ length: Math.ceil(parts.length / columns) }, (_, line) => row(...parts.slice(line * columns, (line + 1) * columns))));

/** What lies over the game now. */
let sheet: Component | undefined;

/** Nothing but the city shows. */
export function clear(): void {
  sheet?.removeFromParent();
  g.ViewMgr.closeAllUpView();
  g.ViewMgr.closeTips();
  g.ViewMgr.closeExceptPointView({ [ViewConst.cityMainUi]: true });
}

/** A sheet of paper over the game, with rows on it. */
function paper(title: string, rows: DisplayObject[]): Component {
  const { winWidth: width, winHeight: height } = g.GameWorld;
  sheet = Object.assign(new Component(), { width, height });
  sheet.addChild(Object.assign(new Panel(), { skinName: 'WindowFrameSkin', title, left: 0, right: 0, top: 0, bottom: 0 }));
  sheet.addChild(Object.assign(within(new VerticalLayout(), { gap: 10, horizontalAlign: 'center' }, rows), { top: 108, horizontalCenter: 0 }));
  return g.ViewMgr.maxUpNode!.addChild(sheet);
}

const made = <T extends object>(Class: new () => T, members: object): T => Object.assign(new Class(), members);

/** A list of tabs, the second chosen and the third with a badge. */
function tabRow(Row: new () => ItemRenderer, names: string[], more: object = {}): List {
  const records = names.map((tabName, i) => ({
    tabName, isSelect: i === 1, isVisible: true, isRedVisible: i === 2, isShowNum: i === 0, num: 12, btnType: Number(i === 3), ...more,
  }));
  const layout = Object.assign(new HorizontalLayout(), { gap: 10, verticalAlign: 'middle' });
  return made(List, { layout, virtual: false, itemRenderer: Row, dataProvider: new ArrayCollection(records), touchEnabled: true });
}

// ---- the pictures

const words = ['丹药', '法宝', '碎片', '杂物'];

function numbersAndTabs() {
  const bar = new ComTabBarUi(['阵容', '羁绊', '共鸣', '历练', '秘境'], () => {});
  bar.selectTab(2);
  bar.setIndexRed(3, true);
  return paper('页签与数目', [
    bar,
    tabRow(tabs.UiTabRenderer5, words),
    row(tabRow(tabs.UiTabRenderer6, words.slice(0, 2)), tabRow(tabs.UiTabRenderer9, words.slice(0, 3))),
    tabRow(tabs.UiTabRenderer11, words.slice(0, 3)),
    row(tabRow(tabs.UiTabRenderer13, ['sys_icon_zhenying', 'common_career0', 'common_rank']), tabRow(tabs.UiTabRenderer14, words.slice(0, 2))),
    Object.assign(tabRow(CustomTabImageItem, []), {
      itemRendererSkinName: 'CustomTabImageItemSkin1',
      dataProvider: new ArrayCollection([['yxq_tab_fx', '分享'], ['yxq_tab_yxq', '邀请']].map(([sourceUrl, nameStr]) => ({ sourceUrl, nameStr }))),
      selectedIndex: 1,
    }),
    new ComNumberBarUi(8, 60),
    row(new ComNumberBarUi(1, 9, 1, 10, 1), made(ToggleButtonBaseSkin, { labStr: '自动', selected: true }), made(ToggleButtonBaseSkin, { labStr: '手动' })),
    Object.assign(new ComHSliderBar(32, 100), { skinName: 'ComHSliderBarSkin' }),
    row(...[1, 4, 5, 8, 13, 20, 23].map(starNum => made(MiddleStar, { starNum }))),
    row(...[1, 3, 6, 8].map(progress => made(PosRewardtBarSkin, { max: 8, progress }))),
  ]);
}

/** A part of a skin, for cells that are built over one. */
const skinned = (skinName: string): Component => made(Component, { skinName });

function heads(): Component {
  const heroes = Object.entries(g.HeroCtrl.getCurlModel().getHeroBaseData()!).filter(([, row]) => row.manual).map(([id]) => Number(id));
  const heroCells = heroes.map((base_id, i) => {
    const view = skinned('HeroHeadSkin');
    const { star, realm } = g.HeroCtrl.getHeroBaseByBaseId(base_id)!;
    const cell = new ComHeroHeadSlot(view);
    cell.updateData({ base_id, star: star + i % 6 * 3, realm, lev: i * 11 % 90 });
    cell.setSelect(i === 5);
    cell.setStatusType(Number(i === 8));
    return view;
  });
  const borders = Object.values(g.ResMgr.getDefaultRes('image_frame_data_json')['1'] as { id: number }[]);
  const players = Object.keys(g.ResMgr.getDefaultRes('image_data_json')['1']).slice(0, 5).map((head, i) => {
    const view = skinned('PlayerHeadSkin');
    const cell = new HeadSlot(view);
    const looks = [{ key: lookType.head, val: Number(head) }, { key: lookType.headBorder, val: borders[i - 1]?.id ?? 0 }];
    cell.updateData(i < 4 ? { lev: 20 + i * 9, looks } : undefined);
    cell.updateVip(i === 1 ? 7 : 0);
    cell.setUseStatus(i === 2);
    cell.setSelectStatus(i === 3);
    return view;
  });
  return paper('修士与道友', [row(...players), grid(heroCells, 6)]);
}

/** Items of many groups and qualities, then what else a cell can show. */
function cells(): Component {
  const rows = Object.keys(g.PropsCtrl.getCurlModel().getItemDataConfig()!).map(id => g.PropsCtrl.getItemDataConfigByBaseId(Number(id))!);
  const kinds = [...new Map(rows.map(one => [`${one.group} ${one.color}`, one])).values()];
  const items = kinds.slice(0, 36).map(({ base_id }, i) => itemCell({ base_id, quantity: 7 ** (i % 8) }));
  const marked = marks.map((mark, i) => itemCell({ base_id: kinds[i].base_id, quantity: i + 1 }, mark));
  return paper('万物', [grid(items, 6), grid([...marked, ...special()], 6)]);
}

function itemCell(item: ItemRecord | undefined, mark?: (slot: ItemSlot) => void, settings: Partial<ItemSlot> = {}): Component {
  const view = skinned('GoodItemSkin');
  const slot = Object.assign(new ItemSlot(view), settings);
  slot.updateData(item);
  mark?.(slot);
  return view;
}

const marks: ((slot: ItemSlot) => void)[] = [
  slot => slot.setSelect(true), slot => slot.setSelect1(true), slot => slot.setGetStatus(true), slot => slot.setOverdueStatus(true),
  slot => slot.setDoubleFlag(true), slot => slot.setCommonFlag(true), slot => slot.setFirstPassFlag(true), slot => slot.setFirstAward(true),
  slot => slot.setFirstDrop(true), slot => slot.setUseImg(true), slot => slot.setRed(true), slot => slot.setGrayMask(true),
  slot => slot.setGray(false),
];

/** Levels and stars, a whole hero, and empty places. */
const special = (): Component[] => [
  itemCell(gear(2210510, { [sealStren]: 15, [sealRefine]: 3, [mgLev]: 2 })), itemCell(gear(3100040, { [hrsLv]: 8, [hrsStar]: 4 })),
  itemCell(gear(2550510, { [ysLev]: 7 })), itemCell({ base_id: 3400020, star: 5 }), itemCell({ base_id: 3400010, isShowGrayStar: true }),
  itemCell({ base_id: swordsman, quantity: 1 }, undefined, { is_hero_goods: true }),
  itemCell({ base_id: 1000080 }, slot => slot.sOtherLabel('<font color=\'#ffd34d\'>12</font>/50')),
  itemCell(undefined, undefined, { wayType: backpack }),
  ...(['sImgAdd', 'sImgLock'] as const).map(operation => itemCell(undefined, slot => slot[operation](true), { wayType: backpack })),
  itemCell(undefined, slot => slot.sImgAdd(true), { wayType: heroEquipSeal }),
];

// ---- tips and dialogs

/** A screen that a call opens: the newest one. */
const screen = (show: () => void) => (): DisplayObject | undefined => {
  show();
  return g.ViewMgr.systemViewNode!.children.at(-1);
};

/** The same for what stands above all screens. */
const notice = (show: () => void) => (): DisplayObject | undefined => {
  show();
  return g.ViewMgr.maxUpNode!.children.at(-1);
};

/** A piece of gear, with levels by their kinds. */
const gear = (base_id: number, levels: Record<number, number> = {}) =>
  ({ id: 1, base_id, quantity: 1, hero_id: 1, pos: 1, exattr: Object.entries(levels).map(([type, value]) => ({ type: Number(type), value })) });

const { backpack, heroEquipSeal, hero_equip, hrsRd } = EWayType;
const { weaponStren, sealStren, sealRefine, mgLev, ysLev, hrsLv, hrsStar } = IEquipAttrType;
const swordsman = 205010;

const help = '<b>一、入阵</b>\n每位修士占一席，同名者不可并列。\n\n<b>二、先后</b>\n速度高者先出手；速度相同，则战力高者为先。';

export const pictures: (() => DisplayObject | undefined)[] = [
  cells, heads, numbersAndTabs,
  screen(() => g.TipsCtrl.showEquipTips({ ...g.TipsCtrl.getEquipTipsDataByData(gear(3315010))!, wayType: backpack })),
  screen(() => g.TipsCtrl.showEquipTips({ ...g.TipsCtrl.getEquipTipsDataByData(gear(3316010))!, wayType: hero_equip, suitNum: 2 })),
  screen(() => g.TipsCtrl.showShenBingTips(g.TipsCtrl.getShenBingTipsData(7205010, 1, hero_equip, gear(7205010, { [weaponStren]: 25 })))),
  screen(() => g.TipsCtrl.showSilkTips(g.TipsCtrl.getSilkTipsData(9060010, 1, 0, 1, backpack))),
  screen(() => g.TipsCtrl.showSealTips(g.TipsCtrl.getSealTipsData(gear(2210510, { [sealStren]: 5, [sealRefine]: 3 }), hero_equip))),
  screen(() => g.TipsCtrl.sYsTips(g.TipsCtrl.gYsTipsDt(2550510, gear(2550510, { [ysLev]: 2 }), EYsWType.hero))),
  screen(() => g.TipsCtrl.opHrsTips(g.TipsCtrl.gHrsTipsDt(3100040, gear(3100040, { [hrsLv]: 8, [hrsStar]: 2 }), hrsRd))),
  screen(() => g.BackpackCtrl.showItemTips({ id: 1, base_id: 1000080, quantity: 3 }, g.PropsCtrl.getItemDataConfigByBaseId(1000080))),
  screen(() => g.BackpackCtrl.sBagDbTips({ id: 1, base_id: 4205010, quantity: 30 })),
  screen(() => g.BackpackCtrl.openGiftSJSUi(1, 2000040, backpack)),
  screen(() => g.BackpackCtrl.openGSUi(g.BackpackCtrl.getIGiftData(1, 2000080), backpack)),
  screen(() => g.BackpackCtrl.showBatchUseUi({ id: 1, base_id: 1002100, quantity: 37 })),
  screen(() => g.BackpackCtrl.openSellGoodsUi({ id: 1, base_id: 1002010, quantity: 5 })),
  screen(() => g.BackpackCtrl.openSSUi()),
  screen(() => g.ShopCtrl.openQuickBuyView(101003)),
  screen(() => {
    const { normal_skill, anger_skill } = g.HeroCtrl.getHeroBaseByBaseId(swordsman)!;
    g.TipsCtrl.showSkillTips(normal_skill, anger_skill);
  }),
  screen(() => g.TipsCtrl.showTalentTips({ base_id: swordsman, talentLevList: g.HeroCtrl.gHTalentLevLs(7, 5) })),
  screen(() => g.TipsCtrl.showStringTips({ str: help })),
  screen(() => g.TipsCtrl.showStringTipsList({ title: '用户协议', strList: [help, help] })),
  screen(() => g.TipsCtrl.showWorldLevelTips({ x: 360, y: 300 })),
  screen(() => g.AlertCtrl.showAlert({ type: alertType.normal, str: '以<font color=\'#b0361f\'>100</font>仙玉换一批新货？', isShowNoTips: true })),
  screen(() => g.AlertCtrl.showAlert({ type: alertType.normal, title: '告示', str: '此区今夜子时休整。', isSingle: true, rightName: '知道了' })),
  screen(() => g.RechargeCtrl.openSpecialGiftBuyUi(Number(Object.keys(g.GlobalCtrl.getCurlModel().getChargeConfig()!)[0]))),
  notice(() => g.ChangePowerCtrl.updatePower({ cur_power: 28640, last_power: 26100 })),
  notice(() => {
    for (const text of ['灵石不足', '名字已被使用', '暂未开放']) g.ViewMgr.showTips(text);
    for (const id of [1000080, 3315010, 4]) g.ViewMgr.showTips({ base_id: id, count: 12, propsVo: g.PropsCtrl.getItemDataConfigByBaseId(id)! });
  }),
];
