import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ZhanLingType } from '../../../core/lists/RechargeConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as battlePasses from './battlePasses/battlePasses.ts';
import type { PassOffer } from './battlePasses/battlePasses.ts';
import * as crystalRebate from './charges/crystalRebate.ts';
import * as dailyRecharge from './charges/dailyRecharge.ts';
import * as doubleGift from './charges/doubleGift.ts';
import * as drawCounters from './drawCounters.ts';
import type { DrawCounter } from './drawCounters.ts';
import * as firstCharge from './charges/firstCharge.ts';
import * as newServerGifts from './charges/newServerGifts.ts';
import type { NewServerOffer } from './charges/newServerGifts.ts';
import * as openings from './openings.ts';
import * as payments from './payments.ts';
import { RechargeModel } from './RechargeModel.ts';

/** What the player pays for. */
export class RechargeCtrl extends joined(
  CtrlBase<RechargeModel>, battlePasses, crystalRebate, dailyRecharge, doubleGift, drawCounters, firstCharge, newServerGifts, openings, payments,
) {
  override m_curModel = new RechargeModel();

  /** Payments begin so many ms apart; and when the last one began, 0 before the first. */
  readonly chargeDelayTime = 3000;
  lastChargeTime = 0;
  /** The packs of jade whose first purchase has brought its bonus, by charge ids. */
  m_rechargeGifts: Readonly<Record<number, true>> = {};
  /** The draws that a day limits, by their kinds. */
  _cjInfos = new Map<number, DrawCounter>();
  /** None until the server has told it. */
  xfzgBsDt?: NewServerOffer;
  /** How often packs of 仙元 have brought their rebate, by charge ids. */
  _xianYuanReturnNumDic = new Map<number, number>();
  /** Battle passes, by their `ZhanLingType`; and the last one whose paid side was offered. */
  readonly zlDic = new Map<number, Answer<12321>>();
  advUiDt?: PassOffer;
  /** The double gift; none until the server has told it. */
  _dbgInfo?: Answer<12310>;

  override regNetLit(): void {
    this.aNetLit(12406, this.recvRechargeGiftStatus);
    this.aNetLit(12390, this.rv12390);
    this.aNetLit(12391, this.rv12390);
    this.aNetLit(19328, this.rv19328);
    this.aNetLit(12323, this.rv12323);
    this.aNetLit(12325, this.rv12325);
    this.aNetLit(12321, this.rv12321);
    this.aNetLit(12322, this.rv12322);
    this.aNetLit(12324, this.rv12324);
    this.aNetLit(12301, this.on12301);
    this.aNetLit(12302, this.on12302);
    this.aNetLit(12310, this.rv12310);
    this.aNetLit(12311, this.rv12311);
    this.aNetLit(12312, this.rv12312);
    this.aNetLit(12313, this.rv12313);
    g.RoleCtrl.addEventListener(update_role_attribute, this.moneyChanged, this);
  }

  override initBeforeData(): void {
    const { lev = 1 } = g.CityCtrl.getCurlModel().getAcitivtyBtnData()?.[EActivityId.newfirstCharge] ?? {};
    this.reqDataBeforeArr = [{ level: lev, fun: this.sd12312 }];
  }

  override reqDataBeforeEnter(): void {
    this.reqRechargeGiftStatus();
    this.sd12301();
    this.sd12390();
    this.sn19328();
    this.send12321(ZhanLingType.zhanLingType_1);
  }

  override newDay(): void {
    this.sd12390();
    this.sd12312();
  }

  override clearCtrlState(): void {
    this.m_rechargeGifts = {};
    this.lastChargeTime = 0;
    this._cjInfos.clear();
    this._xianYuanReturnNumDic.clear();
    this.zlDic.clear();
    this.xfzgBsDt = this.advUiDt = this._dbgInfo = this.m_curModel.scmd12301Data = undefined;
    this.m_curModel.first_charge_status = this.m_curModel.first_charge_red = false;
    this.m_curModel.fcDatDic.clear();
  }
}
