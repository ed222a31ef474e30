/*
 * Fills the popup for buying in quantity with whatever goods an event brings, either fixed goods
 * of a shop or goods a shop has drawn. From the goods it works out the cost of one piece and how
 * many may be chosen, and the base popup turns the slider's count into a total through the price
 * method here. On confirmation the purse is checked again and one of two requests is sent,
 * depending on the kind of shop.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { SHOP_BATCH_PURCHASE_EVT } from '../../../../core/lists/ShopConst.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';
import { limitsOf, mostOf, priceOf } from '../prices.ts';
import type { RefreshGoodsVo, ShopCfgVo } from '../ShopModel.ts';
import { BatchBuyPopup } from './BatchBuyPopup.ts';
import { costOf, isPayable, timesPayable } from './payment.ts';

/** Asks how many to buy: the slider ends at what can be paid and had. */
export class ShopBatchBuyUi extends BatchBuyPopup {
  /**
   * Declared without an initializer, so that nothing resets the part that the skin has put there
   * during super().
   */
  declare numGp: Group;
  private goods?: ShopCfgVo | RefreshGoodsVo;
  private costs: RewardVo[] = [];

  constructor() {
    super(g.ShopCtrl);
    this.aDEvtLit(SHOP_BATCH_PURCHASE_EVT, event => this.setGoods(event.getData()), this);
  }

  private setGoods(goods: ShopCfgVo | RefreshGoodsVo) {
    const { base_id } = goods;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    // An item without a configuration leaves the popup as it was; if nothing has filled it yet,
    // its buy button does nothing.
    if (!row) return;
    this.goods = goods;
    // This calls the imported function that finds the price tier, not the method of the same name
    // below. Where there is no tier, the costs are empty.
    this.costs = goods.is_refresh_shop ? [costOf(goods)] : priceOf(goods.today_buy_loss, goods)?.loss ?? [];
    const left = goods.is_refresh_shop ? 1 : mostOf(goods.today_buy_loss, goods);
    const wanted: number = this.exData ?? -1;
    const [{ label = '', base_id: money } = { base_id: 0 }] = this.costs;
    this.numGp.visible = row.group !== EItmGp.gp30;
    this.offer({
      row, item: { id: g.PropsCtrl.findGoodsId(base_id), base_id, quantity: 1 }, owned: g.PropsCtrl.getGoodsNumByBaseId(base_id),
      left: !goods.is_refresh_shop && limitsOf(goods).length ? left : undefined, most: Math.min(wanted === -1 ? left : wanted, timesPayable(this.costs)),
      currency: g.GlobalCtrl.getAssetsImgByLabel(label) || g.PropsCtrl.getMoneyImgByMoneyBaseId(money),
    });
  }

  protected override priceOf(count: number) {
    const each = this.costs[0]?.quantity ?? 0;
    // The count is 0 when not even one can be paid. Comparing with at least 1 still marks the
    // price as too high then, though the total reads 0.
    return { each, all: each * count, isPayable: timesPayable(this.costs) >= Math.max(1, count) };
  }

  /** It closes before the answer comes: the shop shows that. */
  protected override buy(count: number): void {
    const { goods } = this;
    if (!goods || !isPayable(this.costs)) return;
    // Money is checked first: a count of 0 for lack of money has already been told as such, so
    // what remains is the limit.
    if (!count) return g.ViewMgr.showTips('已达购买上限');
    if (goods.is_refresh_shop) g.ShopCtrl.send12111(goods.type, goods.pos);
    else g.ShopCtrl.send12101(goods.shop_type, goods.id, count);
    this.onHide();
  }

  override closeBackFunc(): void {
    g.ShopCtrl.closeBchBuyUi();
  }
}
