import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { COMMON_NUMBER_BAR_CHANGE } from '../../../../core/lists/GlobalConst.ts';
import { SHOP_BUS_EVT } from '../../../../core/lists/ShopConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';
import type { ComHSliderBar } from '../../../../ui/parts/ComHSliderBar.ts';
import type { TipCard } from '../../../../ui/tips/TipCard.ts';
import { limitsOf, mostOf, priceOf } from '../prices.ts';
import type { RefreshGoodsVo, ShopCfgVo } from '../ShopModel.ts';
import { costOf, isPayable, timesPayable } from './payment.ts';

/** Asks how many to buy: the slider ends at what can be paid and had. */
export class ShopBatchBuyUi extends Popup {
  declare group: TipCard;
  declare goodsItem: Group;
  declare descLabel: Label;
  declare numGp: Group;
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
  private goods?: ShopCfgVo | RefreshGoodsVo;
  private costs: RewardVo[] = [];

  constructor() {
    super('ShopBatchBuySkin', g.ShopCtrl, 'group');
    this.cell = Object.assign(new ItemSlot(this.goodsItem, true), { isShowNum: false });
    this.button(this.okBtn, this.buy);
    this.button(this.noBtn, this.onHide);
    this.addObjEvtLit(this.sliderBar, COMMON_NUMBER_BAR_CHANGE, this.showTotal, this);
    this.aDEvtLit(SHOP_BUS_EVT, event => this.setGoods(event.getData()), this);
  }

  private setGoods(goods: ShopCfgVo | RefreshGoodsVo) {
    const { base_id } = goods;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (!row) return;
    this.goods = goods;
    this.group.showItem(row);
    this.cell.updateData({ id: g.PropsCtrl.findGoodsId(base_id), base_id, quantity: 1 }, row);
    HtmlUtil.setHtml(this.descLabel, row.desc);
    this.numGp.visible = row.group !== EItmGp.gp30;
    this.numLab.text = `拥有数量：${g.PropsCtrl.getGoodsNumByBaseId(base_id)}`;
    this.showPrice(goods);
  }

  private showPrice(goods: ShopCfgVo | RefreshGoodsVo) {
    this.costs = goods.is_refresh_shop ? [costOf(goods)] : priceOf(goods.today_buy_loss, goods)?.loss ?? [];
    const left = goods.is_refresh_shop ? 1 : mostOf(goods.today_buy_loss, goods);
    this.xiangouLab.text = !goods.is_refresh_shop && limitsOf(goods).length ? `限购${left}个` : '';
    const [{ quantity, label = '', base_id } = { quantity: 0, label: '', base_id: 0 }] = this.costs;
    this.priceLab.text = `${quantity}`;
    this.moneyImg.source = this.moneyImg0.source = g.GlobalCtrl.getAssetsImgByLabel(label) || g.PropsCtrl.getMoneyImgByMoneyBaseId(base_id);
    const wanted: number = this.exData ?? -1;
    const most = Math.min(wanted === -1 ? left : wanted, timesPayable(this.costs));
    this.sliderBar.setMaxNum(most);
    this.sliderBar.setCurNum(Math.min(1, most));
    this.showTotal();
  }

  private showTotal() {
    const count = this.sliderBar.getCurNumber();
    HtmlUtil.setHtml(this.buyNumLab, `购买数量：<font color=#448822>${count}</font>`);
    this.priceTotalLab.text = `${(this.costs[0]?.quantity ?? 0) * count}`;
    this.priceTotalLab.style = timesPayable(this.costs) >= Math.max(1, count) ? 'shopBuyLabStyle1' : 'shopBuyLabStyle2';
  }

  /** It closes before the answer comes: the shop shows that. */
  private buy() {
    const { goods } = this;
    const count = this.sliderBar.getCurNumber();
    if (!goods || !isPayable(this.costs)) return;
    if (!count) return g.ViewMgr.showTips('已达购买上限');
    if (goods.is_refresh_shop) g.ShopCtrl.send12111(goods.type, goods.pos);
    else g.ShopCtrl.send12101(goods.shop_type, goods.id, count);
    this.onHide();
  }

  override closeBackFunc(): void {
    g.ShopCtrl.closeBchBuyUi();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.sliderBar.onDestroy();
    this.cell.destroy();
  }
}
