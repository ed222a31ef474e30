/** Operations of the presents' controller: month cards, which fill with what is recharged, and the growth fund. */
import { g } from '../../../../core/g.ts';
import { GROWTH_FUND_CHANGED_EVT, MONTH_CARDS_CHANGED_EVT } from '../../../../core/lists/WelfareConst.ts';
import { compare } from '../../../../core/utils/sorting.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';

export function send30105(): void {
  g.WelfareCtrl.snMsg(30105);
}

/** Takes what a card pays today. */
export function send30107(card_id: number): void {
  g.WelfareCtrl.snMsg(30107, { card_id });
}

export function rv30105({ card_list }: Answer<30105>): void {
  g.WelfareCtrl.m_curModel.scmd30105Data = { card_list: card_list.sort(compare('card_id')) };
  g.WelfareCtrl.sendEvent(MONTH_CARDS_CHANGED_EVT);
}

/** A card has filled. */
export function rv30106({ res, msg }: Answer<30106>): void {
  if (res === 1) send30105();
  else g.GlobalCtrl.showErrorMsg(msg);
}

export function rv30107({ res, msg, card_id }: Answer<30107>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const card = g.WelfareCtrl.m_curModel.getMonthCardDataById(card_id);
  if (card) card.is_award = 1;
  if (g.WelfareCtrl.m_curModel.scmd30105Data) g.WelfareCtrl.sendEvent(MONTH_CARDS_CHANGED_EVT);
}

/** Whether a card that runs hasn't paid today. */
export function getMonthCardRed(): boolean {
  const cards = g.WelfareCtrl.m_curModel.scmd30105Data?.card_list ?? [];
  return cards.some(({ expire, is_award }) => !is_award && expire >= g.NetMgr.getTime());
}

// ---- the growth fund

export function send30112(): void {
  g.WelfareCtrl.snMsg(30112);
}

/** Takes what a level pays; 0 takes all that are reached. */
export function send30114(fund_id: number): void {
  g.WelfareCtrl.snMsg(30114, { fund_id });
}

export function rv30112(record: Answer<30112>): void {
  g.WelfareCtrl.m_curModel.scmd30112Data = record;
  g.WelfareCtrl.sendEvent(GROWTH_FUND_CHANGED_EVT);
}

/** A grade was bought. */
export function rv30113({ res, msg }: Answer<30113>): void {
  if (res === 1) send30112();
  else g.GlobalCtrl.showErrorMsg(msg);
}

const gradeTaken = '该档位下成长基金已全部领取完毕，成长基金已自动进入下一档，如需继续领取奖励，请重新购买下一档成长基金';

export function rv30114({ res, msg, reward_all }: Answer<30114>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  if (reward_all === 1) g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', isSingle: true, str: gradeTaken });
  send30112();
}

/** Whether a level is reached and not taken. */
export function getGrowUpFundRed(): boolean {
  return !!g.WelfareCtrl.m_curModel.scmd30112Data?.fund_list.some(one => one.is_reach === 1 && !one.is_reward);
}
