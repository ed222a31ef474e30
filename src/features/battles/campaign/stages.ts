/** Operations of the idle campaign: how far the player is on the main line. */
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { CAMPAIGN_STAGE_CHANGED_EVT, CAMPAIGN_STAGE_NAME_EVT, NULL_MAP_ID } from './HangupConst.ts';
import type { StageRow } from './HangupModel.ts';

export function getCurStage(): number {
  return g.HangupCtrl.m_curStageId;
}

export function getStageData(stageId: number): StageRow | undefined {
  return g.HangupCtrl.m_curModel.getStageData(stageId);
}

/** Who guards the present stage; 0 if it isn't known. */
export function getCurStageUnitId(): number {
  return getStageData(getCurStage())?.unit_id ?? 0;
}

/** The stage that was passed last: the present one too, once nothing but a chapter's opening is left to do. */
export function lastPassedStage(): number {
  const { m_curStageId, m_stageBaseInfo, m_needActiveChapterId } = g.HangupCtrl;
  return m_stageBaseInfo?.pass_all || m_needActiveChapterId ? m_curStageId : Math.max(0, m_curStageId - 1);
}

export function reqHangupBaseInfo(): void {
  g.HangupCtrl.snMsg(14101);
}

/** What the server tells of the whole campaign. */
export function takeBaseInfo(info: Answer<14101>): void {
  const ctrl = g.HangupCtrl;
  ctrl.m_stageBaseInfo = info;
  if (info.need_to_active) ctrl.m_needActiveChapterId = info.need_to_active;
  updateCurStage(info.cur_id);
  ctrl.countIdleTime();
  ctrl.markBossAwards(info);
  ctrl.updateQuickRedPoint();
  ctrl.updateBossAwardRedpoint();
  ctrl.updateStageAward();
  if (g.ViewMgr.viewIsVisible(ViewConst.hgQuickUi)) ctrl.updateQuickChalllageView();
  if (g.ViewMgr.viewIsVisible(ViewConst.hgBossAwardUi)) ctrl.updateBossView();
  // Who has missed the answer to his challenge learns here how it went.
  ctrl.comfirmUpdateChallengeView();
}

/** The player stands before another stage: its map shows at once on the campaign's tab, elsewhere when he comes back there. */
export function updateCurStage(stageId: number): void {
  const ctrl = g.HangupCtrl;
  const mapId = ctrl.m_curModel.getStageMapId(stageId);
  if (stageId === ctrl.m_curStageId || mapId === NULL_MAP_ID) return;
  const isShown = g.SceneMgr.isCurMap(mapId);
  ctrl.m_curStageId = stageId;
  ctrl.sendEvent(CAMPAIGN_STAGE_CHANGED_EVT);
  // Modes that have waited for this stage open.
  g.EpncCtrl.chkEpncRed();
  g.GlobalCtrl.updateFightSpeed();
  updateHgChapterInfo();
  if (isShown) ctrl.updateStageAward();
  else if (g.MainCtrl.isCurFunc(funcGroup.fight)) g.SceneMgr.enterOpenScene(mapId, stageId);
}

/** Tells the name of the present stage. */
export function updateHgChapterInfo(): void {
  const stageId = getCurStage();
  if (stageId) g.HangupCtrl.sendEvent(CAMPAIGN_STAGE_NAME_EVT, g.HangupCtrl.m_curModel.getStageName(stageId));
}
