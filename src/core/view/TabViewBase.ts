import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { HorizontalLayout } from '../../engine/display/HorizontalLayout.ts';
import type { TouchEvent } from '../../engine/touch.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { classes } from '../registry.ts';
import type { CustomImage } from '../../ui/parts/CustomImage.ts';
import type { Landscape } from '../../ui/parts/Landscape.ts';
import type { TabButton1 } from '../../ui/tabs/TabButton1.ts';
import { g } from '../g.ts';
import { EBtnSoundType } from '../utils/clickEffect.ts';
import { Pages } from './Pages.ts';
import { tabWidth } from './tabWidth.ts';
import { ViewUiBase } from './ViewUiBase.ts';

/** A tab, as its screen describes it. */
export interface TabVo {
  /** Its key within the screen. */
  idx: number;
  label: string;
  /** Its icons lie in the folder of tab icons, as this with "_1.png" and, while it is chosen, "_2.png". */
  resName?: string;
  /** Its page, and what that gets when it is made. */
  clz?: new (param?: any) => ViewUiBase;
  clzCtorParam?: unknown;
  btnClz?: new (vo: TabVo) => TabButton1;
  btnWidth?: number;
  /** What opens it: a function, a level of the role, or any condition. */
  funOpenType?: number;
  openLv?: number;
  checkOpenFun?: () => boolean;
  /** Set by the screen: whether it is open, and where it stands among those that are. */
  isOpen?: boolean;
  childIndex?: number;
}

/** A full screen with a bar of tabs. Locked tabs have no button; a page is made when its tab is first chosen. */
export class TabViewBase extends ViewUiBase {
  override hasPages = true;
  /** By the tabs' keys. */
  private readonly pages = new Pages(() => this.viewGroup, key => this.createPage(this.getTabDataVo(key)!));
  tabBtnDict = new Map<number, TabButton1>();
  tabDataDict = new Map<number, TabVo>();
  tabDataList: TabVo[] = [];
  currBtn?: TabButton1;
  declare tabScroller: Scroller;
  declare tabBtnGroup: Group;
  declare viewGroup: Group;
  /** Behind all pages, for screens that show one. */
  declare landscape?: Landscape;
  declare tabBg?: CustomImage;
  /** These show that there are more tabs to the left and to the right, … */
  declare moreTabs?: DisplayObject;
  declare laterTabs?: DisplayObject;
  /** … and that something waits behind one of them. */
  declare redBefore?: DisplayObject;
  declare redBehind?: DisplayObject;
  declare closeBtn?: DisplayObject;

  constructor() {
    super();
    this.aSkCplLit();
    const skin = this.getSkinName();
    if (skin) this.skinName = skin;
  }

  /** Asked while the screen is made. */
  getSkinName(): string {
    return 'TabViewSkin1';
  }

  /** The picture behind the tabs. */
  getTabIconUrl(): string {
    return 'hero1/wj_tab_bg.png';
  }

  /** Another page shows. */
  onTabChanged(): void {}

  protected override childrenCreated(): void {
    this.tabScroller.bounces = false;
    const background = this.getTabIconUrl();
    if (background) this.addLoadIcon(this.tabBg, background);
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.addObjEvtLit(this.tabScroller, 'scroll', this.showMore, this);
    super.childrenCreated();
  }

  override onDestroy(): void {
    this.pages.destroy();
    this.dropButtons();
    this.tabDataDict.clear();
    this.tabDataList = [];
    this.currBtn = undefined;
    super.onDestroy();
  }

  // ---- the tabs

  initTabList(tabs: TabVo[]): void {
    this.tabDataList = tabs;
    this.tabDataDict.clear();
    this.dropButtons();
    this.refreshTabList();
  }

  private dropButtons() {
    for (const button of this.tabBtnDict.values()) button.onDestroy();
    this.tabBtnDict.clear();
  }

  /** Looks anew which tabs are open. The first stands at the right end. */
  refreshTabList(): void {
    this.tabBtnGroup.removeChildren();
    for (const tab of this.tabDataList) {
      this.tabDataDict.set(tab.idx, tab);
      tab.isOpen = this.checkOpen(tab);
    }
    const open = this.tabDataList.filter(tab => tab.isOpen);
    const width = tabWidth(open.map(({ label }) => label));
    for (const [childIndex, tab] of open.entries()) {
      tab.childIndex = childIndex;
      const button = this.tabBtnDict.get(tab.idx) ?? this.createButton(tab);
      this.tabBtnGroup.addChildAt(Object.assign(button, { width: tab.btnWidth ?? width }), 0);
    }
    if (this.getSelectIdx() !== -1) this.setSelectIdx(this.getSelectIdx(), true);
  }

  private createButton(tab: TabVo): TabButton1 {
    const button = Object.assign(new (tab.btnClz ?? classes.TabButton1)(tab), { name: `tab${tab.idx}` });
    this.addVTapLit(button, this.onButtonTap);
    this.tabBtnDict.set(tab.idx, button);
    return button;
  }

  checkOpen(tab: TabVo, showTip = false): boolean {
    if (tab.funOpenType && !g.FunOpenCtrl.check(tab.funOpenType, showTip)) return false;
    if (tab.checkOpenFun) return tab.checkOpenFun();
    return !tab.openLv || (g.RoleCtrl.getRoleInfo()?.lev ?? 0) >= tab.openLv;
  }

  getTabDataVo(idx: number): TabVo | undefined {
    return this.tabDataDict.get(idx);
  }

  getTabIsOpen(idx: number): boolean {
    return !!this.getTabDataVo(idx)?.isOpen;
  }

  getFirstOpenIdx(): number | undefined {
    return this.tabDataList.find(one => one.isOpen)?.idx;
  }

  getLastOpenIdx(): number | undefined {
    return this.tabDataList.findLast(one => one.isOpen)?.idx;
  }

  // ---- the chosen one

  getSelectVo(): TabVo | undefined {
    return this.currBtn?.vo;
  }

  /** -1: none. */
  getSelectIdx(): number {
    return this.getSelectVo()?.idx ?? -1;
  }

  /** Chooses a tab and brings it into view; with `force` also the one that is chosen. */
  setSelectIdx(idx: number | undefined, force = false): void {
    if (idx === undefined || idx === null) return;
    const tab = this.getTabDataVo(idx);
    if (!tab?.isOpen) {
      g.ViewMgr.showTips('页签未开启');
      // Who came for it doesn't stand before an empty hall.
      if (!this.getSelectVo()) this.setSelectIdx(this.getFirstOpenIdx());
      return;
    }
    if (tab === this.getSelectVo() && !force) return;
    this.selectButton(this.tabBtnDict.get(idx)!);
    this.scrollTo(tab);
  }

  private scrollTo(tab: TabVo) {
    const { numChildren } = this.tabBtnGroup;
    if (!numChildren) return;
    // The bar and its buttons get their sizes by the layout.
    this.validateNow();
    const { gap } = this.tabBtnGroup.layout as HorizontalLayout;
    const step = this.tabBtnGroup.getChildAt(0)!.width + gap;
    const view = this.tabScroller.width;
    const reach = (tab.childIndex! + 1) * step - gap;
    this.tabScroller.scrollH = Math.max(0, numChildren * step - gap - view - Math.max(0, reach - view));
    this.showMore();
  }

  private showMore() {
    const { scrollH: start, width, contentWidth } = this.tabScroller;
    const red = [...this.tabBtnDict.values()].filter(one => one.parent && one.redIcon.visible).map(({ x, width }) => x + width / 2);
    show(this.moreTabs, start > 4);
    show(this.laterTabs, contentWidth - width - start > 4);
    show(this.redBefore, red.some(middle => middle < start));
    show(this.redBehind, red.some(middle => middle > start + width));
  }

  onButtonTap(event: TouchEvent): void {
    this.selectButton(event.currentTarget as TabButton1);
  }

  selectButton(button: TabButton1): void {
    if (button === this.currBtn) return;
    this.currBtn?.setSelect(false);
    this.currBtn = button;
    button.setSelect(true);
    this.pages.select(button.vo.idx);
    this.onTabChanged();
  }

  private createPage({ clz: Page, clzCtorParam }: TabVo): ViewUiBase | undefined {
    return Page && new Page(clzCtorParam);
  }

  /** The chosen tab's page. */
  get currView(): ViewUiBase | undefined {
    return this.getViewByIdx(this.getSelectIdx());
  }

  getViewByIdx(idx: number): ViewUiBase | undefined {
    return this.pages.get(idx);
  }

  // ---- badges

  setRed(idx: number, shown: boolean): void {
    this.tabBtnDict.get(idx)?.setRed(shown);
    this.showMore();
  }

  /** A tab's badge follows a key of the red-dot tree. */
  bindTabRedType(idx: number, redType: string | number): void {
    this.bindRedType(redType, this.tabBtnDict.get(idx)?.redIcon);
  }
}

function show(part: DisplayObject | undefined, isShown: boolean) {
  if (part) part.visible = isShown;
}
