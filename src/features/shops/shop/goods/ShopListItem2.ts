/*
 * Fills a shop cell with goods that can be had a single time, so the bought flag serves both as
 * the count and as the sign that they are sold out. A tap opens the popup for buying once the
 * price can be paid.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import type { RefreshGoodsVo } from '../ShopModel.ts';
import { GoodsCell } from './GoodsCell.ts';
import { costOf, isPayable } from './payment.ts';

/** Goods that a shop has drawn: each can be bought once. */
export class ShopListItem2 extends GoodsCell<RefreshGoodsVo> {
  declare red: DisplayObject;

  constructor() {
    super('ShopSubItemSkin');
  }

  protected override showGoods(goods: RefreshGoodsVo): void {
    const { base_id, num, is_buy, discount } = goods;
    this.showItem({ id: g.PropsCtrl.findGoodsId(base_id), base_id, quantity: num, is_show_one: false }, g.PropsCtrl.getItemDataConfigByBaseId(base_id));
    this.yigoumai.visible = !!is_buy;
    // The argument is true while the goods can still be had; false greys the slot.
    this.slot.setGray(!is_buy);
    this.note(`限购次数：<font color=#33cc00>${is_buy}/1</font>`);
    this.red.visible = false;
    this.showPrice(costOf(goods));
    this.showDiscount(discount);
  }

  /** Of what is bought already, the server says so. */
  protected override buy(goods: RefreshGoodsVo): void {
    // The payment check also shows a tip about what is missing, so goods already bought skip it
    // and go straight to the popup.
    if (goods.is_buy || isPayable([costOf(goods)])) g.ShopCtrl.openBchBuyUi(goods);
  }
}
