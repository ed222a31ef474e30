/*
 * Joins the requests of openings, presents and treasures into one controller around a single
 * model. Their answers are heard once regNetLit has run; clearing the state empties that model
 * without replacing it, so references to it stay valid.
 */
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import { MidAutumnActivityModel } from './MidAutumnActivityModel.ts';
import * as openings from './openings.ts';
import * as presents from './presents.ts';
import * as treasures from './treasures/requests.ts';

/** The festivals. The list of activities asks for each event that runs. */
export class MidAutumnActivityCtrl extends joined(CtrlBase<MidAutumnActivityModel>, openings, presents, treasures) {
  override m_curModel = new MidAutumnActivityModel();

  override regNetLit(): void {
    this.hearPresents();
    this.hearTreasures();
  }

  override clearCtrlState(): void {
    this.m_curModel.clearCtrlState();
  }
}
