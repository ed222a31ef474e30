import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../../../core/lists/GlobalConst.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { ItemRecord } from '../../../../ui/item/ItemRecord.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { ComHSliderBar } from '../../../../ui/parts/ComHSliderBar.ts';
import type { TipCard } from '../../../../ui/tips/TipCard.ts';

/** What is for sale, as the popup shows it. */
interface Offer {
  row: ItemRow;
  item: ItemRecord;
  /** How many the player has. */
  owned: number;
  /** How many he may still buy, where there is a limit. */
  left?: number;
  /** How many the slider lets him choose. */
  most: number;
  /** The picture of the currency. */
  currency: string;
}

/** Asks how many of something to buy. */
export abstract class BatchBuyPopup extends Popup {
  declare group: TipCard;
  declare goodsItem: Group;
  declare descLabel: Label;
  declare numLab: Label;
  declare xiangouLab: Label;
  declare buyNumLab: Label;
  declare priceLab: Label;
  declare priceTotalLab: Label;
  /** The currency, beside the price of one and of all. */
  declare moneyImg: Image;
  declare moneyImg0: Image;
  declare sliderBar: ComHSliderBar;
  declare okBtn: Button;
  declare noBtn: Button;
  private readonly cell: ItemSlot;
  private isFilled = false;

  constructor(ctrl: CtrlBase) {
    super('ShopBatchBuySkin', ctrl, 'group');
    this.cell = Object.assign(new ItemSlot(this.goodsItem, true), { isShowNum: false });
    this.button(this.okBtn, () => this.isFilled && this.buy(this.sliderBar.getCurNumber()));
    this.button(this.noBtn, this.onHide);
    this.addObjEvtLit(this.sliderBar, COMMON_NUMBER_BAR_CHANGE, this.showTotal, this);
  }

  /** What one costs, and so many; and whether the player can pay that. */
  protected abstract priceOf(count: number): { each: number; all: number; isPayable: boolean };
  /** He has decided. */
  protected abstract buy(count: number): void;

  protected offer({ row, item, owned, left, most, currency }: Offer): void {
    this.isFilled = true;
    this.group.showItem(row);
    this.cell.updateData(item, row);
    HtmlUtil.setHtml(this.descLabel, row.desc);
    this.numLab.text = `拥有数量：${owned}`;
    this.xiangouLab.text = left === undefined ? '' : `限购${left}个`;
    this.moneyImg.source = this.moneyImg0.source = currency;
    this.sliderBar.setMaxNum(most);
    this.sliderBar.setCurNum(Math.min(1, most));
    this.showTotal();
  }

  private showTotal() {
    if (!this.isFilled) return;
    const count = this.sliderBar.getCurNumber();
    const { each, all, isPayable } = this.priceOf(count);
    this.priceLab.text = `${each}`;
    HtmlUtil.setHtml(this.buyNumLab, `购买数量：<font color=#448822>${count}</font>`);
    this.priceTotalLab.text = `${all}`;
    this.priceTotalLab.style = isPayable ? 'shopBuyLabStyle1' : 'shopBuyLabStyle2';
  }

  override onDestroy(): void {
    super.onDestroy();
    this.sliderBar.onDestroy();
    this.cell.destroy();
  }
}
