/** What the hall opens above itself. */
import { g } from '../../../../core/g.ts';
import { OPEN_RECRUIT_RULE_EVT, POINT_COUNT, RECRUIT_POINT_DRAW_EVT, type RecruitType } from '../../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';

/** The rules of a pool. */
export function showDesView(type: RecruitType): void {
  g.ViewMgr.showViewThen(ViewConst.recruitDesUi, () => g.RecruitCtrl.sendEvent(OPEN_RECRUIT_RULE_EVT, type));
}

/** The rare heroes that recruit points bring. */
export function showPointView(): void {
  const { call_score = 0, money = 0 } = g.RoleCtrl.getRoleInfo() ?? {};
  const isLocked = money < g.RecruitCtrl.getCurlModel().getPointNeedCharge();
  g.ViewMgr.showViewThen(ViewConst.recruitPointUi, () =>
    g.RecruitCtrl.sendEvent(RECRUIT_POINT_DRAW_EVT, isLocked, !isLocked && call_score >= POINT_COUNT, call_score, money));
}
