import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { GOLD_GROWTH_GIFTS_CHANGED_EVT } from '../../../core/lists/WelfareConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { GrowthGiftRow } from '../recharge/WelfareModel.ts';
import { GrowthGiftItem, GrowthGiftPage } from './GrowthGiftPage.ts';

/** Gifts for growing that cost gold, for who has paid enough in all. */
export class RechargeGrowUpGiftNewUi extends GrowthGiftPage<GrowthGiftRow> {
  constructor() {
    super('RechargeGrowUpGiftNewUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    g.WelfareCtrl.m_curModel.setGrowUpGiftRed(false);
    this.giftList.itemRenderer = RechargeGrowUpGiftNewItem;
    this.aDEvtLit(GOLD_GROWTH_GIFTS_CHANGED_EVT, this.showGifts, this);
  }

  override onShow(): void {
    super.onShow();
    g.WelfareCtrl.send30118();
  }

  private showGifts() {
    const { m_curModel } = g.WelfareCtrl;
    this.show(m_curModel.getGrowGiftList(g.RoleCtrl.getRoleInfo()?.money), 'id', ({ gift_id }) => !!m_curModel.getGrowUpGiftNewById(gift_id));
  }
}

/** One of them. */
export class RechargeGrowUpGiftNewItem extends GrowthGiftItem<GrowthGiftRow> {
  /** The price before, and what has to be paid in all. */
  declare worthLab: Label;
  declare descLab: Label;

  constructor() {
    super('RechargeGrowUpGiftNewItemSkin');
  }

  private get purse(): { money: number; gold: number } {
    return g.RoleCtrl.getRoleInfo() ?? { money: 0, gold: 0 };
  }

  protected override timesBought(id: number): number | undefined {
    return g.WelfareCtrl.m_curModel.getGrowUpGiftNewById(id)?.buy_times;
  }

  protected override showPrice({ price, original_price, present_price }: GrowthGiftRow): void {
    this.worthLab.text = `${original_price}`;
    this.priceLab.text = `${present_price}`;
    this.buyBtn.label = '';
    this.priceGp.visible = true;
    HtmlUtil.setHtml(this.descLab, `累计充值${price}元（${this.purse.money}/${price}）可购买`);
  }

  protected override isMarked({ price, present_price }: GrowthGiftRow): boolean {
    const { money, gold } = this.purse;
    return g.WelfareCtrl.m_curModel.groupUpGiftFlag && money >= price && gold >= present_price;
  }

  protected override buy({ gift_id }: GrowthGiftRow): void {
    g.WelfareCtrl.send30119(gift_id);
  }
}
