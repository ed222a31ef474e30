import { g, tell } from '../core/g.ts';
import { chcargeCofShopType, ECjType } from '../core/lists/RechargeConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import type { Answer } from '../net/schema/index.ts';
import { YUAN_JING_BASE_ID } from '../ui/item/PropsConst.ts';

export class RechargeModel extends ModelBase {
  /** Whether every tier of the first charge was bought. */
  fcHasAllBuy(): boolean {
    return false;
  }
}

/** How many draws were made today, and how many there can be. */
export interface DrawCounter {
  type: number;
  cur: number;
  max: number;
}

/** What the player pays for. */
export class RechargeCtrl extends CtrlBase<RechargeModel> {
  override m_curModel = new RechargeModel();

  /** The draws that a day limits, by their kinds. */
  private readonly _cjInfos = new Map<number, DrawCounter>();

  override regNetLit(): void {
    this.aNetLit(12390, this.recvCounters);
    this.aNetLit(12391, this.recvCounters);
    this.aNetLit(12323, ({ res, msg }) => {
      if (!res) g.GlobalCtrl.showErrorMsg(msg);
    });
  }

  override reqDataBeforeEnter(): void {
    this.snMsg(12390);
  }

  override newDay(): void {
    this.snMsg(12390);
  }

  override clearCtrlState(): void {
    this._cjInfos.clear();
  }

  // ---- how many draws a day allows

  private recvCounters({ stat_list }: Answer<12390>) {
    for (const { type, today_num: cur, max } of stat_list) this._cjInfos.set(type, { type, cur, max });
    for (const { type } of stat_list) {
      if (type <= ECjType.jg3) tell('RecruitCtrl', 'upDayNums', type);
      else if (type === ECjType.xb) tell('XunBCtrl', 'upDayNums');
    }
  }

  /** The draws of an `ECjType`; null before the server has told them. */
  getCjInfo(kind: number): DrawCounter | null {
    return this._cjInfos.get(kind) ?? null;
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
}
