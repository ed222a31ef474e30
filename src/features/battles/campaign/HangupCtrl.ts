import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { joined } from '../../../core/utils/join.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { taskReport } from '../../entrance/platform/StatisticsMgr.ts';
import * as badges from './badges.ts';
import * as bossAwards from './bossAwards.ts';
import * as challenge from './challenge.ts';
import * as chapters from './chapters.ts';
import * as gains from './gains.ts';
import { HangupModel } from './HangupModel.ts';
import * as income from './income.ts';
import * as openings from './openings.ts';
import * as openingTasks from './openingTasks.ts';
import * as party from './party.ts';
import * as quickIdling from './quickIdling.ts';
import type { OpeningTasks, Reward } from './records.ts';
import * as stageGifts from './stageGifts.ts';
import * as stages from './stages.ts';

/**
 * The idle campaign: how far the player is on the main line, what idling earns, and what passing stages brings. The party's fights
 * on the map are a show: the server knows nothing of them.
 */
export class HangupCtrl extends joined(
  CtrlBase<HangupModel>,
  badges,
  bossAwards,
  challenge,
  chapters,
  gains,
  income,
  openings,
  openingTasks,
  party,
  quickIdling,
  stageGifts,
  stages,
) {
  override m_curModel = new HangupModel();
  /** What the server has told of the campaign; later answers change parts of it. None until then. */
  m_stageBaseInfo?: Answer<14101> & { reward_all?: number };
  private curStageId = 0;
  /** The chapter that waits to be opened; 0 if none does. */
  m_needActiveChapterId = 0;

  // ---- income

  /** How long the party has idled, in seconds, and the timer that counts on. */
  m_hgTime = 0;
  calculateHgTimeTimeIndex = 0;
  /** What collecting would have given when the server was asked last. */
  SC14110Data?: Answer<14110>;
  /** The role's experience, and what its level took, when something was asked for that may raise them. */
  m_hgCurExp = 0;
  m_hgMaxExp = 0;
  /** The gains whose icons are to fly. */
  tvlItms: Reward[] = [];
  hangupQuickRed = false;

  // ---- the challenge, awards and gifts

  /** The boss is challenged, and the server hasn't answered yet. */
  m_ischanllaging = false;
  /** The stages whose boss awards are taken, and those whose awards wait. */
  m_gainStageIdGroup = new Set<number>();
  m_ungainStageIdGroup = new Set<number>();
  isBossAwardRed = false;
  /** All gifts for stages are taken. */
  zzhlIsGetAll = false;
  _ogDt?: OpeningTasks;
  /** The badges that other features have here (`EHgRedType`). */
  m_redGroup = [false, false, false, false, false];

  // ---- the party on the map

  private isPaused = false;
  /** The clearing to which the party goes next. */
  crtFightMonsterIndex = 0;
  /** The party goes on to its next fight. */
  canPrepare = true;
  /** The first answer has come: from now on the operator is told of new stages. */
  private canReport = false;

  override regNetLit(): void {
    this.aNetLit(14101, this.recvHangupBaseInfo);
    this.aNetLit(14102, this.recvChangllageResult);
    this.aNetLit(14103, this.recvHangupAwards);
    this.aNetLit(14104, this.recvGetStageAwards);
    this.aNetLit(14105, this.recvWipeoutAwards);
    this.aNetLit(14106, this.updateGainView);
    this.aNetLit(14107, this.recvStageAwardList);
    this.aNetLit(14108, this.recvActiveChapterResult);
    this.aNetLit(14109, this.rv14109);
    this.aNetLit(14110, this.rv14110);
    this.aNetLit(14120, this.rv14120);
    this.aNetLit(14121, this.rv14121);
  }

  override registerRed(): void {
    this.registerBadges();
  }

  override reqDataBeforeEnter(): void {
    this.reqHangupBaseInfo();
    this.send14110();
    this.sd14120();
  }

  /** The stage to beat next; 0 until it is known. */
  get m_curStageId(): number {
    return this.curStageId;
  }
  set m_curStageId(stageId: number) {
    if (stageId === this.curStageId) return;
    this.curStageId = stageId;
    if (this.canReport) g.StatisticsMgr.reportTask(stageId, taskReport.stage);
    this.idlePreloadMapRes();
  }

  /** A battle shows: the party leaves the map meanwhile, and nothing of that is drawn. */
  get pauseHangUp(): boolean {
    return this.isPaused;
  }
  set pauseHangUp(isPaused: boolean) {
    if (isPaused === this.isPaused) return;
    this.isPaused = isPaused;
    const { sceneMap } = g.GameWorld.m_openSceneNode!;
    if (sceneMap) sceneMap.visible = !isPaused;
    if (isPaused) this.finishHangupFight();
    else this.updateMajorBornPos(true);
  }

  get ischanllaging(): boolean {
    return this.m_ischanllaging;
  }

  private recvHangupBaseInfo(info: Answer<14101>) {
    this.takeBaseInfo(info);
    this.canReport = true;
  }

  // ---- the line drops, and stands again

  /** Another free quick idling. */
  override newDay(): void {
    this.reqHangupBaseInfo();
  }

  override startAutoConnect(): void {
    g.EntityMgr.finishHangupFight();
    g.EntityMgr.majorStopMove();
  }

  override finishAutoConnect(): void {
    // Whatever was under way is answered by what the server tells now.
    this.m_ischanllaging = false;
    this.updateMajorBornPos();
    if (this.m_curStageId) this.prepareMoveMonsPoint();
  }

  override clearCtrlState(): void {
    g.Schedule.removeTimesCall(this.calculateHgTimeTimeIndex);
    this.finishHangupFight();
    g.SceneMgr.resetOpenMapStatus();
    this.canReport = false;
    this.m_curStageId = 0;
    Object.assign(this, {
      m_stageBaseInfo: undefined, SC14110Data: undefined, _ogDt: undefined,
      m_needActiveChapterId: 0, m_hgTime: 0, m_hgCurExp: 0, m_hgMaxExp: 0, tvlItms: [],
      m_ischanllaging: false, hangupQuickRed: false, isBossAwardRed: false, zzhlIsGetAll: false,
      m_gainStageIdGroup: new Set(), m_ungainStageIdGroup: new Set(), m_redGroup: this.m_redGroup.map(() => false),
    });
  }
}
