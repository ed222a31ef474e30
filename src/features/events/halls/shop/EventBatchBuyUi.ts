import { g } from '../../../../core/g.ts';
import { BatchBuyPopup } from '../../../shops/shop/goods/BatchBuyPopup.ts';
import type { EventGoods } from './EventGoods.ts';

/** Goods to buy, how much of their currency the player has, and what buys so many. */
export interface EventPurchase {
  goods: EventGoods;
  owned: number;
  buy: (count: number) => void;
}

/** Asks how many goods of an event's shop to buy: as many as can be had and paid. */
export abstract class EventBatchBuyUi extends BatchBuyPopup {
  private purchase?: EventPurchase;

  /** Whoever opens it hands it this. */
  show(purchase: EventPurchase): void {
    const { goods: { base_id, quantity, price, limit, bought, currency }, owned } = purchase;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (!row) return;
    this.purchase = purchase;
    const left = limit ? limit - bought : undefined;
    this.offer({
      row, item: { base_id, quantity }, owned: g.PropsCtrl.getGoodsNumByBaseId(base_id), left, currency,
      most: Math.min(left ?? Infinity, Math.floor(owned / price)),
    });
  }

  protected override priceOf(count: number) {
    const { goods: { price: each }, owned } = this.purchase!;
    return { each, all: each * count, isPayable: count > 0 && owned >= each * count };
  }

  /** What can't be paid isn't asked for. */
  protected override buy(count: number): void {
    if (!count) return g.ViewMgr.showTips('活动货币不足');
    this.purchase!.buy(count);
    this.onHide();
  }
}
