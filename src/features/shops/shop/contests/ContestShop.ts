import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { kfTabType, SHOP_GOODS_BOUGHT_EVT, SHOP_PURCHASES_KNOWN_EVT, shopType } from '../../../../core/lists/ShopConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { BASE_ID_DZR, BASE_ID_HONOUR, BASE_ID_SWD, BASE_ID_ZL_SCORE, getMoneyTypeLabel } from '../../../../ui/item/PropsConst.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { Shelves, ShopListRenderer } from '../goods/rows.ts';
import { Purse } from '../pages/Purse.ts';
import type { ShopCfgVo, ShopModel } from '../ShopModel.ts';

/** The shop of a contest between servers, which takes what is won there. */
abstract class ContestShop extends PageBase {
  declare guildGroup: Group;
  declare titleImg: CustomImage;
  declare shopList3: List;
  declare content3: Scroller;
  declare roleAssetLab4: Label;
  declare roleAssetImg4: Image;
  declare roleAssetAddGroup4: DisplayObject;
  private readonly purse: Purse;
  private readonly shelves: Shelves<ShopCfgVo>;
  private readonly model: ShopModel = g.ShopCtrl.m_curModel;

  constructor(private readonly tab: number, private readonly type: number, private readonly currency: number) {
    super();
    this.aSkCplLit();
    this.skinName = 'ContestShopSkin';
    this.vCtrl = g.ShopCtrl;
    this.content3.scrollBars = false;
    this.titleImg.loadRemoteIcon(`assets/ui/shop/shop_title_${tab}.png`, true);
    this.shelves = new Shelves(this.shopList3, ShopListRenderer);
    this.purse = new Purse(this.roleAssetLab4);
    this.purse.lead(this, this.roleAssetAddGroup4);
    this.roleAssetImg4.source = g.GlobalCtrl.getAssetsImgByLabel(getMoneyTypeLabel(currency));
    this.aDEvtLit(SHOP_PURCHASES_KNOWN_EVT, this.updateList, this);
    this.aDEvtLit(SHOP_GOODS_BOUGHT_EVT, this.updateSingle, this);
  }

  override onShow(): void {
    super.onShow();
    Object.assign(this.model, { currentMain: this.tab, currentSub: 1 });
    this.purse.follow(this.currency);
    this.updateList();
  }

  /** What it sells. */
  protected get goods(): ShopCfgVo[] {
    return g.ShopCtrl.getCfgShopListByTypeAndPage(this.tab, this.model.currentSub);
  }

  private updateList() {
    this.shelves.fill(this.goods);
  }

  private updateSingle(event: Notice<typeof SHOP_GOODS_BOUGHT_EVT>) {
    const { type, id } = event.getData();
    if (type === this.type) this.shelves.renew(one => one.id === id);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.purse.leave();
    this.shelves.destroy();
  }
}

export class ShopWarlordsUi extends ContestShop {
  constructor() {
    super(kfTabType.warlords, shopType.Warlords, BASE_ID_ZL_SCORE);
  }
}

/** Its goods have another tab than it has here. */
export class ShopKfLolUi extends ContestShop {
  constructor() {
    super(kfTabType.kfLol, shopType.KfLol, BASE_ID_HONOUR);
  }

  protected override get goods(): ShopCfgVo[] {
    return g.ShopCtrl.getCfgShopList(shopType.KfLol);
  }
}

export class ShopSwd extends ContestShop {
  constructor() {
    super(kfTabType.swd, shopType.swd, BASE_ID_SWD);
  }
}

export class ShopDzrUi extends ContestShop {
  constructor() {
    super(kfTabType.dzr, shopType.dzr, BASE_ID_DZR);
  }
}
