import type { Group } from '../../../../engine/display/Group.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { filling, Pages } from '../../../../core/view/Pages.ts';
import { tabWidth } from '../../../../core/view/tabWidth.ts';
import type { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { type HeroTab, tabsOf } from '../tabs.ts';
import { classOf } from '../../../../core/registry.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';

/** The bar of tabs on a hero's screen, and their pages: each is made when its tab is first chosen. */
export class HeroPages {
  /** The chosen one; "" before the first. */
  key = '';
  private tabs: HeroTab[] = [];
  private readonly records = new ArrayCollection<CustomTab>();
  private readonly pages = new Pages<string>(() => this.place, key => this.make(key));

  /** `ready` is called whenever a page has come or gone. */
  constructor(
    private readonly list: List, private readonly place: Group, private readonly choose: (key: string) => void, private readonly ready: () => void,
  ) {
    list.dataProvider = this.records;
  }

  get(key: string): ViewUiBase | undefined {
    return this.pages.get(key);
  }

  get visible(): ViewUiBase[] {
    return [...this.pages.all.values()].filter(page => page.visible);
  }

  indexOf(key: string): number {
    return this.tabs.findIndex(tab => tab.key === key);
  }

  /** All tabs show at once, with their badges. */
  get tabWidth(): number {
    return tabWidth(this.tabs.map(({ name }) => name));
  }

  /** The tabs that a hero has; pages of others are over. */
  setHero(hero: HeroVo): void {
    this.tabs = tabsOf(hero);
    for (const key of [...this.pages.all.keys()]) if (this.indexOf(key) < 0) this.pages.drop(key);
    this.records.source = this.tabs.map(({ key, name, picture }) => ({ exData: key, nameStr: name, sourceUrl: picture, clickCb: this.choose, w: this.tabWidth }));
  }

  /** Shows a tab's page, and tells it whom to show. */
  select(key: string, hero: HeroVo): void {
    this.key = key;
    this.list.selectedIndex = this.indexOf(key);
    this.pages.select(key);
    this.ready();
    this.tabs.find(one => one.key === key)?.select(hero);
  }

  private make(key: string): ViewUiBase | undefined {
    const name = this.tabs.find(one => one.key === key)?.page;
    const Page = name && classOf(name) as (new (ready: () => void) => ViewUiBase) | undefined;
    return Page ? Object.assign(filling(new Page(this.ready)), { name: key, vCtrl: g.HeroCtrl }) : undefined;
  }

  showReds(hero: HeroVo): void {
    for (const record of this.records.source) record.isShowRed = g.HeroCtrl.getPageRed(record.exData as string, hero);
    this.records.refresh();
    this.list.selectedIndex = this.indexOf(this.key);
  }

  destroy(): void {
    this.pages.destroy();
  }
}
