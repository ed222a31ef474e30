import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { ShopModel } from '../ShopModel.ts';
import { Purse } from './Purse.ts';

/** A shop as one page of the hub: its name, its currency, and its goods on shelves. */
export abstract class ShopPage extends PageBase {
  declare titleImg: CustomImage;
  declare roleAssetImg: SmallIcon;
  declare roleAssetLab: Label;
  declare roleAssetAddGroup: DisplayObject;
  declare content: Scroller;
  declare shopList: List;
  protected readonly purse: Purse;
  protected readonly model: ShopModel = g.ShopCtrl.m_curModel;

  constructor(protected readonly tab: number) {
    super();
    this.aSkCplLit();
    this.skinName = 'ShopSkin';
    this.vCtrl = g.ShopCtrl;
    this.content.scrollBars = false;
    this.titleImg.loadRemoteIcon(`assets/ui/shop/shop_title_${tab}.png`, true);
    this.purse = new Purse(this.roleAssetLab);
    this.purse.lead(this, this.roleAssetAddGroup);
  }

  override onShow(): void {
    super.onShow();
    const currency = this.model.getMoneyPropId(this.tab)!;
    this.roleAssetImg.data = currency;
    this.purse.follow(currency);
  }

  override onHide(): void {
    this.purse.leave();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.purse.leave();
  }
}
