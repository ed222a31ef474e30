/** Operations of the recharges' controller: the reward for who has recharged enough today. */
import { g } from '../../../../core/g.ts';
import type { update_role_attribute } from '../../../../core/lists/GlobalConst.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { chargeType, DAILY_RECHARGE_REWARD_EVT } from '../../../../core/lists/RechargeConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { RechargeGoalRow } from '../RechargeModel.ts';

/** So much has to be paid, and what that brings. */
export function getDailyGoal(): RechargeGoalRow | null {
  return g.RechargeCtrl.m_curModel.getRechargeConfigByType(chargeType.type3);
}

export function sd12301(): void {
  g.RechargeCtrl.snMsg(12301);
}

export function on12301(state: Answer<12301>): void {
  const role = g.RoleCtrl.getRoleInfo();
  if (!role) return;
  const { m_curModel } = g.RechargeCtrl;
  const isOpen = !state.is_reward_dfc;
  m_curModel.scmd12301Data = state;
  m_curModel.first_charge_status = isOpen;
  m_curModel.first_charge_red = isOpen && (role.every_day_charge ?? 0) >= (getDailyGoal()?.charge ?? Infinity);
  if (isOpen) {
    g.CityCtrl.addAcivityBtn(EActivityId.dailyRecharge);
  } else {
    closeDailyRechargeView();
    g.CityCtrl.delAcivityBtn(EActivityId.dailyRecharge);
  }
  g.RechargeCtrl.sendEvent(DAILY_RECHARGE_REWARD_EVT);
  g.CityCtrl.setAcivityBtnRed(EActivityId.dailyRecharge, m_curModel.first_charge_red);
}

/** The player has paid, or a day has begun. */
export function moneyChanged(event: Notice<typeof update_role_attribute>): void {
  const { scmd12301Data: state } = g.RechargeCtrl.m_curModel;
  if (state && ['every_day_charge', 'money'].includes(event.getData())) on12301(state);
}

/** Takes it. */
export function sd12302(): void {
  g.RechargeCtrl.snMsg(12302, { type: chargeType.type3, reward_id: getDailyGoal()?.award_id ?? 0 });
}

export function on12302({ res, msg }: Answer<12302>): void {
  if (res === 1) sd12301();
  else g.GlobalCtrl.showErrorMsg(msg);
}

export function showDailyRechargeView(): void {
  g.RechargeCtrl.showView(ViewConst.dailyRechargeUi, ['firstCharge.json']);
}

export function closeDailyRechargeView(): void {
  g.RechargeCtrl.closeView(ViewConst.dailyRechargeUi);
}
