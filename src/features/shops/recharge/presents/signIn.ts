/** Operations of the presents' controller: the daily sign-in, and the boxes for several days. */
import { g } from '../../../../core/g.ts';
import { SIGN_IN_AWARD, SIGN_IN_CHANGED_EVT, signInType } from '../../../../core/lists/WelfareConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';

export function send30101(): void {
  g.WelfareCtrl.snMsg(30101);
}

/** Signs in for today. */
export function send30102(): void {
  g.WelfareCtrl.snMsg(30102);
}

/** Opens the box for the days signed so far. */
export function send30103(): void {
  g.WelfareCtrl.snMsg(30103);
}

/** Takes today's reward once more, after a recharge. */
export function send30104(): void {
  g.WelfareCtrl.snMsg(30104);
}

export function rv30101(record: Answer<30101>): void {
  g.WelfareCtrl.m_curModel.scmd30101Data = record;
  g.WelfareCtrl.sendEvent(SIGN_IN_CHANGED_EVT);
}

export function rv30102(answer: Answer<30102>): void {
  change(answer, record => {
    record.is_sign = 1;
    record.acc_days++;
    record.cont_days++;
  });
}

export function rv30103(answer: Answer<30103>): void {
  change(answer, record => void (record.is_cont_award = 1));
}

export function rv30104(answer: Answer<30104>): void {
  change(answer, record => void (record.is_crg_award = 1));
}

function change({ res, msg }: Answer<30102>, act: (record: Answer<30101>) => void) {
  const record = g.WelfareCtrl.m_curModel.scmd30101Data;
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  if (!record) return;
  act(record);
  g.WelfareCtrl.sendEvent(SIGN_IN_CHANGED_EVT);
}

/** Looks into a box that isn't due yet. */
export function openSignAwaUi(cycle: number, day: number): void {
  g.WelfareCtrl.showViewThen(ViewConst.signInAwardUi, () => g.WelfareCtrl.sendEvent(SIGN_IN_AWARD, cycle, day));
}

/** Whether the player can sign in, take today's reward once more, or open a box. */
export function getSignInRed(): boolean {
  const role = g.RoleCtrl.getRoleInfo();
  const { scmd30101Data: record } = g.WelfareCtrl.m_curModel;
  if (!role || !record) return false;
  return !record.is_sign || !record.is_crg_award && role.every_day_charge > 0 || isBoxDue(record);
}

function isBoxDue({ cont_cycle, cont_days, is_cont_award }: Answer<30101>): boolean {
  return !is_cont_award && g.WelfareCtrl.m_curModel.getSignInListByCycle(signInType.box, cont_cycle).some(({ day }) => day === cont_days);
}
