/** Operations of the idle campaign: the awards for stages' bosses. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { withRows } from './gains.ts';
import { CAMPAIGN_BOSS_AWARD_TAKEN_EVT, CAMPAIGN_BOSS_AWARDS_EVT, CAMPAIGN_BOSS_BADGE_EVT } from './HangupConst.ts';

/** Notes which are taken, and which wait. */
export function markBossAwards({ reward_ids, cur_id, pass_all }: Answer<14101>): void {
  const { m_gainStageIdGroup: taken, m_ungainStageIdGroup: waiting, m_needActiveChapterId, m_curModel } = g.HangupCtrl;
  for (const { id } of reward_ids) {
    taken.add(id);
    waiting.delete(id);
  }
  const isCurrentPassed = !!m_needActiveChapterId || pass_all === 1;
  for (const { stage_id: id, reward } of Object.values(m_curModel.getBossAwardData() ?? {})) {
    if (reward && !taken.has(id) && (id < cur_id || id === cur_id && isCurrentPassed)) waiting.add(id);
  }
}

/** Further ones can be taken. */
export function recvStageAwardList({ guard_ids }: Answer<14107>): void {
  if (!guard_ids.length) return;
  for (const { id } of guard_ids) g.HangupCtrl.m_ungainStageIdGroup.add(id);
  updateBossAwardRedpoint();
  g.HangupCtrl.updateStageAward();
}

/** Takes the award for a stage. */
export function reqGetStageAwards(id: number): void {
  g.HangupCtrl.snMsg(14104, { id });
}

export function recvGetStageAwards({ res, msg, id, reward_all }: Answer<14104>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const ctrl = g.HangupCtrl;
  if (ctrl.m_stageBaseInfo) ctrl.m_stageBaseInfo.reward_all = reward_all;
  ctrl.m_ungainStageIdGroup.delete(id);
  ctrl.m_gainStageIdGroup.add(id);
  ctrl.sendEvent(CAMPAIGN_BOSS_AWARD_TAKEN_EVT, id);
  updateBossAwardRedpoint();
  ctrl.updateStageAward();
}

/** Tells whether an award waits, or how many stages are left to the next one. */
export function updateBossAwardRedpoint(): void {
  const ctrl = g.HangupCtrl;
  const passed = ctrl.lastPassedStage();
  ctrl.isBossAwardRed = ctrl.m_ungainStageIdGroup.size > 0;
  const isCounted = !ctrl.isBossAwardRed && !!ctrl.m_stageBaseInfo;
  ctrl.sendEvent(CAMPAIGN_BOSS_BADGE_EVT, ctrl.isBossAwardRed, isCounted ? Math.max(0, ctrl.m_curModel.getNextStage(passed) - passed) : 0);
}

export function getIsBossAwardRed(): boolean {
  return g.HangupCtrl.isBossAwardRed;
}

/** Hands the list of awards to its screen. */
export function updateBossView(): void {
  const { m_stageBaseInfo, m_curModel, m_gainStageIdGroup, m_ungainStageIdGroup, lastPassedStage } = g.HangupCtrl;
  if (!m_stageBaseInfo) return;
  const awards = m_curModel.getAllBossAwards(m_gainStageIdGroup, m_ungainStageIdGroup, lastPassedStage()) ?? [];
  g.HangupCtrl.sendEvent(CAMPAIGN_BOSS_AWARDS_EVT, awards.map(award => ({ ...award, itemData: withRows(award.itemData) })));
}
