import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SignInRow } from '../../recharge/WelfareModel.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';

export const daysInRow = 5;

/** Days of the calendar side by side. */
export class SignInListItemUi extends VRdBase<SignInRow[] | undefined> {
  declare item1: SignInItemUi;
  declare item2: SignInItemUi;
  declare item3: SignInItemUi;
  declare item4: SignInItemUi;
  declare item5: SignInItemUi;

  constructor() {
    super();
    this.skinName = 'SignInListItemUiSkin';
  }

  private get days(): SignInItemUi[] {
    return [this.item1, this.item2, this.item3, this.item4, this.item5];
  }

  protected override dataChanged(): void {
    for (const [place, day] of this.days.entries()) day.data = this.data?.[place];
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const day of this.days) day.vRDestroy();
  }
}

/** How a day stands: `again` waits for a recharge, `due` and `dueAgain` for a tap. */
type DayState = 'ahead' | 'due' | 'dueAgain' | 'again' | 'done';

const whoRecharges = '当天充值<font color=\'#2D8948\'>任意金额</font>可<font color=\'#2D8948\'>额外</font>获得一次奖励';

/** One of them. */
export class SignInItemUi extends VRdBase<SignInRow | undefined> {
  declare goodItem: Group;
  declare dayLab: Label;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SignInItemUiSkin';
    this.slot = this.hold(Object.assign(new ItemSlot(this.goodItem, true), { openGridEff: false }));
    this.button(this, this.tapped);
  }

  private get state(): DayState {
    const { day } = this.data!;
    const { is_sign, acc_days, is_crg_award } = g.WelfareCtrl.m_curModel.scmd30101Data!;
    if (!is_sign && day === acc_days + 1) return 'due';
    if (day > acc_days) return 'ahead';
    if (!is_sign || day < acc_days || is_crg_award) return 'done';
    return (g.RoleCtrl.getRoleInfo()?.every_day_charge ?? 0) > 0 ? 'dueAgain' : 'again';
  }

  protected override dataChanged(): void {
    this.visible = !!this.data;
    if (!this.data) return this.slot.resetView();
    const { state } = this;
    const reward = g.PropsCtrl.getRewardVo(this.data.award[0]);
    this.slot.updateData(reward && { base_id: reward.base_id, quantity: reward.quantity });
    this.currentState = state;
    this.dayLab.text = `第${this.data.day}天`;
    if (state === 'due' || state === 'dueAgain') this.slot.playEff();
  }

  private tapped() {
    if (!this.data) return;
    const acts: { [State in DayState]?: () => void } = {
      ahead: () => g.ViewMgr.showTips('未达到签到天数'), due: () => g.WelfareCtrl.send30102(), dueAgain: () => g.WelfareCtrl.send30104(),
      again: () => g.AlertCtrl.showAlert({
        type: alertType.normal, title: '提示', showClose: true, rightName: '前往充值', str: whoRecharges, backFun: () => g.RechargeCtrl.sRecharge(),
      }),
    };
    acts[this.state]?.();
  }
}
