import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { VIP_CHANGED_EVT } from '../../../../core/lists/VipConst.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';

/** Signs in for the VIP rank: what today brings, and what tomorrow. */
export class GodVipSignUi extends Popup {
  declare dayLb: Label;
  declare todayLb: Label;
  declare tomorrowLb: Label;
  declare signBtn: Button;

  constructor() {
    super('GodVipSignUiSkin', g.VipCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.signBtn, () => g.VipCtrl.send12408());
    this.aDEvtLit(VIP_CHANGED_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    this.refresh();
  }

  private refresh() {
    const { continue_day: day = 1 } = g.VipCtrl.scmd12407 ?? {};
    const model = g.VipCtrl.getCurlModel();
    const today = model.getVipSignCofByDay(day);
    this.dayLb.text = `${day}天`;
    if (today) {
      this.todayLb.text = `${today.gift_vip_exp}`;
      this.tomorrowLb.text = `${(model.getVipSignCofByDay(day + 1) ?? today).gift_vip_exp}`;
    }
    const isSigned = g.VipCtrl.isSignVip();
    this.signBtn.label = isSigned ? '明日可领取' : '领取';
    setComponentGray(this.signBtn, !isSigned);
  }
}
