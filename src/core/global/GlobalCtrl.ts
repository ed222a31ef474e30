import { g } from '../g.ts';
import { CtrlBase } from '../mvc/CtrlBase.ts';
import { GlobalModel } from './GlobalModel.ts';

/** Services that belong to no single feature. */
export class GlobalCtrl extends CtrlBase<GlobalModel> {
  override m_curModel = new GlobalModel();

  /** Tells everybody who listens here. */
  sendGlobalEvent(type: string, ...values: unknown[]): void {
    this.m_curModel.sendEvent(type, ...values);
  }

  /** Shows a text, or the text of an error code, as a floating tip. */
  showErrorMsg(message: string | number | undefined): void {
    if (message) g.ViewMgr.showTips(`${message}`);
  }
}
