import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Component } from '../../../../engine/ui/Component.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../../../core/lists/GlobalConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { convertNumber } from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { ComNumberBarUi } from '../../../../ui/parts/ComNumberBarUi.ts';
import { limitOf } from './limits.ts';
import type { Exchange } from './requests.ts';

interface Cost {
  base_id: number;
  /** The player has so much of it, and gives so much. */
  owned: number;
  needed: number;
}

/** Asks how often to exchange something. */
export class YbShopBuy extends Popup {
  declare costList: List;
  declare goodsList: List;
  declare numberBar: ComNumberBarUi;
  declare leftLab: Label;
  declare okBtn: Button;
  declare noBtn: Button;
  private readonly costs = new ArrayCollection<Cost>();
  private offer?: Exchange;
  private exchange?: (id: number, count: number) => void;

  constructor() {
    super('YbShopBuySk', g.SwingGiftCtrl);
    Object.assign(this.costList, { itemRenderer: YbSBItem, dataProvider: this.costs });
    this.addObjEvtLit(this.numberBar, COMMON_NUMBER_BAR_CHANGE, this.showCosts, this);
    this.button(this.okBtn, this.confirm);
    this.button(this.noBtn, this.onHide);
  }

  /** Whoever opens it says what for. */
  show(offer: Exchange, exchange: (id: number, count: number) => void): void {
    this.offer = offer;
    this.exchange = exchange;
    const { left } = limitOf(offer);
    const payable = offer.consume_list.map(({ base_id, num }) => Math.floor(g.PropsCtrl.getGoodsNumByBaseId(base_id) / num) || 1);
    this.numberBar.setMaxNum(Math.min(left, ...payable));
    this.numberBar.setCurNum(1);
    this.goodsList.dataProvider = new ArrayCollection(offer.exchange_list.map(({ base_id, num }) => ({ base_id, quantity: num })));
    this.leftLab.text = `剩余数量：${left}`;
    this.showCosts();
  }

  private showCosts() {
    const count = this.numberBar.getCurNumber();
    this.costs.source = (this.offer?.consume_list ?? []).map(({ base_id, num }) =>
      ({ base_id, owned: g.PropsCtrl.getGoodsNumByBaseId(base_id), needed: num * count }));
  }

  /** What the player doesn't have isn't offered. */
  private confirm() {
    const lacking = this.costs.source.find(({ owned, needed }) => owned < needed);
    if (lacking) return g.ViewMgr.showTips(`${g.PropsCtrl.getItemDataConfigByBaseId(lacking.base_id)?.name ?? ''}不足`);
    if (this.offer) this.exchange!(this.offer.id, this.numberBar.getCurNumber());
  }

  override onDestroy(): void {
    this.numberBar.onDestroy();
    disposeDataGroup(this.costList);
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** Something that is given, and how much of it the player has. */
export class YbSBItem extends VRdBase<Cost | undefined> {
  declare cell: Component;
  declare amountLab: Label;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'YbSBItemSk';
    this.slot = this.hold(Object.assign(new ItemSlot(this.cell), { isShowNum: false }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, owned, needed } = this.data;
    this.slot.updateData({ base_id, quantity: 1 }, g.PropsCtrl.getItemDataConfigByBaseId(base_id));
    setHtml(this.amountLab, `<font color=${owned >= needed ? '#448822' : '#ce4848'}>${convertNumber(owned, 0)}</font>/${convertNumber(needed, 0)}`);
  }
}
