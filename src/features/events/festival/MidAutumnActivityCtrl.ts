import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { MidAutumnActivityModel } from './MidAutumnActivityModel.ts';
import * as openings from './openings.ts';
import * as presents from './presents.ts';
import * as treasures from './treasures.ts';

/** The festivals. The list of activities asks for each event that runs. */
export class MidAutumnActivityCtrl extends joined(CtrlBase<MidAutumnActivityModel>, openings, presents, treasures) {
  override m_curModel = new MidAutumnActivityModel();
  /** Treasures are being drawn, until the answer has come. */
  m_isReqing = false;

  override regNetLit(): void {
    this.hearPresents();
    this.hearTreasures();
  }

  /** What was under way was lost with the line. */
  override finishAutoConnect(): void {
    this.m_isReqing = false;
  }

  override clearCtrlState(): void {
    this.m_isReqing = false;
    this.m_curModel.clearCtrlState();
  }
}
