/** Drawing heroes: what it costs, what comes of it, and when the next draw is free. */
import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import {
  ERecruitType, FAMOUS_ONCE_GOLD, FAMOUS_TEN_GOLD, FRIEND_ONCE_COUNT, FRIEND_TEN_COUNT, RECRUIT_CURRENCIES_EVT, RECRUIT_DRAW_ENDED_EVT,
  RECRUIT_GUARANTEE_EVT, RECRUIT_TEN_COUNT, type RecruitAgainVo, type RecruitType, UPDATE_FREE_VIEW_EVT, UPDATE_POINT_VIEW_EVT,
  UPDATE_RED_POINT_EVT, UPDATE_TEN_RECRUIT_EVT, UPDATE_TIME_VIEW_EVT, VIEW_VISIBLE_EVT,
} from '../../../core/lists/RecruitConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { getTimeFormat } from '../../../core/utils/time.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_GJ_RECRUIT_ID } from '../../../ui/item/PropsConst.ts';

const { war, friend, famous, point } = ERecruitType;

/** The text that says that today's draws are used up. */
const noneLeftToday = 8302;

const tokens = () => g.PropsCtrl.getGoodsNumByBaseId(BASE_ID_GJ_RECRUIT_ID);
const friendship = () => g.RoleCtrl.getRoleInfo()?.energy ?? 0;

// ---- asking for draws

export function reqRecruitInfo(): void {
  g.RecruitCtrl.snMsg(30401);
}

export function freeRecruit(type: RecruitType): void {
  if (g.RecruitCtrl.m_isRecruiting || !reqRecruitHero(type)) return;
  if (type === war) g.RecruitCtrl.m_isFreeWRe = true;
  else g.RecruitCtrl.m_isFreeFRe = true;
}

export function onceRecruit(type: RecruitType): void {
  drawPaid(type, 1);
}

export function tenRecruit(type: RecruitType): void {
  drawPaid(type, RECRUIT_TEN_COUNT);
}

/** Once more what a result has shown. */
export function againRecruit(type: RecruitType, count: number): void {
  if (count === 1 || count === RECRUIT_TEN_COUNT) drawPaid(type, count);
}

/** The kind by which a day limits the draws of a pool. */
const limits: Partial<Record<RecruitType, number>> = { [war]: ECjType.jg1, [friend]: ECjType.jg2, [famous]: ECjType.jg3 };

function isUsedUp(type: RecruitType, count: number): boolean {
  const counter = g.RechargeCtrl.getCjInfo(limits[type] ?? 0);
  const isUp = !!counter && counter.cur + count > counter.max;
  if (isUp) g.RecruitCtrl.shLang(noneLeftToday);
  return isUp;
}

function drawPaid(type: RecruitType, count: number) {
  const { m_isRecruiting, m_recruitBaseInfo: info } = g.RecruitCtrl;
  if (m_isRecruiting || !info) return;
  if (type === war && info.war_item_count < count) return g.ViewMgr.showTips('招募令不够');
  if (type === friend && friendship() < FRIEND_ONCE_COUNT * count) return g.ViewMgr.showTips('友情点不够');
  if (type === famous && tokens() < count) {
    // The server decides about ten.
    if (count > 1 || !isUsedUp(type, count)) g.RecruitCtrl.showTips(count);
    return;
  }
  if (!isUsedUp(type, count)) reqRecruitHero(type, count);
}

/** Asks for heroes, unless some of that pool are on their way; answers whether it has asked. */
export function reqRecruitHero(type: RecruitType, times = 1): boolean {
  const ctrl = g.RecruitCtrl;
  if (ctrl.m_recruitStatus.has(type)) {
    g.ViewMgr.showTips('招募正在进行中');
    return false;
  }
  ctrl.werePointsFull = arePointsFull();
  ctrl.snMsg(30402, { type, times });
  ctrl.m_recruitStatus.add(type);
  ctrl.m_isRecruiting = true;
  g.ChatCtrl.displayChatView(false);
  ctrl.sendEvent(RECRUIT_DRAW_ENDED_EVT, false);
  return true;
}

/** The draw has ended, one way or the other: the next one may begin. */
export function resetReStatus(): void {
  const ctrl = g.RecruitCtrl;
  ctrl.m_isRecruiting = ctrl.m_isFreeWRe = ctrl.m_isFreeFRe = false;
  ctrl.m_recruitStatus.clear();
  g.ChatCtrl.displayChatView(true);
  ctrl.sendEvent(RECRUIT_DRAW_ENDED_EVT, true);
}

export function setIsRecruiting(isRecruiting: boolean): void {
  g.RecruitCtrl.m_isRecruiting = isRecruiting;
}

// ---- answers

export function recvRecruitInfo(answer: Answer<30401>): void {
  const { next_war_time, next_famous_time } = answer;
  g.RecruitCtrl.m_recruitBaseInfo = { ...answer, next_war_time: next_war_time * 1000, next_famous_time: next_famous_time * 1000 };
  countDown('war', next_war_time);
  countDown('famous', next_famous_time);
  if (g.ViewMgr.viewIsVisible(ViewConst.recruitMainUi)) updateRecruitBase();
  updateRedPoint();
}

export function recvRecruitHero(answer: Answer<30402>): void {
  const { res, msg, change_list, flag, init_left_times } = answer;
  const ctrl = g.RecruitCtrl;
  const type = answer.type as RecruitType;
  // Too late, or nobody has asked for it.
  if (!ctrl.m_recruitStatus.delete(type) || !ctrl.m_recruitBaseInfo) return resetReStatus();
  if (!res) {
    ctrl.tellFailure(msg);
    return resetReStatus();
  }
  const again = settle(type, answer);
  Object.assign(ctrl.m_recruitBaseInfo, { flag, init_left_times });
  updateRecruitPoint();
  const show = () => ctrl.showGainHeroEffect(ViewConst.recruitEffectUi, change_list, again);
  const isGathering = ctrl.isHeroPageShown && !g.ViewMgr.viewIsVisible(ViewConst.recruitEffectUi) && type !== war;
  if (type === point) {
    ctrl.closeView(ViewConst.recruitPointUi);
    if (isGathering) ctrl.sendEvent(VIEW_VISIBLE_EVT, false);
    show();
  } else if (isGathering) {
    ctrl.sendEvent(VIEW_VISIBLE_EVT, false, show);
  } else {
    show();
  }
  updateRedPoint();
  updateMustImage();
}

/** Takes over what a draw has cost, and says what the same would cost now. */
function settle(recruitType: RecruitType, { change_list: { length: count }, next_war_time, next_famous_time }: Answer<30402>): RecruitAgainVo {
  const ctrl = g.RecruitCtrl;
  const info = ctrl.m_recruitBaseInfo!;
  const again = { count, recruitType, isPoint: recruitType === point, needCount: count, haveCount: 0, iconPath: '' };
  if (recruitType === war) {
    if (ctrl.m_isFreeWRe) useFree('war', next_war_time);
    else info.war_item_count -= count;
    ctrl.m_isFreeWRe = false;
    Object.assign(again, { haveCount: info.war_item_count, iconPath: 'tubiao_19' });
  } else if (recruitType === famous) {
    if (ctrl.m_isFreeFRe) useFree('famous', next_famous_time);
    ctrl.m_isFreeFRe = false;
    info.famous_item_count = tokens();
    const isGold = info.famous_item_count < count;
    const gold = { needCount: count === RECRUIT_TEN_COUNT ? FAMOUS_TEN_GOLD : FAMOUS_ONCE_GOLD, haveCount: g.RoleCtrl.getRoleInfo()?.gold ?? 0 };
    Object.assign(again, isGold ? { ...gold, iconPath: 'tubiao_2' } : { haveCount: info.famous_item_count, iconPath: 'tubiao_20' });
    updateTenRecruitView();
  } else if (recruitType === friend) {
    Object.assign(again, { needCount: count * FRIEND_ONCE_COUNT, haveCount: friendship(), iconPath: 'tubiao_10' });
  }
  updateCurrenyView();
  return again;
}

// ---- free draws

function useFree(pool: 'war' | 'famous', next: number) {
  const info = g.RecruitCtrl.m_recruitBaseInfo!;
  info[`free_${pool}`] = 0;
  info[`next_${pool}_time`] = next * 1000;
  countDown(pool, next);
  updateFreeCountView();
}

/** So many seconds until the next one. */
function countDown(pool: 'war' | 'famous', seconds: number) {
  const countdown = g.RecruitCtrl.untilFree[pool];
  countdown.stop();
  if (seconds > 0) countdown.start(g.NetMgr.getTime() + seconds, left => pass(pool, left));
}

function pass(pool: 'war' | 'famous', left: number) {
  const info = g.RecruitCtrl.m_recruitBaseInfo!;
  info[`next_${pool}_time`] = left * 1000;
  if (!left) {
    info[`free_${pool}`] = 1;
    updateFreeCountView();
    updateRedPoint();
  }
  updateRemainTimeView();
}

// ---- what the page shows

export function updateRecruitBase(): void {
  updateFreeCountView();
  updateRemainTimeView();
  updateCurrenyView();
  updateRecruitPoint();
  updateTenRecruitView();
  updateMustImage();
}

export function updateFreeCountView(): void {
  const { free_war, free_famous, famous_item_count } = g.RecruitCtrl.m_recruitBaseInfo ?? {};
  g.RecruitCtrl.sendEvent(UPDATE_FREE_VIEW_EVT, !!free_war, !!free_famous, !free_famous && !famous_item_count);
}

export function updateRemainTimeView(): void {
  const { next_war_time = 0, next_famous_time = 0 } = g.RecruitCtrl.m_recruitBaseInfo ?? {};
  const text = (time: number) => `${getTimeFormat(Math.ceil(time / 1000))}后免费`;
  g.RecruitCtrl.sendEvent(UPDATE_TIME_VIEW_EVT, text(next_war_time), next_famous_time ? text(next_famous_time) : '本次免费');
}

export function updateCurrenyView(): void {
  const { war_item_count = 0, famous_item_count = 0 } = g.RecruitCtrl.m_recruitBaseInfo ?? {};
  g.RecruitCtrl.sendEvent(RECRUIT_CURRENCIES_EVT, war_item_count, friendship(), famous_item_count);
}

/** Answers whether there are as many recruit points as there can be. */
export function updateRecruitPoint(): boolean {
  const { call_score = 0, call_score_max = 0 } = g.RoleCtrl.getRoleInfo() ?? {};
  g.RecruitCtrl.sendEvent(UPDATE_POINT_VIEW_EVT, call_score, call_score_max);
  return call_score >= call_score_max;
}

export function updateTenRecruitView(): void {
  g.RecruitCtrl.sendEvent(UPDATE_TEN_RECRUIT_EVT, (g.RecruitCtrl.m_recruitBaseInfo?.famous_item_count ?? 0) < RECRUIT_TEN_COUNT);
}

export function updateMustImage(): void {
  const { flag = 0, init_left_times = 0 } = g.RecruitCtrl.m_recruitBaseInfo ?? {};
  g.RecruitCtrl.sendEvent(RECRUIT_GUARANTEE_EVT, !flag, init_left_times);
}

export function updateRedPoint(): void {
  if (g.RecruitCtrl.m_recruitBaseInfo) g.RecruitCtrl.sendEvent(UPDATE_RED_POINT_EVT);
}

// ---- badges

export function isHasFreeRecruit(): boolean {
  return g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.RECRUIT) && !!g.RecruitCtrl.m_recruitBaseInfo?.free_famous;
}

export function isHasTenRecruit(): boolean {
  return tokens() >= RECRUIT_TEN_COUNT;
}

export function isEnoughFriendRecruit(count: number): boolean {
  return friendship() >= (count === 1 ? FRIEND_ONCE_COUNT : FRIEND_TEN_COUNT);
}

export function isEnoughFamousRecruit(count: number): boolean {
  return tokens() >= (count === 1 ? 1 : RECRUIT_TEN_COUNT);
}

function arePointsFull(): boolean {
  const { call_score = 0, call_score_max = 0 } = g.RoleCtrl.getRoleInfo() ?? {};
  return call_score_max > 0 && call_score >= call_score_max;
}

/** The recruit points suffice for a rare hero, and count. */
export function checkRecruitPointRed(): boolean {
  return arePointsFull() && (g.RoleCtrl.getRoleInfo()?.money ?? 0) >= g.RecruitCtrl.getCurlModel().getPointNeedCharge();
}
