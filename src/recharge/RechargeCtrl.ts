import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { joined } from '../core/utils/join.ts';
import * as crystalRebate from './crystalRebate.ts';
import * as drawCounters from './drawCounters.ts';
import type { DrawCounter } from './drawCounters.ts';
import * as newServerGifts from './newServerGifts.ts';
import type { NewServerOffer } from './newServerGifts.ts';
import * as openings from './openings.ts';
import * as payments from './payments.ts';
import { RechargeModel } from './RechargeModel.ts';

/** What the player pays for. */
export class RechargeCtrl extends joined(CtrlBase<RechargeModel>, crystalRebate, drawCounters, newServerGifts, openings, payments) {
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

  override regNetLit(): void {
    this.aNetLit(12406, this.recvRechargeGiftStatus);
    this.aNetLit(12390, this.rv12390);
    this.aNetLit(12391, this.rv12390);
    this.aNetLit(19328, this.rv19328);
    this.aNetLit(12323, this.rv12323);
    this.aNetLit(12325, this.rv12325);
  }

  override reqDataBeforeEnter(): void {
    this.reqRechargeGiftStatus();
    this.sd12390();
    this.sn19328();
  }

  override newDay(): void {
    this.sd12390();
  }

  override clearCtrlState(): void {
    this.m_rechargeGifts = {};
    this._cjInfos.clear();
    this._xianYuanReturnNumDic.clear();
    this.xfzgBsDt = undefined;
  }
}
