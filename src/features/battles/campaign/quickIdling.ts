/** Operations of the idle campaign: two hours' income at once, some times a day. */
import { g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { withRows } from './gains.ts';
import { QUICK_IDLING_BADGE_EVT, QUICK_IDLING_LEFT_TODAY_EVT, QUICK_IDLING_REWARDS_EVT } from './HangupConst.ts';
import { keepExperience } from './income.ts';
import { quickMinutes } from './yield.ts';

/** From this level on a free one has a badge. */
const badgeLevel = 5;
const surplusQuestion = '当前已有<font color=#448822>[0]/[1]</font>悬赏值，快速作战后，悬赏值溢出部分将会损失，是否继续？';

/** Earns them now, unless bounty points would be lost: then the player is asked. */
export function reqGetWipeoutAwards(): void {
  const { m_stageBaseInfo: info, m_curStageId } = g.HangupCtrl;
  const stage = g.HangupCtrl.getStageData(m_curStageId);
  if (!info || !stage) return;
  if (!info.left_free_count && !info.left_buy_count) return refuseQuickIdling(!!info.is_active);
  const points = g.RoleCtrl.getRoleInfo()?.travel ?? 0;
  const mostPoints = g.TravelCtrl.getCurMaxTravelVal();
  if (stage.pm_info * quickMinutes + points <= mostPoints) return idleQuickly();
  const str = StringUtil.format(surplusQuestion, points, mostPoints);
  g.AlertCtrl.confirm(str, idleQuickly);
}

function idleQuickly() {
  g.HangupCtrl.snMsg(14105);
  keepExperience();
}

/** None is left today. Who could have more by a privilege is shown where. */
function refuseQuickIdling(hasPrivilege: boolean) {
  if (hasPrivilege) return g.ViewMgr.showTips('次数已满！');
  g.HangupCtrl.closeView(ViewConst.hgQuickUi);
  openFeature('RechargeCtrl', 'showRechargeView', tabType.privilegeShop);
}

export function recvWipeoutAwards({ res, msg, left_free_count, left_buy_count, next_cost }: Answer<14105>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const { m_stageBaseInfo } = g.HangupCtrl;
  if (m_stageBaseInfo) Object.assign(m_stageBaseInfo, { left_free_count, left_buy_count, next_cost });
  updateQuickChalllageView();
  updateQuickRedPoint();
}

// ---- what its screen shows

/** What the present stage can bring. */
export function updateQuickBaseView(): void {
  if (!g.HangupCtrl.m_stageBaseInfo) return;
  const rewards = g.HangupCtrl.m_curModel.getStageAllAwardData(g.HangupCtrl.m_curStageId);
  g.HangupCtrl.sendEvent(QUICK_IDLING_REWARDS_EVT, { awardsInfo: rewards ? withRows(rewards) : undefined });
}

/** How often it is left today. */
export function updateQuickChalllageView(): void {
  const { m_stageBaseInfo: info } = g.HangupCtrl;
  if (!info) return;
  const { left_free_count, left_buy_count, next_cost } = info;
  g.HangupCtrl.sendEvent(QUICK_IDLING_LEFT_TODAY_EVT, left_free_count > 0 ? { isFree: true, left_free_count }
    : { isFree: false, left_free_count: 0, content: `${left_buy_count}次`, next_cost, isOver: !left_buy_count });
}

/** A free one waits. */
export function updateQuickRedPoint(): void {
  const ctrl = g.HangupCtrl;
  ctrl.hangupQuickRed = g.RoleCtrl.getRoleLv() >= badgeLevel && (ctrl.m_stageBaseInfo?.left_free_count ?? 0) > 0;
  ctrl.sendEvent(QUICK_IDLING_BADGE_EVT, ctrl.hangupQuickRed);
}
