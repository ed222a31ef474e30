import type { DisplayObject } from '../display/DisplayObject.ts';
import { HorizontalLayout } from '../display/HorizontalLayout.ts';
import type { Image } from '../display/Image.ts';
import { ArrayCollection } from './ArrayCollection.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { List } from './List.ts';
import type { ViewStack } from './ViewStack.ts';

/** What a tab shows: a text, or an icon with it. */
export type TabRecord = string | { label?: string; icon?: Image['source'] };

export class Tab extends ItemRenderer<TabRecord> {
  declare labelDisplay?: DisplayObject & { text: string };
  declare iconDisplay?: Image;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override dataChanged(): void {
    const { label = '', icon = undefined } = typeof this.data === 'string' ? { label: this.data } : this.data ?? {};
    if (this.labelDisplay) this.labelDisplay.text = label;
    if (this.iconDisplay) this.iconDisplay.source = icon;
  }
}

/** Tabs side by side, one of them selected: for the records of a collection, or for the pages of a view stack by their names. */
export class TabBar extends List {
  private pages?: ViewStack;

  constructor() {
    super();
    this.layout = Object.assign(new HorizontalLayout(), { gap: 8 });
    this.itemRenderer = Tab;
    this.requireSelection = true;
    this.addEventListener('change', this.turnPage, this);
  }

  /** Shows the page of the selected tab, and the other way round. */
  get viewStack(): ViewStack | undefined {
    return this.pages;
  }
  set viewStack(value: ViewStack | undefined) {
    this.pages?.removeEventListener('change', this.follow, this);
    this.pages = value;
    value?.addEventListener('change', this.follow, this);
    this.follow();
  }

  private turnPage() {
    if (this.pages) this.pages.selectedIndex = this.selectedIndex;
  }

  private follow() {
    if (!this.pages) return;
    const names = this.pages.children.map(one => one.name);
    if (names.join() !== this.dataProvider?.source.join()) this.dataProvider = new ArrayCollection(names);
    this.selectedIndex = this.pages.selectedIndex;
  }
}
