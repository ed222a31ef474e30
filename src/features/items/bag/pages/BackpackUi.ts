import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import type { Panel } from '../../../../engine/ui/Panel.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { type BagPage, EItemType as pages, SWORD_PIECES_RED, SWORDS_RED } from '../../../../core/lists/BackpackConst.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import type { CustomTab } from '../../../../ui/tabs/CustomTabs.ts';
import type { BagItemVo } from '../BackpackCtrl.ts';
import { BagLBarRen, BagListItemRen, closed, isMarked } from './rows.ts';

/** The height of a row, and the cells in it. */
const ITEM_HEIGHT = 157;
const ITEM_ROW = 5;

/** What a button does. */
interface Way {
  label: string;
  go(page: BackpackUi): void;
}

/** What a page is called, and what can be done there with all that it shows. */
const looks: Readonly<Record<number, { title: string; left?: Way; right?: Way }>> = {
  [pages.item]: { title: '道具' },
  [pages.equip]: { title: '装备', left: { label: '一键出售', go: () => g.BackpackCtrl.openSSUi() } },
  [pages.debris]: { title: '碎片', left: { label: '一键合成', go: page => page.combineAll() } },
  [pages.ys]: { title: '禁制', right: { label: '禁制图鉴', go: () => g.BackpackCtrl.opYsBkUi() } },
  [pages.fabao]: { title: '藏宝阁', left: { label: '藏宝阁', go: () => openFeature('HeroCtrl', 'openMagicWeaponBookMainUi') } },
  [pages.hrs]: { title: '飞剑', right: { label: '飞剑图鉴', go: () => openFeature('HeroCtrl', 'opHrsBooKUi') } },
};

/** Mounts and their pieces share a page. */
const mountTabs = (): (CustomTab & { exData: BagPage })[] => [
  { tabName: '飞剑', skinName: 'ComTabSkin105', exData: pages.hrs },
  { tabName: '飞剑碎片', skinName: 'ComTabSkin106', exData: pages.hrschip },
];

/** Pieces show how many are needed. */
const pieces: readonly BagPage[] = [pages.debris, pages.hrschip];

/** What an empty one says: where its things come from. */
const sources: Readonly<Record<number, string>> = {
  [pages.item]: '尚无道具，征战与任务皆可得',
  [pages.equip]: '尚无闲置装备，征战与天工炉可得',
  [pages.debris]: '尚无修士碎片，招募与修士副本可得',
  [pages.ys]: '尚无禁制，禁制山采玉可得',
  [pages.fabao]: '尚无法宝，法宝招募与坊市可得',
  [pages.hrs]: '尚无飞剑，集齐碎片即可合成',
  [pages.hrschip]: '尚无飞剑碎片，飞剑坊市可得',
};

/** From the top of a row to a line of text in its middle. */
const middle = 62;

/** A page of the bag: its things in rows, and what can be done with all of them. */
export class BackpackUi extends PageBase {
  declare panel: Panel;
  declare grid: List;
  declare gridScroll: Scroller;
  declare subTabs: List;
  declare emptyLabel: Label;
  declare buttonGroup: Group;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare leftRed: Image;
  declare rightRed: Image;
  /** Empty lists stand for empty cells. */
  private readonly cells = new ArrayCollection<BagItemVo | []>();
  private readonly tabs = new ArrayCollection(mountTabs());

  constructor(private readonly page: BagPage) {
    super();
    Object.assign(this, { left: 0, right: 0, top: 112, bottom: 130 });
    this.skinName = 'BackpackUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { title, left, right } = looks[this.page];
    const isOfMounts = this.page === pages.hrs;
    this.panel.title = title;
    this.offer(this.leftBtn, left);
    this.offer(this.rightBtn, right);
    this.buttonGroup.visible = !!(left || right);
    this.subTabs.visible = isOfMounts;
    if (left || right) this.gridScroll.bottom! += this.buttonGroup.height;
    if (isOfMounts) this.gridScroll.top! += this.subTabs.height;
    this.emptyLabel.top = this.gridScroll.top! + middle;
    this.grid.dataProvider = this.cells;
    this.subTabs.dataProvider = this.tabs;
    this.addObjEvtLit(this.subTabs, 'itemTap', ({ data }) => this.selectSubTab((data as RowNotice).index), this);
    if (this.page === pages.fabao) this.bindRedType(RedType.MagicWeaponMainUi_tab, this.leftRed);
  }

  private offer(button: Button, way?: Way) {
    setVisibleAndLayout(button.parent as Group, !!way);
    if (!way) return;
    button.label = way.label;
    this.button(button, () => way.go(this));
  }

  override onDestroy(): void {
    disposeDataGroup(this.grid);
    disposeDataGroup(this.subTabs);
    super.onDestroy();
  }

  // ---- what lies here

  override onShow(): void {
    super.onShow();
    this.selectSubTab(0);
    this.showMarked();
  }

  /** What the bag's red mark means may lie further down. */
  private showMarked() {
    const row = Math.floor(this.cells.source.findIndex(isMarked) / ITEM_ROW);
    if ((row + 1) * ITEM_HEIGHT > this.gridScroll.height) this.gridScroll.scrollV = row * ITEM_HEIGHT;
  }

  private selectSubTab(index: number) {
    this.subTabs.selectedIndex = index;
    this.gridScroll.stopAnimation();
    this.gridScroll.scrollV = 0;
    this.updateGoods();
  }

  /** What shows: on the page of mounts, what its tab says. */
  private get bagType(): BagPage {
    return this.page === pages.hrs ? this.tabs.getItemAt(this.subTabs.selectedIndex)?.exData ?? this.page : this.page;
  }

  /** Something may have changed. */
  updateGoods(): void {
    const { bagType } = this;
    if (this.page === pages.hrs) this.showMountMarks();
    this.grid.itemRenderer = pieces.includes(bagType) ? BagLBarRen : BagListItemRen;
    const entries = g.BackpackCtrl.getGoodsByType(bagType);
    Object.assign(this.emptyLabel, { text: sources[bagType], visible: !entries.length });
    this.showBagItem(entries);
  }

  private showMountMarks() {
    this.rightRed.visible = g.RedCtrl.getRedDotIsShow(SWORDS_RED);
    const chips = this.tabs.getItemAt(1)!;
    const isLit = g.RedCtrl.getRedDotIsShow(SWORD_PIECES_RED);
    if (!!chips.isRedVisible === isLit) return;
    chips.isRedVisible = isLit;
    this.tabs.itemUpdated(chips);
  }

  /** Empty cells fill the page; a full one ends with a row of them. */
  private showBagItem(entries: BagItemVo[]) {
    // How high the grid is hangs on the window.
    this.stage?.validateNow();
    const screenful = Math.ceil(this.gridScroll.height / ITEM_HEIGHT) * ITEM_ROW;
    const count = Math.max(screenful, (Math.floor(entries.length / ITEM_ROW) + 1) * ITEM_ROW);
    const begun = Math.max(1, Math.ceil(entries.length / ITEM_ROW)) * ITEM_ROW;
    const empty = (length: number, cell: []) => Array<[]>(length).fill(cell);
    this.cells.source = [...entries, ...empty(begun - entries.length, []), ...empty(count - begun, closed)];
  }

  /** Makes all heroes for whom there are enough pieces. */
  combineAll(): void {
    const list = g.BackpackCtrl.getGoodsByType(pages.debris)
      .map(({ base_id, quantity }) => ({ id: base_id, num: Math.floor(quantity / g.BackpackCtrl.gHeroComb(base_id)!.num) }))
      .filter(({ num }) => num > 0);
    if (list.length) g.BackpackCtrl.send17051(list);
    else g.ViewMgr.showTips('数量不足');
  }
}
