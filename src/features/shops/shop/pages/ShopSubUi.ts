import type { Group } from '../../../../engine/display/Group.ts';
import { RadioButton, RadioButtonGroup } from '../../../../engine/ui/RadioButton.ts';
import { g } from '../../../../core/g.ts';
import { SHOP_GOODS_BOUGHT_EVT, SHOP_PURCHASES_KNOWN_EVT } from '../../../../core/lists/ShopConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { Shelves, ShopListRenderer } from '../goods/rows.ts';
import type { ShopCfgVo } from '../ShopModel.ts';
import { ShopPage } from './ShopPage.ts';

/** A shop whose goods are always the same. */
export class ShopSubUi extends ShopPage {
  /** The page of goods that shows when it opens; 0: all. */
  protected readonly firstPage: number = 1;
  private readonly shelves = new Shelves<ShopCfgVo>(this.shopList, ShopListRenderer);

  constructor(tab: number) {
    super(tab);
    this.aDEvtLit(SHOP_PURCHASES_KNOWN_EVT, this.updateList, this);
    this.aDEvtLit(SHOP_GOODS_BOUGHT_EVT, this.updateSingle, this);
  }

  override onShow(): void {
    super.onShow();
    this.showPage(this.firstPage);
  }

  protected showPage(page: number): void {
    this.model.smallTab = page;
    this.updateList();
    this.content.scrollV = 0;
  }

  private updateList() {
    this.shelves.fill(g.ShopCtrl.getCfgShopListByTypeAndPage(this.tab, this.model.smallTab));
  }

  /** The record has the new counts already. */
  private updateSingle(event: Notice<typeof SHOP_GOODS_BOUGHT_EVT>) {
    const { type, id } = event.getData();
    if (type === this.model.getShopTypeByTab(this.tab)) this.shelves.renew(one => one.id === id);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.shelves.destroy();
  }
}

/** By the number of their page; 0 is all of them. */
const factions = ['全阵营', '魔阵营', '仙阵营', '逆阵营', '异阵营'];

/** The same with a button for each faction. */
export class ShopSubUiWithTab extends ShopSubUi {
  declare tabBtnGroup: Group;
  protected override readonly firstPage = 0;
  private readonly factions = new RadioButtonGroup();

  constructor(tab: number) {
    super(tab);
    this.currentState = 'hasTab';
    for (const page of [0, ...g.ShopCtrl.getCfgShopPageList(tab)]) {
      const button = Object.assign(new RadioButton(), { name: `page${page}`, width: 115, value: page, label: factions[page] ?? '', group: this.factions });
      button.skinName = 'ComTabSkin111';
      this.tabBtnGroup.addChild(button);
    }
    this.addObjEvtLit(this.factions, 'change', () => this.showPage(Number(this.factions.selectedValue)), this);
  }

  override onShow(): void {
    super.onShow();
    this.factions.selectedValue = this.firstPage;
  }
}
