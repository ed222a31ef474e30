import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import type { int64 } from '../net/int64.ts';
import { ChatUi } from './ChatUi.ts';

/** The chat: so far what floats over the game for testers, and what reports ask for. */
export class ChatCtrl extends CtrlBase {
  private floating?: ChatUi;

  override regNetLit(): void {
    this.aNetLit(10418, record => g.SettingCtrl.showChatRecord(record));
  }

  /** Asks what a player has said, for a report about him. */
  send10418(id: int64): void {
    this.snMsg(10418, { id });
  }

  override clearCtrlState(): void {
    this.floating?.onDestroy();
    this.floating?.removeFromParent();
    this.floating = undefined;
  }

  /** Play begins. */
  showChatUi(): void {
    if (!g.GameConfig.showGm || this.floating) return;
    this.floating = new ChatUi();
    g.ViewMgr.addChildToTop(this.floating);
    this.floating.onShow();
  }
}
