import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import { HEROES_CHANGED_EVT } from '../../../core/lists/HeroConst.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { filling, Pages } from '../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { FilterButtons } from '../hero/filters/FilterButtons.ts';
import { FUSION_ENTRIES_EVT, FUSION_ENTRY_TAPPED_EVT, type FusionMode, hFViewDtType } from '../hero/HeroFuseConst.ts';
import { GnrlTabItem } from '../../../ui/tabs/GnrlTabItem.ts';
import { ConversionPage } from './ConversionPage.ts';
import { flyCard } from './flyCard.ts';
import { FusionPage } from './FusionPage.ts';
import { HFuIRdr } from './HFuIRdr.ts';
import type { FusedHero, TappedRecord } from './records.ts';

/** In the order of the tabs. */
const modes: FusionMode[] = [hFViewDtType.fuse, hFViewDtType.tran];
const pages = [FusionPage, ConversionPage];

/** The terrace where heroes of higher stars are made, and heroes turn into others: a page for each, over the heroes for whom it can be. */
export class HFuUi extends ViewUiBase {
  declare pageGroup: Group;
  declare itemGroup1: Group;
  declare itemGroup2: Group;
  declare realm0: Group;
  declare realm1: Group;
  declare realm2: Group;
  declare realm3: Group;
  declare realm4: Group;
  declare scroller: Scroller;
  declare heroList: List;
  declare emptyLabel: DisplayObject;
  declare flightGroup: Group;
  declare helpBtn: Group;
  declare closeBtn: Button;
  private readonly pages = new Pages<number>(() => this.pageGroup, index => filling(new pages[index]()));
  private readonly entries = new ArrayCollection<FusedHero>();
  private tabs: GnrlTabItem[] = [];
  private realms!: FilterButtons;
  private viewType?: FusionMode;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.HeroFuseCtrl;
    this.skinName = 'HFuUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.heroList.itemRenderer = HFuIRdr;
    this.heroList.dataProvider = this.entries;
    this.tabs = [this.itemGroup1, this.itemGroup2].map((part, index) =>
      Object.assign(new GnrlTabItem(part, index), { backFun: (one: number) => this.clickTab(one) }));
    setComponentGray(this.itemGroup2, g.HeroFuseCtrl.isConversionOpen());
    this.realms = new FilterButtons([this.realm0, this.realm1, this.realm2, this.realm3, this.realm4]);
    this.realms.show(0);
    this.realms.all.forEach((part, index) => this.button(part, () => this.sSelRBtn(index)));
    this.button(this.helpBtn, () => g.HeroFuseCtrl.showHelp(this.viewType!));
    this.button(this.closeBtn, () => g.HeroFuseCtrl.cloHFuUi(), EBtnSoundType.voice3);
    this.aDEvtLit(FUSION_ENTRIES_EVT, event => this.list(event.getData()), this);
    this.aDEvtLit(FUSION_ENTRY_TAPPED_EVT, event => this.fly(event.getData()), this);
    g.HeroCtrl.addEventListener(HEROES_CHANGED_EVT, this.updateHeroData, this);
    this.clickTab(0);
  }

  private clickTab(index: number) {
    if (this.viewType === modes[index]) return;
    if (modes[index] === hFViewDtType.tran && !g.HeroFuseCtrl.isConversionOpen()) return g.ViewMgr.showTips('70级开启修士转化！');
    this.viewType = modes[index];
    for (const tab of this.tabs) tab.setSelect(tab.index === index);
    g.HeroFuseCtrl.clearData();
    this.pages.select(index);
    this.sSelRBtn(0);
  }

  private sSelRBtn(index: number) {
    this.realms.choose(index);
    g.HeroFuseCtrl.gHFuseData(index, this.viewType!);
  }

  private list(entries: FusedHero[]) {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.entries.source = entries;
    this.emptyLabel.visible = !entries.length;
  }

  private updateHeroData() {
    this.sSelRBtn(this.realms.chosen);
    (this.pages.get(0) as FusionPage).checkItemRed();
  }

  private fly(hero: TappedRecord) {
    const isTapped = ({ data }: HFuIRdr) => data && ('id' in data ? data.id === hero.id : data.base_id === hero.base_id && data.star === hero.star);
    const row = (this.heroList.children as HFuIRdr[]).find(isTapped);
    if (!row) return;
    const { mainSpot } = this.pages.get(modes.indexOf(this.viewType!)) as FusionPage | ConversionPage;
    flyCard(hero, row, mainSpot, this.flightGroup);
  }

  override onDestroy(): void {
    g.HeroCtrl.removeEventListener(HEROES_CHANGED_EVT, this.updateHeroData, this);
    disposeDataGroup(this.heroList);
    for (const tab of this.tabs) tab.destroy();
    this.pages.destroy();
    super.onDestroy();
  }
}
