import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';

/** The workshop of the city: so far it only combines. */
export class TianGongLuCtrl extends CtrlBase {
  /** Its other pages aren't open yet. */
  openUi(page?: number): void {
    if (page === undefined) g.CombCtrl.openCombUi();
    else g.ViewMgr.showTips('暂未开放');
  }
}
