import { g } from '../../core/g.ts';
import { update_role_attribute } from '../../core/lists/GlobalConst.ts';
import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';
import type { Notice } from '../../core/mvc/event.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import { type PowerChangeVo, SHOW_CHANGE_POWER_VIEW } from './ChangePowerConst.ts';

export class ChangePowerModel extends ModelBase {}

/** Shows the player each change of the combat power. */
export class ChangePowerCtrl extends CtrlBase<ChangePowerModel> {
  override m_curModel = new ChangePowerModel();
  /** What it was before its latest change. */
  last_power = 0;

  override regNetLit(): void {
    g.RoleCtrl.getCurlModel().addEventListener(update_role_attribute, this.attributeChanged, this);
  }

  private attributeChanged(event: Notice<typeof update_role_attribute>) {
    const [field, now, before] = event.getDataArray();
    if (field === 'fc') this.setPowerUi(now, before);
  }

  setPowerUi(cur_power: number, last_power?: number): void {
    // The first value that the game hears of is no change.
    if (!last_power) return;
    this.last_power = last_power;
    this.updatePower({ cur_power, last_power });
  }

  /** Takes the place of a change that is still being shown. */
  updatePower(change: PowerChangeVo): void {
    this.closeView();
    this.showUpView(ViewConst.changePowerUi);
    this.sendEvent(SHOW_CHANGE_POWER_VIEW, change);
  }

  override closeView(): void {
    this.closeUpView(ViewConst.changePowerUi);
  }
}
