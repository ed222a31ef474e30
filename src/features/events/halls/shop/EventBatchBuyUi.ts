import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../../../core/lists/GlobalConst.ts';
import type { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { ComHSliderBar } from '../../../../ui/parts/ComHSliderBar.ts';
import type { TipCard } from '../../../../ui/tips/TipCard.ts';
import type { EventGoods } from './EventGoods.ts';

/** Goods to buy, how much of their currency the player has, and what buys so many. */
export interface EventPurchase {
  goods: EventGoods;
  owned: number;
  buy: (count: number) => void;
}

/** Asks how many goods of an event's shop to buy: as many as can be had and paid. */
export abstract class EventBatchBuyUi extends Popup {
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
  private purchase?: EventPurchase;

  constructor(ctrl: CtrlBase) {
    super('ShopBatchBuySkin', ctrl, 'group');
    this.cell = Object.assign(new ItemSlot(this.goodsItem, true), { isShowNum: false });
    this.button(this.okBtn, this.confirm);
    this.button(this.noBtn, this.onHide);
    this.addObjEvtLit(this.sliderBar, COMMON_NUMBER_BAR_CHANGE, this.showTotal, this);
  }

  /** Whoever opens it hands it this. */
  show(purchase: EventPurchase): void {
    const { goods: { base_id, quantity, price, limit, bought, currency }, owned } = purchase;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (!row) return;
    this.purchase = purchase;
    this.group.showItem(row);
    this.cell.updateData({ base_id, quantity }, row);
    HtmlUtil.setHtml(this.descLabel, row.desc);
    this.numLab.text = `拥有数量：${g.PropsCtrl.getGoodsNumByBaseId(base_id)}`;
    this.xiangouLab.text = limit ? `限购${limit - bought}个` : '';
    this.priceLab.text = `${price}`;
    this.moneyImg.source = this.moneyImg0.source = currency;
    const most = Math.min(limit ? limit - bought : Infinity, Math.floor(owned / price));
    this.sliderBar.setMaxNum(most);
    this.sliderBar.setMinNum(Math.min(1, most));
    this.sliderBar.setCurNum(Math.min(1, most));
    this.showTotal();
  }

  private showTotal() {
    if (!this.purchase) return;
    const count = this.sliderBar.getCurNumber();
    const { goods: { price }, owned } = this.purchase!;
    HtmlUtil.setHtml(this.buyNumLab, `购买数量：<font color=#448822>${count}</font>`);
    this.priceTotalLab.text = `${price * count}`;
    this.priceTotalLab.style = count && owned >= price * count ? 'shopBuyLabStyle1' : 'shopBuyLabStyle2';
  }

  /** What can't be paid isn't asked for. */
  private confirm() {
    const count = this.sliderBar.getCurNumber();
    if (!count) return g.ViewMgr.showTips('活动货币不足');
    this.purchase!.buy(count);
    this.onHide();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.sliderBar.onDestroy();
    this.cell.destroy();
  }
}
