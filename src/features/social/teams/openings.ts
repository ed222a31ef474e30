/** Operations of the small teams' controller: its windows open. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';

/**
 * These openers pass a ViewConst key to the controller's showView and nothing else, so a window
 * gets no arguments and has to fetch what it shows from the controller itself.
 */
export function openXYApplyUi(): void {
  g.XianYuanCtrl.showView(ViewConst.xianyuanApplyUi);
}

export function openXYCreateUi(): void {
  g.XianYuanCtrl.showView(ViewConst.xianyuanCreateUi);
}

export function openXYInviteUi(): void {
  g.XianYuanCtrl.showView(ViewConst.xianyuanInviteUi);
}

export function openXYChangeNameUi(): void {
  g.XianYuanCtrl.showView(ViewConst.xianyuanChangeNameUi);
}

export function openXYListAlertUi(): void {
  g.XianYuanCtrl.showView(ViewConst.xianyuanListAlertUi);
}

export function openXYHasTeamApplyUi(): void {
  // This key is spelled with a capital Y, unlike its neighbours here, so a case-sensitive search
  // for the others' spelling misses it.
  g.XianYuanCtrl.showView(ViewConst.xianYuanHasTeamApplyUi);
}

export function openXYLevelUi(): void {
  g.XianYuanCtrl.showView(ViewConst.xianyuanLevelUi);
}
