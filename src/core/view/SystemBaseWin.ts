import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Panel } from '../../engine/ui/Panel.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { classes } from '../registry.ts';
import { ask } from '../g.ts';
import { disposeDataGroup } from '../utils/display.ts';
import { Pages } from './Pages.ts';
import { ViewUiBase } from './ViewUiBase.ts';

/** A tab of a system window, as the row that draws it gets it. */
export interface SystemTab {
  tabName: string;
  isSelect: boolean;
  clickCb: () => void;
  isVisible: boolean;
  isRedVisible: boolean;
  btnType: number;
  extraData?: unknown;
}

export type PageClass = new () => ViewUiBase;

/** What stays free beside a tab that is brought into view. */
const besideTab = 6;

/** A framed window over the darkened game, with a row of tabs. Each has a page, made when the tab is first chosen. */
export class SystemBaseWin extends ViewUiBase {
  /** The size of the frame: to be changed with `setSize`, in the constructor. */
  DEFAULT_SIZE_W = 612;
  DEFAULT_SIZE_H = 1092;
  /** The title follows the chosen tab's name. */
  m_isCanSetName = false;
  readonly m_listCollection = new ArrayCollection<SystemTab>();
  /** A tap on a tab chooses it; otherwise it only tells the controller. */
  m_isAdjustClick = true;
  m_nameGroup: string[] = [];
  m_pageClassGroup: (PageClass | undefined | null)[] = [];
  protected readonly pages = new Pages(() => this, index => this.createPage(index));
  declare tabList: List;
  declare tabScroll: Scroller;
  declare backBtn: DisplayObject;
  declare resizeGroup: Group;
  declare contentGroup: Group;
  declare panelSkin?: Panel;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SystemBaseWinSkin';
    this.showMask();
    this.setMaskClickFunc(this.clickBacktn);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.itemRenderer = classes.UiTabRenderer15;
    this.tabList.dataProvider = this.m_listCollection;
    this.tabScroll.scrollBars = false;
    this.button(this.backBtn, this.closeView);
    const size = { width: this.DEFAULT_SIZE_W, height: this.DEFAULT_SIZE_H };
    Object.assign(this.resizeGroup, size);
    Object.assign(this.panelSkin!, size);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    Object.assign(this.contentGroup, { width, height });
    for (const page of this.pages.all.values()) page.resize(width, height);
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.tabList);
    this.m_pageClassGroup = [];
    this.pages.destroy();
  }

  // ---- tabs

  /** Names the tabs and their pages; a tab may have none. */
  addTabGroup(names: string[], pages: (PageClass | undefined | null)[], types?: number[], extras?: unknown[]): void {
    if (!names || !pages) return;
    this.m_nameGroup = names;
    this.m_pageClassGroup = pages;
    this.m_listCollection.source = names.map((tabName, index) => ({
      tabName, btnType: types?.[index] ?? 0, extraData: extras?.[index],
      isSelect: false, isVisible: true, isRedVisible: false, clickCb: () => this.tabClick(index),
    }));
  }

  /** Chooses a tab, without a word to the controller. */
  selectTab(index: number): void {
    this.m_listCollection.source.forEach((tab, i) => {
      tab.isSelect = i === index;
      this.setPageVisible(i, tab.isSelect);
    });
    this.m_listCollection.refresh();
    this.scrollTo(index);
  }

  /** Brings a tab into view that lies beyond one of the bar's ends. */
  private scrollTo(index: number) {
    // The tabs get their places by the layout.
    this.validateNow();
    const tab = this.tabList.getRow(index);
    if (!tab) return;
    const { scrollH, width } = this.tabScroll;
    this.tabScroll.scrollH = Math.min(tab.x - besideTab, Math.max(scrollH, tab.x + tab.width + besideTab - width));
  }

  setPageVisible(index: number, visible: boolean): void {
    if (!visible) return this.pages.hide(index);
    this.pages.show(index);
    if (this.m_isCanSetName && this.pages.get(index)) this.setTitle(this.m_nameGroup[index]);
  }

  private createPage(index: number): ViewUiBase | undefined {
    const Page = this.m_pageClassGroup[index];
    if (!Page) return undefined;
    const page = new Page();
    page.setCtrl(this.m_curCtrl);
    page.setModel(this.m_curModel);
    return page;
  }

  /** The player has tapped a tab. */
  tabClick(index: number): void {
    if (this.m_isAdjustClick) this.selectTab(index);
    this.m_curCtrl?.pageSelect(index);
  }

  setTagIsVisible(index: number, isVisible: boolean): void {
    this.changeTab(index, { isVisible });
  }

  setTagRedIsVisible(index: number, isRedVisible: boolean): void {
    this.changeTab(index, { isRedVisible });
  }

  private changeTab(index: number, change: Partial<SystemTab>) {
    const tab = this.m_listCollection.getItemAt(index);
    if (tab) this.m_listCollection.itemUpdated(Object.assign(tab, change));
  }

  setIsAdjustClick(value: boolean): void {
    this.m_isAdjustClick = value;
  }

  // ---- the window

  setTitle(title: string): void {
    this.title = title;
  }

  setSize(width: number, height: number): void {
    this.DEFAULT_SIZE_W = width;
    this.DEFAULT_SIZE_H = height;
  }

  /** Moves the frame down from the middle. */
  setMidH(offset: number): void {
    this.resizeGroup.verticalCenter = offset;
  }

  hideBackBtn(): void {
    this.backBtn.visible = false;
  }

  /** A tap beside the window. */
  clickBacktn(): void {
    if (!ask('GuideCtrl', 'isGuideIng')) this.closeView();
  }

  closeView(): void {
    this.onHide();
  }
}
