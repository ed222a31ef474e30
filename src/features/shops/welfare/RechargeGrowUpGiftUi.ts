import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { GROWTH_GIFT_TYPE, MONEY_GROWTH_GIFTS_CHANGED_EVT } from '../../../core/lists/WelfareConst.ts';
import { timeLeft } from '../../../core/utils/time.ts';
import type { GiftPackRow } from '../recharge/WelfareModel.ts';
import { GrowthGiftItem, GrowthGiftPage } from './GrowthGiftPage.ts';

/** Gifts for growing that old servers sell for money, for a while. */
export class RechargeGrowUpGiftUi extends GrowthGiftPage<GiftPackRow> {
  declare timeLab: Label;

  constructor() {
    super('RechargeGrowUpGiftUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.itemRenderer = RechargeGrowUpGiftItem;
    this.aDEvtLit(MONEY_GROWTH_GIFTS_CHANGED_EVT, this.showGifts, this);
  }

  override onShow(): void {
    super.onShow();
    g.WelfareCtrl.send30116();
  }

  private showGifts() {
    const { m_curModel } = g.WelfareCtrl;
    this.show(m_curModel.getGiftListByType(GROWTH_GIFT_TYPE, 1) ?? [], 'gift_id', ({ gift_id }) => !!m_curModel.getGrowUpGiftById(gift_id));
    const left = m_curModel.scmd30116Data!.end_time - g.NetMgr.getTime();
    this.timeLab.text = timeLeft(left);
  }
}

/** One of them. */
export class RechargeGrowUpGiftItem extends GrowthGiftItem<GiftPackRow> {
  constructor() {
    super('RechargeGrowUpGiftItemSkin');
  }

  protected override timesBought(id: number): number | undefined {
    return g.WelfareCtrl.m_curModel.getGrowUpGiftById(id)?.buy_times;
  }

  protected override showPrice({ price }: GiftPackRow): void {
    const isBeside = g.WelfareCtrl.m_curModel.scmd30116Data?.is_test === 1;
    this.priceGp.visible = isBeside;
    this.priceLab.text = `${price}`;
    this.buyBtn.label = isBeside ? '' : `${price}元`;
  }

  protected override isMarked({ price, gold }: GiftPackRow): boolean {
    return !price && !gold;
  }

  protected override buy({ gift_id }: GiftPackRow): void {
    if (gift_id) g.RechargeCtrl.rechargeMoney(gift_id);
    else g.WelfareCtrl.send30117(gift_id);
  }
}
