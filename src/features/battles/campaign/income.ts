/** Operations of the idle campaign: how long the party has idled, what that earns, and collecting it. */
import { g } from '../../../core/g.ts';
import { SOUND_OBTAINSPIRITSTONES } from '../../../core/lists/LoadConst.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { CAMPAIGN_IDLE_TIME_EVT, CAMPAIGN_INCOME_EVT, getHangupInfoVipKey } from './HangupConst.ts';
import type { HangupInfoItemVo } from './records.ts';
import { idleGains } from './yield.ts';

/** In seconds. */
const mostTime = () => 60 * (g.HangupCtrl.m_stageBaseInfo?.max_minute ?? 0);

// ---- the time

export function getGgTime(): number {
  return g.HangupCtrl.m_hgTime;
}

/** Counts from what the server has told, once a second from now on. */
export function countIdleTime(): void {
  const ctrl = g.HangupCtrl;
  g.Schedule.removeTimesCall(ctrl.calculateHgTimeTimeIndex);
  ctrl.calculateHgTimeTimeIndex = g.Schedule.timesCall(1000, 0, calculateHgTime);
  readIdleTime();
}

/** Another second: of no interest once the time is full. */
export function calculateHgTime(): void {
  if (getGgTime() !== mostTime()) readIdleTime();
}

function readIdleTime() {
  const { m_stageBaseInfo } = g.HangupCtrl;
  const passed = g.NetMgr.getTime() - (m_stageBaseInfo?.last_time ?? 0);
  g.HangupCtrl.m_hgTime = Math.min(Math.max(0, passed), mostTime());
  updateHgTimeView();
}

export function updateHgTimeView(): void {
  const { m_stageBaseInfo, m_hgTime } = g.HangupCtrl;
  if (!m_stageBaseInfo) return;
  const { last_time: lastTime, max_minute } = m_stageBaseInfo;
  g.HangupCtrl.sendEvent(CAMPAIGN_IDLE_TIME_EVT, {
    timeStr: getTimeFormat(m_hgTime), maxTimeStr: getTimeFormat(mostTime()),
    precent: Math.floor(m_hgTime / 60) / max_minute || 0,
    lastTime, maxEndTime: lastTime + mostTime(),
  });
}

// ---- collecting

export function reqGetHangupAwards(): void {
  g.HangupCtrl.snMsg(14103);
  keepExperience();
}

/** The experience from before: bars grow from there to what will come. */
export function keepExperience(): void {
  const role = g.RoleCtrl.getRoleInfo();
  if (role) Object.assign(g.HangupCtrl, { m_hgCurExp: role.exp.dataNum, m_hgMaxExp: role.exp_max.dataNum });
}

/** What was collected comes by itself, as 14106. */
export function recvHangupAwards({ res, msg, last_time }: Answer<14103>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const ctrl = g.HangupCtrl;
  g.ViewMgr.showTips('获取奖励成功');
  g.SoundMgr.playSound(SOUND_OBTAINSPIRITSTONES);
  if (ctrl.m_stageBaseInfo) ctrl.m_stageBaseInfo.last_time = last_time;
  ctrl.m_hgTime = 0;
  updateHgTimeView();
  send14110();
}

/** Asks what collecting would give now. */
export function send14110(): void {
  g.HangupCtrl.snMsg(14110);
}

export function rv14110(preview: Answer<14110>): void {
  g.HangupCtrl.SC14110Data = preview;
  g.HangupCtrl.sendEvent(CAMPAIGN_INCOME_EVT, preview);
}

/** How idling earns, in words. */
export function showRevenueTips(): void {
  g.TipsCtrl.showTipsByNum(9300);
}

// ---- the rates

/** What a minute earns, one row for each thing; with `withNext`, also at the next stage. */
export function getHanupInfoList(withNext = false): HangupInfoItemVo[] {
  const { m_curStageId, m_curModel: model } = g.HangupCtrl;
  const stage = model.getStageData(m_curStageId);
  const next = withNext ? model.getStageData(m_curStageId + 1) : undefined;
  if (!stage) return [];
  const tqAddVal = model.giftBonus;
  return idleGains.map(({ baseId: icon, column }) => {
    const privilege = getHangupInfoVipKey(icon);
    const vipAddVal = privilege ? model.vipBonus(privilege) : 0;
    return { icon, crtVal: stage[column], nextVal: next?.[column] ?? 0, vipAddVal, tqAddVal, hasBuyTq: model.hasGift };
  });
}
