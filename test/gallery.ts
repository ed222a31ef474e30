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
import { ViewConst } from '../src/core/view/ViewConst.ts';
import { ComHSliderBar } from '../src/ui/parts/ComHSliderBar.ts';
import { ComNumberBarUi } from '../src/ui/parts/ComNumberBarUi.ts';
import { MiddleStar } from '../src/ui/parts/MiddleStar.ts';
import { PosRewardtBarSkin } from '../src/ui/parts/PosRewardtBarSkin.ts';
import { ToggleButtonBaseSkin } from '../src/ui/parts/ToggleButtonBaseSkin.ts';
import { ComTabBarUi } from '../src/ui/tabs/ComTabBarUi.ts';
import { CustomTabImageItem } from '../src/ui/tabs/CustomTabs.ts';
import * as tabs from '../src/ui/tabs/UiTabRenderers.ts';

// ---- laying out

const row = (...parts: DisplayObject[]): Group => within(new HorizontalLayout(), { gap: 12, verticalAlign: 'middle' }, parts);

function within(layout: HorizontalLayout | VerticalLayout, settings: object, parts: DisplayObject[]): Group {
  const group = Object.assign(new Group(), { layout: Object.assign(layout, settings) });
  for (const one of parts) group.addChild(one);
  return group;
}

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
      dataProvider: new ArrayCollection([['pagoda', '塔'], ['lotus', '莲'], ['scroll-unfurled', '卷']].map(([sourceUrl, nameStr]) => ({ sourceUrl, nameStr }))),
      selectedIndex: 1,
    }),
    new ComNumberBarUi(8, 60),
    row(new ComNumberBarUi(1, 9, 1, 10, 1), made(ToggleButtonBaseSkin, { labStr: '自动', selected: true }), made(ToggleButtonBaseSkin, { labStr: '手动' })),
    Object.assign(new ComHSliderBar(32, 100), { skinName: 'ComHSliderBarSkin' }),
    row(...[1, 4, 5, 8, 13, 20, 23].map(starNum => made(MiddleStar, { starNum }))),
    row(...[1, 3, 6, 8].map(progress => made(PosRewardtBarSkin, { max: 8, progress }))),
  ]);
}

export const pictures: (() => DisplayObject | undefined)[] = [numbersAndTabs];
