import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

export class RechargeModel extends ModelBase {
  /** Whether every tier of the first charge was bought. */
  fcHasAllBuy(): boolean {
    return false;
  }
}

/** What the player pays for. */
export class RechargeCtrl extends CtrlBase<RechargeModel> {
  override m_curModel = new RechargeModel();

  showFirstChargeView(flag: boolean): void {
    if (!g.GameConfig.isShieldCharge) this.showView(ViewConst.newFirstChargeUi, [], flag);
  }
}
