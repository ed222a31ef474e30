import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../core/role/FunOpenConst.ts';

/** The workshop of the city: so far it only combines. */
export class TianGongLuCtrl extends CtrlBase {
  /** Its other pages aren't open yet. Answers whether the player may enter. */
  openUi(page?: number): boolean {
    if (!g.FunOpenCtrl.check(FunOpenType.TIAN_GONG_LU)) return false;
    if (page === undefined) g.CombCtrl.openCombUi();
    else g.ViewMgr.showTips('暂未开放');
    return true;
  }
}
