import { g } from '../../core/g.ts';
import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import { alertType, type AlertVo, SET_NORMAL_ALERT_DATA } from './AlertConst.ts';

/** Asks the player. */
export class AlertCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  showAlert(question: AlertVo): void {
    if (question.type !== alertType.normal && question.type !== alertType.fairyland) return;
    // Nothing of the question before holds for this one.
    this.closeNormalAlertUi();
    this.showViewThen(ViewConst.aletNormalUi, () => this.sendEvent(SET_NORMAL_ALERT_DATA, question));
  }

  /** The usual question: if the player agrees, `backFun` follows. */
  confirm(str: string, backFun: () => void): void {
    this.showAlert({ type: alertType.normal, title: '提示', str, backFun });
  }

  /** What is asked doesn't hold any more. A notice asks nothing, and stays until the player has read it. */
  withdrawQuestion(): void {
    if (g.ViewMgr.getViewByName(ViewConst.aletNormalUi)?.currentState !== 'single') this.closeNormalAlertUi();
  }

  closeNormalAlertUi(): void {
    this.closeView(ViewConst.aletNormalUi);
  }
}
