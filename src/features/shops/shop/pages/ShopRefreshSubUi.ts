import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { SHOP_DRAWN_GOODS_BOUGHT_EVT, SHOP_GOODS_DRAWN_EVT } from '../../../../core/lists/ShopConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { Shelves, ShopListRenderer2 } from '../goods/rows.ts';
import type { RefreshGoodsVo, RefreshShopVo } from '../ShopModel.ts';
import { FreeDraw } from './FreeDraw.ts';
import { ShopPage } from './ShopPage.ts';

/** A shop that draws its goods: a button has it draw anew. */
export class ShopRefreshSubUi extends ShopPage {
  declare refreshBtn: DisplayObject;
  /** The price of drawing anew, and its currency. */
  declare refreshImg: Image;
  declare refreshLab: Label;
  private readonly shelves = new Shelves<RefreshGoodsVo>(this.shopList, ShopListRenderer2);

  private readonly type: number;

  /** Its tab, and the shop behind it. */
  constructor([tab, type]: readonly [tab: number, type: number]) {
    super(tab);
    this.type = type;
    this.currentState = 'drawsAnew';
    this.button(this.refreshBtn, () => g.ShopCtrl.send12112(type));
    this.aDEvtLit(SHOP_GOODS_DRAWN_EVT, this.updateList, this);
    this.aDEvtLit(SHOP_DRAWN_GOODS_BOUGHT_EVT, this.updateSingle, this);
  }

  override onShow(): void {
    super.onShow();
    this.showCost();
    this.updateList();
    g.ShopCtrl.send12110(this.type);
  }

  private updateList() {
    const shop = this.model.getRefreshShopDataByType(this.type);
    if (!shop) return;
    this.shelves.fill(shop.list);
    this.showDraws(shop);
  }

  private updateSingle(event: Notice<typeof SHOP_DRAWN_GOODS_BOUGHT_EVT>) {
    const bought = this.model.getRefreshShopDataByTypeAndPos(this.type, event.getData());
    if (bought) this.shelves.renew(one => one.pos === bought.pos, () => bought);
  }

  /** What is known of drawing anew has changed. */
  protected showDraws(_shop: RefreshShopVo): void {}

  protected showCost(): void {
    const cost = this.model.getRefreshConsumeConfig(this.type)?.refresh_loss_1[0];
    if (!cost) return;
    this.refreshImg.source = g.GlobalCtrl.getAssetsImgByLabel(cost.label);
    this.refreshLab.text = `${cost.num}刷新`;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.shelves.destroy();
  }
}

/** The same where some draws are free, and come back with time. */
export class ShopRefreshSubUiWithFree extends ShopRefreshSubUi {
  declare refreshTimeLab: Label;
  declare refreshNumLab: Label;
  /** Behind a price, and behind what is free. */
  declare refreshMoneyBg1: DisplayObject;
  declare refreshMoneyBg2: DisplayObject;
  private readonly free: FreeDraw;

  constructor(place: readonly [tab: number, type: number]) {
    super(place);
    this.free = new FreeDraw(this.refreshNumLab, this.refreshTimeLab, ': ');
    this.currentState = 'drawsFree';
  }

  protected override showDraws(shop: RefreshShopVo): void {
    const { free__count_left: left, total_free_refresh: all } = shop;
    // A second later it has surely come.
    this.free.show(shop, 1);
    this.refreshImg.visible = this.refreshImg.includeInLayout = this.refreshMoneyBg1.visible = !left;
    this.refreshMoneyBg2.visible = left > 0;
    if (left) this.refreshLab.text = `免费刷新(${left}/${all})`;
    else this.showCost();
  }

  override onHide(): void {
    super.onHide();
    this.free.stop();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.free.stop();
  }
}
