import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';

/** A pack as its row shows it. */
export interface PackOnSale {
  chargeId: number;
  name: string;
  /** How often it can be had, in markup. */
  limit: string;
  worth: string;
  price: string;
  isSoldOut: boolean;
  items: readonly unknown[];
}

/** A pack that is sold so often for money. */
export abstract class PackRow<One> extends VRdBase<One | undefined> {
  declare nameLab: Label;
  declare limitLab: Label;
  declare worthLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;
  declare soldImg: DisplayObject;

  constructor(skin: SkinName = 'RcgXFZGRdSkin') {
    super();
    this.skinName = skin;
    this.button(this.buyBtn, () => this.data && g.RechargeCtrl.rechargeMoney(this.packOf(this.data).chargeId));
  }

  protected abstract packOf(one: One): PackOnSale;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, limit, worth, price, isSoldOut, items } = this.packOf(this.data);
    this.nameLab.text = name;
    HtmlUtil.setHtml(this.limitLab, limit);
    this.worthLab.text = `价值：${worth}`;
    this.goodsList.dataProvider = new ArrayCollection([...items]);
    this.buyBtn.label = price;
    this.buyBtn.visible = this.worthLab.visible = !isSoldOut;
    this.soldImg.visible = isSoldOut;
  }

  override vRDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.vRDestroy();
  }
}
