/** Operations of the idle campaign: its badges, and those that other features have here. */
import { g } from '../../../core/g.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import {
  CAMPAIGN_ACHIEVEMENT_BADGE_EVT, CAMPAIGN_BOSS_BADGE_EVT, CAMPAIGN_BOUNTY_BADGE_EVT, CAMPAIGN_OTHER_BADGES_EVT, EHgRedType,
  QUICK_IDLING_BADGE_EVT, STAGE_GIFTS_CHANGED_EVT,
} from './HangupConst.ts';

export function registerBadges(): void {
  const after = (name: EventWith) => [{ name, target: g.HangupCtrl.m_curModel }];
  g.RedMgr.register(RedType.HangupUi_gainHg_red, { childs: [RedType.HgRevenueUi_quick_red] });
  g.RedMgr.register(RedType.HgRevenueUi_quick_red, {
    redFunc: getHangupQuickRed, events: after(QUICK_IDLING_BADGE_EVT), funOpenId: FunOpenType.QUICK_BATTLE,
  });
  g.RedMgr.register(RedType.HangupUi_bossAward_red, {
    redFunc: () => g.HangupCtrl.getIsBossAwardRed(), events: after(CAMPAIGN_BOSS_BADGE_EVT),
  });
  const gifts = g.HangupCtrl.m_curModel.getExtAdwData().map(row => row.stage_id);
  for (const stageId of gifts) {
    g.RedMgr.register(RedType.HangupHaoLiUIRed + stageId, {
      redFunc: () => g.HangupCtrl.checkCanRewardByStageId(stageId), events: after(STAGE_GIFTS_CHANGED_EVT),
    });
  }
  g.RedMgr.register(RedType.HangupHaoLiUIRed, { childs: gifts.map(stageId => RedType.HangupHaoLiUIRed + stageId) });
}

export function getHangupQuickRed(): boolean {
  return g.FunOpenCtrl.check(FunOpenType.QUICK_BATTLE, false) && g.HangupCtrl.hangupQuickRed;
}

// ---- those of other features

/** `index` is one of `EHgRedType`. */
export function setHgRedVisible(index: number, isRed: boolean): void {
  g.HangupCtrl.m_redGroup[index] = isRed;
  g.HangupCtrl.sendEvent(CAMPAIGN_OTHER_BADGES_EVT);
}

export function checkHgRed(): boolean {
  return g.HangupCtrl.m_redGroup.includes(true);
}

/** A bounty waits. */
export function setTravelRed(isRed: boolean): void {
  setHgRedVisible(EHgRedType.travel, isRed);
  g.HangupCtrl.sendEvent(CAMPAIGN_BOUNTY_BADGE_EVT, isRed);
}

export function showTravelRed(): void {
  setTravelRed(g.TravelCtrl.TrlRed);
}

/** An achievement waits. */
export function setAchieveActRed(isRed: boolean): void {
  g.HangupCtrl.sendEvent(CAMPAIGN_ACHIEVEMENT_BADGE_EVT, isRed);
}
