import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';

/** Red envelopes: players hand them out to all who read the chat. */
export class ChatHBCtrl extends CtrlBase {
  override regNetLit(): void {
    this.aNetLit(31704, ({ res, msg }) => g.ViewMgr.showTips(res ? '已分享' : msg));
  }

  /** Hands out an envelope of the bag, with a greeting. */
  send31704(item_id: number, mark: string): void {
    this.snMsg(31704, { item_id, mark });
  }
}
