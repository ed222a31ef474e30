import { g } from '../../../../core/g.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ONLINE_GIFTS_EVT } from './CGConst.ts';
import { CGModel } from './CGModel.ts';

/** Gifts for the first hours in the game. */
export class CGCtrl extends CtrlBase<CGModel> {
  override m_curModel = new CGModel();

  override regNetLit(): void {
    this.aNetLit(30110, this.takeRecord);
    this.aNetLit(30111, this.recvGift);
  }

  override reqDataBeforeEnter(): void {
    this.send30110();
  }

  /** The time online has begun anew. */
  override finishAutoConnect(): void {
    this.send30110();
  }

  override clearCtrlState(): void {
    this.m_curModel.scmd_30110Data = undefined;
  }

  openCGUi(): void {
    this.showView(ViewConst.cGUi);
  }

  // ---- the server

  send30110(): void {
    this.snMsg(30110);
  }

  /** Takes a gift. */
  send30111(ol_gift_id: number): void {
    this.snMsg(30111, { ol_gift_id });
  }

  private takeRecord(record: Answer<30110>) {
    this.m_curModel.scmd_30110Data = record;
    if (this.m_curModel.getGetAllStatus()) this.closeView(ViewConst.cGUi);
    this.sendEvent(ONLINE_GIFTS_EVT);
  }

  private recvGift({ res, msg, ol_gift_id }: Answer<30111>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    const record = this.m_curModel.scmd_30110Data;
    if (record) this.takeRecord({ ...record, ol_gift_id, reward_id_list: [...record.reward_id_list, { id: ol_gift_id }] });
  }
}
