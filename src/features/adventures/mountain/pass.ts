/** Operations of the mountain's controller: its battle pass, which counts what was found. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { buyPass, saleOf } from '../../goals/passes/purchase.ts';
import { isDue, type PassStep, stepsOf } from '../../goals/passes/steps.ts';
import {
  MOUNTAIN_PASS_BADGE_EVT, MOUNTAIN_PASS_CHANGED_EVT, MOUNTAIN_PASS_EVT, MOUNTAIN_PASS_SALE_EVT, MOUNTAIN_PASS_STEPS_EVT,
} from './YsEctConst.ts';

type Taken = Answer<20111>['count_award'];

/** A term of the pass, as the zone tells it. */
export interface MountainPass {
  id: number;
  /** Above 0: the paid side was bought. */
  isAdv: number;
  eTime: number;
  /** 1 while it runs. */
  status: number;
  /** So much was found. */
  num: number;
  countAward: Taken;
}

// ---- its screens

export function opZlUi(): void {
  g.YsEctCtrl.showView(ViewConst.ysEctZlUi, ['gradeZL.json', 'ysEct/jzsBg.jpg']);
}

/** The screen has been created. */
export function exeZlUi(): void {
  send20110();
}

/** Offers the paid side. */
export function sActiveUi(): void {
  const { zlInfo } = g.YsEctCtrl;
  const sale = zlInfo && saleOf(zlInfo.id, g.YsEctCtrl.m_curModel.gZlinfo(zlInfo.id), g.YsEctCtrl.gLang(7738));
  if (sale) g.YsEctCtrl.showViewThen(ViewConst.ysEctAdvUi, () => g.YsEctCtrl.sendEvent(MOUNTAIN_PASS_SALE_EVT, sale), ['zhanling.json']);
}

export function cYsAdvBuy(): void {
  const { zlInfo } = g.YsEctCtrl;
  const row = zlInfo && g.YsEctCtrl.m_curModel.gZlinfo(zlInfo.id);
  if (row && !zlInfo.isAdv) buyPass(row.charge_id, zlInfo.eTime);
}

// ---- the zone

export function send20110(): void {
  g.YsEctCtrl.snMsg(20110);
}

/** Takes what a threshold brings. */
export function send20112(count: number): void {
  g.YsEctCtrl.snMsg(20112, { count });
}

export function rv20110({ res, msg, id, is_adv: isAdv, end_time: eTime, status, count: num, count_award: countAward }: Answer<20110>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const pass: MountainPass = { id, isAdv, eTime, status, num, countAward };
  g.YsEctCtrl.zlInfo = pass;
  g.YsEctCtrl.ectBsDt ??= { isPrge: false, prgeTime: 0, isFree: false, isOpZl: false, isTopZl: false, isZLR: false, oreLs: [] };
  Object.assign(g.YsEctCtrl.ectBsDt, passFlags());
  g.YsEctCtrl.sendEvent(MOUNTAIN_PASS_CHANGED_EVT, g.YsEctCtrl.ectBsDt);
  g.YsEctCtrl.sendEvent(MOUNTAIN_PASS_EVT, pass);
  g.YsEctCtrl.sendEvent(MOUNTAIN_PASS_STEPS_EVT, gZlRwLs());
  cZlRed();
}

/** What else was taken. */
export function rv20111({ count_award }: Answer<20111>): void {
  const { zlInfo } = g.YsEctCtrl;
  if (!zlInfo) return;
  zlInfo.countAward = count_award;
  g.YsEctCtrl.sendEvent(MOUNTAIN_PASS_STEPS_EVT, gZlRwLs());
  cZlRed();
}

/** Whether it runs, and whether its paid side was bought. */
export function passFlags(): { isOpZl: boolean; isTopZl: boolean } {
  const { status = 0, isAdv = 0 } = g.YsEctCtrl.zlInfo ?? {};
  return { isOpZl: status === 1, isTopZl: isAdv > 0 };
}

// ---- the thresholds

/** Those of the term, and how the player stands to each. */
export function gZlRwLs(): PassStep[] {
  const { zlInfo } = g.YsEctCtrl;
  if (!zlInfo) return [];
  const { id, isAdv: isUpgrade, status, num: value, countAward } = zlInfo;
  return stepsOf(g.YsEctCtrl.m_curModel.gZlRward(id), { status, value, isUpgrade }, num => countAward.find(({ count }) => count === num));
}

/** Its badge: one that has ended lights none. */
function cZlRed() {
  const isRunning = (g.YsEctCtrl.zlInfo?.eTime ?? 0) > g.NetMgr.getTime();
  const isRed = isRunning && gZlRwLs().some(isDue);
  g.YsEctCtrl.zlRed = isRed;
  if (g.YsEctCtrl.ectBsDt) g.YsEctCtrl.ectBsDt.isZLR = isRed;
  g.YsEctCtrl.sendEvent(MOUNTAIN_PASS_BADGE_EVT, isRed);
  g.YsEctCtrl.updateRed();
}
