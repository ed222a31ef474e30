import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import { Component } from '../../engine/ui/Component.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { type UiTab, UiTabRenderer5 } from './UiTabRenderers.ts';

/** A row of named tabs, for screens that only need to know which one is chosen. */
export class ComTabBarUi extends Component {
  declare tabList: List;
  declare tabScroll: Scroller;
  /** The tab that was tapped last. */
  private index = 0;
  private readonly tabs: ArrayCollection<UiTab>;

  constructor(names: readonly string[], private readonly chosen: (index: number) => void) {
    super();
    this.skinName = 'ComTabBarUISkin';
    this.tabs = new ArrayCollection(names.map((tabName, index) => ({
      tabName, isSelect: false, isVisible: true, isRedVisible: false, clickCb: () => this.tapped(index),
    })));
    this.tabList.itemRenderer = UiTabRenderer5;
    this.tabList.dataProvider = this.tabs;
    this.tabScroll.scrollBars = false;
  }

  get _curIdx(): number {
    return this.index;
  }

  private tapped(index: number) {
    this.index = index;
    this.selectTab(index);
  }

  /** Marks a tab, and tells the screen; an index beyond the bar only clears the mark. */
  selectTab(index: number): void {
    this.tabs.source.forEach((tab, place) => tab.isSelect = place === index);
    if (this.tabs.source[index]) this.chosen(index);
    this.tabs.refresh();
  }

  setIndexRed(index: number, isRedVisible: boolean): void {
    const tab = this.tabs.source[index];
    if (!tab) return;
    tab.isRedVisible = isRedVisible;
    this.tabs.refresh();
  }
}
