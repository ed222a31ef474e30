import { g } from '../core/g.ts';
import { chcargeCofShopType, tabType } from '../core/lists/RechargeConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import { YUAN_JING_BASE_ID } from '../ui/item/PropsConst.ts';

export class RechargeModel extends ModelBase {
  /** Whether every tier of the first charge was bought. */
  fcHasAllBuy(): boolean {
    return false;
  }
}

/** What the player pays for. */
export class RechargeCtrl extends CtrlBase<RechargeModel> {
  override m_curModel = new RechargeModel();

  override regNetLit(): void {
    this.aNetLit(12323, ({ res, msg }) => {
      if (!res) g.GlobalCtrl.showErrorMsg(msg);
    });
  }

  showRechargeView(tab: number = tabType.charge): void {
    if (!g.GameConfig.wxAudit) this.showView(ViewConst.rechargeHallUi, [], tab);
  }

  // ---- buying

  /** Buys a row of the charge table: a free one at once, others for crystals, if these cover the price, else for money. */
  rechargeMoney(id: number): void {
    const row = g.GlobalCtrl.getCurlModel().getChargeData(id);
    if (!row) return g.GlobalCtrl.showErrorMsg(`充值配置没配, id:${id}`);
    if (!row.price) return this.send12323(id);
    const isCrystalPack = Number(row.type) === chcargeCofShopType.yuanJing;
    if (!isCrystalPack && g.PropsCtrl.getGoodsNumByBaseId(YUAN_JING_BASE_ID) >= row.price) this.openSpecialGiftBuyUi(id);
    else g.PlatformMgr.pay(id);
  }

  openSpecialGiftBuyUi(id: number): void {
    this.showView(ViewConst.specialGiftBuyUi, [], { id });
  }

  closeSpecialGiftBuyUi(): void {
    this.closeView(ViewConst.specialGiftBuyUi);
  }

  /** Takes a free gift, or pays for one with crystals. */
  send12323(gift_id: number): void {
    this.snMsg(12323, { gift_id });
  }

  // ---- the first charge

  showFirstChargeView(flag = false): void {
    if (!g.GameConfig.isShieldCharge) this.showView(ViewConst.newFirstChargeUi, [], flag);
  }
}
