import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { ItemRecord } from '../../../../ui/item/ItemRecord.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';

/** Goods of a shop: what they are and cost, and whether they can still be had. A tap buys them, one on the item explains it. */
export abstract class GoodsCell<Goods> extends VRdBase<Goods | undefined> {
  /** All that shows of goods. */
  declare group: Group;
  declare item: Group;
  declare nameLab: Label;
  /** How many the player has or may still buy, or what he has to do before; the market tells nothing of that. */
  declare butCountLab?: Label;
  /** The stamp on what is sold out. */
  declare yigoumai: DisplayObject;
  declare priceGroup2: Group;
  declare priceLabel: Label;
  declare groupDiscount: Group;
  declare discountLabel: Label;
  protected readonly slot: ItemSlot;

  constructor(skin: SkinName) {
    super();
    this.skinName = skin;
    this.slot = new ItemSlot(this.item, false, true);
    this.button(this.buyPart, () => this.data && this.buy(this.data));
  }

  /** What takes the tap that buys. */
  protected get buyPart(): Group {
    return this.group;
  }

  protected override dataChanged(): void {
    this.group.visible = !!this.data;
    if (this.data) this.showGoods(this.data);
  }

  protected abstract showGoods(goods: Goods): void;
  protected abstract buy(goods: Goods): void;

  protected showItem(item: ItemRecord, row: ItemRow | undefined): void {
    this.slot.updateData(item, row);
    this.nameLab.text = row?.name ?? '';
    if (row) this.nameLab.style = getItemLbStyle(row.color);
  }

  protected note(markup: string): void {
    if (this.butCountLab) HtmlUtil.setHtml(this.butCountLab, markup);
  }

  protected showPrice({ quantity, label = '', base_id }: RewardVo): void {
    this.priceLabel.text = `${quantity}`;
    const picture = this.priceGroup2.getChildByName('moneyImg') as Image;
    picture.source = g.GlobalCtrl.getAssetsImgByLabel(label) || g.PropsCtrl.getMoneyImgByMoneyBaseId(base_id);
  }

  protected showDiscount(tenths: number): void {
    this.groupDiscount.visible = tenths > 0;
    this.discountLabel.text = `${tenths}折`;
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.group.visible = false;
    this.slot.destroy();
  }
}
