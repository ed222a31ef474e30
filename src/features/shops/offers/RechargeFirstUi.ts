import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { DAILY_RECHARGE_REWARD_EVT, tabType } from '../../../core/lists/RechargeConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';

/** The reward for who has recharged enough today. */
export class RechargeFirstUi extends Popup {
  declare countLab: Label;
  declare goodList: List;
  declare getBtn: Button;
  declare redImg: DisplayObject;
  declare goBtn: Button;

  constructor() {
    super('RechargeFirstUiSkin', g.RechargeCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.getBtn, () => g.RechargeCtrl.sd12302());
    this.button(this.goBtn, () => {
      g.RechargeCtrl.showRechargeView(tabType.dayGift);
      this.onHide();
    });
    this.aDEvtLit(DAILY_RECHARGE_REWARD_EVT, this.show, this);
  }

  override onShow(): void {
    super.onShow();
    this.show();
    g.RechargeCtrl.sd12301();
  }

  private show() {
    const { m_curModel } = g.RechargeCtrl;
    const { charge = 0, award_id = 0 } = g.RechargeCtrl.getDailyGoal() ?? {};
    const paid = HtmlUtil.color(g.RoleCtrl.getRoleInfo()?.every_day_charge ?? 0, '#BBFB97');
    HtmlUtil.setHtml(this.countLab, `今日已累计充值：${paid}/${charge}`);
    const isDue = m_curModel.getFirstChargeRed();
    this.getBtn.visible = this.redImg.visible = isDue;
    this.goBtn.visible = !isDue;
    this.goodList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(m_curModel.getRechargeAwardConfig(award_id)?.award).map(one => [one]));
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodList);
    super.onDestroy();
  }
}
