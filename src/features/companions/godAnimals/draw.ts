/** Operations of the god animals: the draw. */
import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { GOD_ANIMALS_DRAWN_EVT } from './GAConst.ts';
import { itemRowOf } from './growth.ts';
import { getLs } from './lookups.ts';

/** With the privilege. */
const discount = .8;
/** The quality that appears alone. */
const orange = 4;

/** Draws once or ten times, unless the day's draws are used up, or the last one hasn't shown yet what it brings. */
export function send31402(times: number): void {
  if (g.GACtrl.isDrawing) return;
  const counter = g.RechargeCtrl.getCjInfo(ECjType.sxsq);
  if (counter && counter.cur + times > counter.max) return g.GACtrl.shLang(8302);
  g.GACtrl.isDrawing = true;
  g.GACtrl.snMsg(31402, { type: g.GACtrl.selLtType, times });
}

/** What so many draws cost in 仙玉; with the privilege it's less. */
export function searchPrice(times: number): number {
  const { m_curModel, scmd31401Data, selLtType } = g.GACtrl;
  const costs = m_curModel.getGodAnimalLottoLossConfig(selLtType);
  const price = g.PropsCtrl.getRewardVo((times === 1 ? costs?.single_gold_loss : costs?.multi_gold_loss)?.[0])?.quantity ?? 0;
  return Math.round(price * (scmd31401Data?.active === 1 ? discount : 1));
}

/** The page plays it, and ends it by `endDraw`. */
export function recvDrawn(answer: Answer<31402>): void {
  if (!g.GACtrl.isGranted(answer)) return void (g.GACtrl.isDrawing = false);
  g.GACtrl.drawn = answer;
  const { left_free_times, next_free_time, left_buy_times } = answer;
  if (g.GACtrl.scmd31401Data) {
    Object.assign(g.GACtrl.scmd31401Data, { left_free_times, next_free_time, left_buy_times });
    g.GACtrl.setLottoRedStatus(left_free_times > 0);
    g.GACtrl.sendEvent(GOD_ANIMALS_DRAWN_EVT, answer);
  }
  if (!g.ViewMgr.viewIsVisible(ViewConst.gALtUi)) endDraw();
}

/** Shows what the draw has brought, as the page is ready for it, or left: an orange one alone first. */
export function endDraw(): void {
  const { drawn } = g.GACtrl;
  if (!drawn) return;
  g.GACtrl.drawn = undefined;
  g.GACtrl.isDrawing = false;
  const kinds = getLs();
  const best = drawn.item_list.findLast(({ base_id }) => kinds.includes(base_id) && itemRowOf(base_id)?.color === orange);
  if (best) g.GACtrl.showLtRslt(best.base_id);
  else g.BackpackCtrl.showMidAutumnEndReward();
}
