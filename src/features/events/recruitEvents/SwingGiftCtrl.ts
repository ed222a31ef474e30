import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import type { int64 } from '../../../net/int64.ts';
import * as archery from './archery/requests.ts';
import * as boss from './boss.ts';
import * as discounts from './discounts.ts';
import * as ladders from './ladders.ts';
import * as markets from './markets.ts';
import * as numberDraw from './numberDraw/requests.ts';
import * as offers from './offers.ts';
import * as openings from './openings.ts';
import * as pawnshop from './pawnshop/requests.ts';
import * as recruits from './heroDraws/recruits.ts';
import type { LimitDtInfoVo } from './SwingGiftConst.ts';
import { SwingGiftModel } from './SwingGiftModel.ts';
import * as digPopups from './treasureDig/openings.ts';
import * as treasureDig from './treasureDig/requests.ts';

/** The events around the recruiting of heroes. The list of activities asks for each that runs. */
export class SwingGiftCtrl extends joined(
  CtrlBase<SwingGiftModel>, archery, boss, discounts, ladders, markets, numberDraw, offers, openings, pawnshop, recruits, treasureDig, digPopups,
) {
  override m_curModel = new SwingGiftModel();
  /** Heroes are being drawn, a cell is being dug: until the answer has come, and what it brought was seen. */
  m_isReqing = false;
  scooping = false;
  /** The packs at a discount, while some can be bought. */
  jzshInfo?: LimitDtInfoVo;
  /** Whether the last challenge of the boss was taken, and the damage that it has done. */
  isChallengeSuccess = false;
  _hurt?: int64;

  override regNetLit(): void {
    this.hearRecruits();
    this.hearMarkets();
    this.hearDiscounts();
    this.hearLadders();
    this.hearArchery();
    this.hearNumberDraw();
    this.hearTreasureDig();
    this.hearBoss();
    this.hearOffer();
    this.hearPawnshop();
  }

  /** What was under way was lost with the line. */
  override finishAutoConnect(): void {
    this.m_isReqing = this.scooping = false;
  }

  override clearCtrlState(): void {
    this.m_isReqing = this.scooping = false;
    this.jzshInfo = this._hurt = undefined;
    this.m_curModel.clearCtrlState();
  }
}
