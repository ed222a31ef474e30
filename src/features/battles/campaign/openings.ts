/** Operations of the idle campaign: its screens open and close. */
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { openFeature } from '../../../core/view/openFeature.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { RankType } from '../../contests/rankings/RankConst.ts';
import { CAMPAIGN_INCOME_BONUSES_EVT, HangUpMainIdx } from './HangupConst.ts';
import type { HangupInfoItemVo } from './records.ts';

const open = (name: string, extra?: unknown) => void g.HangupCtrl.showView(name, [], extra);
const close = (name: string) => g.HangupCtrl.closeView(name);

// ---- the campaign itself

export function openHangupUi(): void {
  g.HangupCtrl.showViewThen(ViewConst.hangupUi, exeAfterHangupUi);
}

/** Hands the campaign's screen all that it shows. */
export function exeAfterHangupUi(): void {
  const ctrl = g.HangupCtrl;
  ctrl.updateHgTimeView();
  ctrl.comfirmUpdateChallengeView();
  ctrl.updateQuickRedPoint();
  ctrl.updateHgChapterInfo();
  ctrl.updateStageAward();
  ctrl.updateBossAwardRedpoint();
  ctrl.setAchieveActRed(!!g.AcvCtrl.gHvGainAct());
  ctrl.showTravelRed();
  // A lost battle may have led here.
  g.GlobalCtrl.failChangeCityTabFun();
}

// ---- chapters

export function openChapterView(): void {
  g.HangupCtrl.showViewThen(ViewConst.hgChapterUi, () => g.HangupCtrl.initChapterView());
}

export function closeChapterView(): void {
  close(ViewConst.hgChapterUi);
  g.HangupCtrl.comfirmUpdateChallengeView();
}

/** A new chapter begins: its title is written over everything. */
export function openChapterEffUi(): void {
  open(ViewConst.chapterEffUi);
}

/** Its title has been read: what comes next may lead elsewhere. */
export function closeChapterEffUi(): void {
  closeThenCelebrate(ViewConst.chapterEffUi);
}

// ---- quick idling, and advice for who lacks levels

export function openQuickView(): void {
  if (g.HangupCtrl.ischanllaging) return g.ViewMgr.showTips('正在攻城中');
  g.GuideCtrl.closeGuideUi();
  g.HangupCtrl.showViewThen(ViewConst.hgQuickUi, tellQuickIdling);
}

function tellQuickIdling() {
  g.HangupCtrl.updateQuickBaseView();
  g.HangupCtrl.updateQuickChalllageView();
}

/** From another tab. */
export function openQuickViewOutside(): void {
  g.MainCtrl.selectMainFunc(funcGroup.fight);
  openQuickView();
}

export function closeQuickView(): void {
  closeThenCelebrate(ViewConst.hgQuickUi);
}

export function oepnRecommend(): void {
  g.HangupCtrl.showViewThen(ViewConst.hangupRecommend, tellQuickIdling);
}

export function closeRecommend(): void {
  closeThenCelebrate(ViewConst.hangupRecommend);
}

/** What was earned has been seen. */
export function closeGainView(): void {
  closeThenCelebrate(ViewConst.hgGainUi);
}

/** A new level, or the next guide, has waited for the screen to close. */
function closeThenCelebrate(name: string) {
  close(name);
  g.GuideCtrl.finishOpenRoleLevUi();
}

// ---- income

export function openhgRevenueUi(): void {
  open(ViewConst.hgRevenueUi);
}

export function closehgRevenueUi(): void {
  close(ViewConst.hgRevenueUi);
}

export function openHgRevenueInfoUi(): void {
  open(ViewConst.hgRevenueInfoUi);
}

export function closeHgRevenueInfoUi(): void {
  close(ViewConst.hgRevenueInfoUi);
}

/** Explains what adds to one of the rates. */
export function openHgRevenueJiaChengInfoUi(row?: HangupInfoItemVo): void {
  if (!row) return;
  g.HangupCtrl.showViewThen(ViewConst.hgRevenueJiaChengInfoUi, () => g.HangupCtrl.sendEvent(CAMPAIGN_INCOME_BONUSES_EVT, row));
}

export function closeHgRevenueJiaChengInfoUi(): void {
  close(ViewConst.hgRevenueJiaChengInfoUi);
}

// ---- awards and gifts

export function openBossAwardView(): void {
  g.HangupCtrl.showViewThen(ViewConst.hgBossAwardUi, () => g.HangupCtrl.updateBossView());
}

export function closeBossAwardView(): void {
  close(ViewConst.hgBossAwardUi);
}

export function openHangupHaoLiUi(): void {
  open(ViewConst.hangupHaoLiUi);
}

/** The same at the gifts for teams. */
export function openXYHaoLiUi(): void {
  open(ViewConst.hangupHaoLiUi, HangUpMainIdx.xianYuanHaoLi);
}

export function openXianYuanAwardPreviewUI(): void {
  open(ViewConst.xianYuanAwardPreviewUi);
}

// ---- other features

export function openTravelView(): void {
  openFeature('TravelCtrl', 'openTravelViewWithOut');
}

export function achieveActShow(): void {
  openFeature('AcvCtrl', 'openAcvAct');
}

export function rankShow(): void {
  openFeature('RankCtrl', 'showRankView', RankType.campagin);
}
