/** Operations of the recharges' controller: the first charge, whose tiers pay for some days. */
import { g } from '../../../../core/g.ts';
import { EVT_UPDATE_FIRST_CHARGE_INFO } from '../../../../core/lists/RechargeConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';

export function sd12312(): void {
  g.RechargeCtrl.snMsg(12312);
}

export function rv12312({ list }: Answer<12312>): void {
  g.RechargeCtrl.m_curModel.setFcData(list);
  tellFirstCharge();
}

/** Takes a daily reward of a tier. */
export function sd12313(type: number, reward_id: number): void {
  g.RechargeCtrl.snMsg(12313, { type, reward_id });
}

export function rv12313({ res, msg, type, reward_id }: Answer<12313>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  g.RechargeCtrl.m_curModel.setFcRewardId(type, reward_id);
  tellFirstCharge();
}

function tellFirstCharge() {
  g.RechargeCtrl.m_curModel.updateFCActBtnState();
  g.RechargeCtrl.sendEvent(EVT_UPDATE_FIRST_CHARGE_INFO);
}

/** After a defeat it opens at its last tier. */
export function showFirstChargeView(isAtLast = false): void {
  if (!g.GameConfig.isShieldCharge) g.RechargeCtrl.showView(ViewConst.newFirstChargeUi, ['firstCharge.json', 'firstCharge/sc_bg_1.png'], isAtLast);
}

export function showRechargeSuperView(): void {
  showFirstChargeView();
}

export function closeFirstChargeView(): void {
  g.RechargeCtrl.closeView(ViewConst.newFirstChargeUi);
}

export function closeRechargeSuperView(): void {
  closeFirstChargeView();
}
