import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ChatUi } from './ChatUi.ts';

/** The chat: so far what floats over the game for testers. */
export class ChatCtrl extends CtrlBase {
  private floating?: ChatUi;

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
