/** Operations of the idle campaign: the battle against who guards the stage. */
import { tween } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { OUT_FIGHT_HOOK_ID } from '../../../core/lists/GlobalConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { CAMPAIGN_CHALLENGE_EVT } from './HangupConst.ts';
import { keepExperience } from './income.ts';

/** In ms, before the challenge goes out. */
const challengeDelay = 60;

/** The role's level doesn't suffice for the present stage. */
const isLevelShort = () => g.HangupCtrl.m_curModel.getStageLimitLv(g.HangupCtrl.m_curStageId) > g.RoleCtrl.getRoleLv();

// ---- challenging

/** The player wants to fight: he chooses his heroes first. */
export function challageStageBoss(): void {
  const { m_curStageId, m_ischanllaging, m_stageBaseInfo } = g.HangupCtrl;
  if (!g.FightCtrl.gCanFight() || m_ischanllaging || !m_curStageId) return;
  if (m_stageBaseInfo?.pass_all) g.ViewMgr.showTips('全部关卡已挑战成功');
  else if (isLevelShort()) g.ViewMgr.showTips('等级不足，请提升等级！');
  else g.EmbattleCtrl.openEmbattle(embattleType.base, embattleSecType.hangup);
}

/** Challenges with the heroes of the line-up. A second battle, asked for while one is on its way, would be lost. */
export function reqChanllgeStage(): void {
  if (isLevelShort()) return g.ViewMgr.showTips('等级不足，请提升等级！');
  if (g.HangupCtrl.m_ischanllaging || !g.FightCtrl.gCanFight()) return;
  g.HangupCtrl.m_ischanllaging = true;
  enterChallengeBoss();
}

export function enterChallengeBoss(): void {
  tween(g.HangupCtrl).wait(challengeDelay).call(comfirmChallenge);
}

export function comfirmChallenge(): void {
  // The line has dropped, or play has ended meanwhile.
  if (!g.HangupCtrl.m_ischanllaging) return;
  g.HangupCtrl.snMsg(14102);
  keepExperience();
}

/** How it went; the battle itself has come before. */
export function recvChangllageResult({ res, msg, pass_all, next_id }: Answer<14102>): void {
  const ctrl = g.HangupCtrl;
  ctrl.m_ischanllaging = false;
  if (ctrl.m_stageBaseInfo) ctrl.m_stageBaseInfo.pass_all = pass_all;
  if (res === 1) passStage(next_id);
  // A lost battle tells of itself.
  else if (res) g.GlobalCtrl.showErrorMsg(msg);
  ctrl.updateBossAwardRedpoint();
  if (g.ViewMgr.viewIsVisible(ViewConst.hangupUi)) comfirmUpdateChallengeView();
}

/** On to the next stage; after the last one of a chapter the next chapter waits. */
function passStage(next: number) {
  const ctrl = g.HangupCtrl;
  if (next !== ctrl.m_curStageId) return ctrl.updateCurStage(next);
  const following = ctrl.getStageData(next + 1);
  if (following) ctrl.m_needActiveChapterId = following.chapter;
  ctrl.updateStageAward();
}

/** Whoever shows the result of a battle shows how the experience has grown meanwhile. */
export function setFightSuccessInfoExp(info?: { lastCurExp?: number; lastMaxExp?: number }): void {
  const { m_hgCurExp: lastCurExp, m_hgMaxExp: lastMaxExp } = g.HangupCtrl;
  if (info) Object.assign(info, { lastCurExp, lastMaxExp });
}

// ---- what is said of it

/** Tells whether the boss can be challenged, and what is missing. */
export function comfirmUpdateChallengeView(): void {
  const { m_curStageId, m_stageBaseInfo, m_needActiveChapterId } = g.HangupCtrl;
  if (m_curStageId < 1) return;
  const tellView = (isWaiting: boolean, text: string, canChallenge = false, isAllPassed = false) =>
    g.HangupCtrl.sendEvent(CAMPAIGN_CHALLENGE_EVT, isWaiting, text, false, canChallenge, isAllPassed);
  if (m_stageBaseInfo?.pass_all === 1) return tellView(false, '已通关', false, true);
  if (m_needActiveChapterId) return tellView(true, '');
  if (!g.RoleCtrl.getRoleInfo()) return;
  if (isLevelShort()) tellView(false, `${g.HangupCtrl.m_curModel.getStageLimitLv(m_curStageId)}级可挑战`);
  else tellView(false, '', true);
}

/** Whether the player may leave his battle: while the guide is on, not before a certain stage. A tip says which. */
export function checkGuideHookCanOutFight(showTip = true, onlyInBattle = true): boolean {
  if (!g.GameConfig.OPEN_GUIDE || onlyInBattle && !g.EntityMgr.getIsFighting()) return true;
  const heldUntil = Number(g.GlobalCtrl.gConstVByK(OUT_FIGHT_HOOK_ID)) || 0;
  const stage = g.HangupCtrl.getStageData(heldUntil);
  if (!stage || heldUntil < g.HangupCtrl.m_curStageId) return true;
  if (showTip) g.GlobalCtrl.showErrorMsg(`通关${stage.name}可切出战斗，请耐心跟随指引行动哦。`);
  return false;
}
