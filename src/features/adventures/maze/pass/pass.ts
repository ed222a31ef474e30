/** Operations of the maze's controller: its battle pass, which counts finished cells. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { buyPass, saleOf } from '../../../goals/passes/purchase.ts';
import { isDue, type PassStep, stepsOf } from '../../../goals/passes/steps.ts';
import {
  MAZE_PASS_BADGE_EVT, MAZE_PASS_CHANGED_EVT, MAZE_PASS_EVT, MAZE_PASS_SALE_EVT, MAZE_PASS_STEPS_EVT, type MzZlVo,
} from '../MzConst.ts';

// ---- its screens

export function opZlUi(): void {
  g.MzCtrl.showView(ViewConst.mazeZlUi, ['gradeZL.json', 'maze/mazeZlBg.jpg']);
}

/** The screen has been created. */
export function exeZlUi(): void {
  sd20230();
}

export function cZlUi(): void {
  g.MzCtrl.closeView(ViewConst.mazeZlUi);
}

/** Offers the paid side. */
export function sActiveUi(): void {
  const { zlInfo, m_curModel: model } = g.MzCtrl;
  const sale = zlInfo && saleOf(zlInfo.id, model.gZlinfo(zlInfo.id), g.MzCtrl.gLang(7722));
  if (sale) g.MzCtrl.showViewThen(ViewConst.mazeZlAdvUi, () => g.MzCtrl.sendEvent(MAZE_PASS_SALE_EVT, sale), ['zhanling.json']);
}

export function cMzAdvBuy(): void {
  const { zlInfo, m_curModel: model } = g.MzCtrl;
  const row = zlInfo && model.gZlinfo(zlInfo.id);
  if (row && !zlInfo.isAdv) buyPass(row.charge_id, zlInfo.eTime);
}

// ---- the zone

export function sd20230(): void {
  g.MzCtrl.snMsg(20230);
}

/** Takes what a threshold brings. */
export function sd20232(exp: number): void {
  g.MzCtrl.snMsg(20232, { exp });
}

export function rd20230({ id, is_adv: isAdv, end_time: eTime, status, exp: num, count_award: countAward }: Answer<20230>): void {
  const pass: MzZlVo = { id, isAdv, eTime, status, num, countAward };
  g.MzCtrl.zlInfo = pass;
  if (g.MzCtrl.baseDt) Object.assign(g.MzCtrl.baseDt, passFlags());
  g.MzCtrl.sendEvent(MAZE_PASS_CHANGED_EVT, g.MzCtrl.baseDt);
  g.MzCtrl.sendEvent(MAZE_PASS_EVT, pass);
  g.MzCtrl.sendEvent(MAZE_PASS_STEPS_EVT, gZlRwLs());
  cZlRed();
}

/** What else was taken. */
export function rd20231({ exp_award }: Answer<20231>): void {
  const { zlInfo } = g.MzCtrl;
  if (!zlInfo) return;
  zlInfo.countAward = exp_award;
  g.MzCtrl.sendEvent(MAZE_PASS_STEPS_EVT, gZlRwLs());
  cZlRed();
}

/** Whether it runs, whether its paid side was bought, and whether a reward waits. */
export function passFlags(): { isOpZl: boolean; isTopZl: boolean; isZLR: boolean } {
  const { zlInfo, zlRed } = g.MzCtrl;
  return { isOpZl: zlInfo?.status === 1, isTopZl: (zlInfo?.isAdv ?? 0) > 0, isZLR: zlRed };
}

// ---- the thresholds

/** Those of the term, and how the player stands to each. */
export function gZlRwLs(): PassStep[] {
  const { zlInfo, m_curModel: model } = g.MzCtrl;
  if (!zlInfo) return [];
  const { id, isAdv: isUpgrade, status, num: value, countAward } = zlInfo;
  const rows = model.gZlRward().filter(({ term_id }) => term_id === `${id}`).map(({ value: num, ...row }) => ({ num, ...row }));
  return stepsOf(rows, { status, value, isUpgrade }, num => countAward.find(({ exp }) => exp === num));
}

/** Its badge: one that has ended lights none. */
export function cZlRed(): void {
  const { MzCtrl } = g;
  if (!MzCtrl.zlInfo) return;
  MzCtrl.zlRed = MzCtrl.zlInfo.eTime > g.NetMgr.getTime() && gZlRwLs().some(isDue);
  if (MzCtrl.baseDt) MzCtrl.baseDt.isZLR = MzCtrl.zlRed;
  MzCtrl.sendEvent(MAZE_PASS_BADGE_EVT, MzCtrl.zlRed);
  MzCtrl.updateRed();
}
