/** Operations of the presents' controller: packs that can be bought so often in a day, a week or a month, and the free one of each day. */
import { g, tell } from '../../../../core/g.ts';
import { GIFT_PACKS_CHANGED_EVT, MONTH_GIFT_TYPE, WEEK_GIFT_TYPE } from '../../../../core/lists/WelfareConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';

export function send30108(): void {
  g.WelfareCtrl.snMsg(30108);
}

/** Takes the free one. */
export function send30115(): void {
  g.WelfareCtrl.snMsg(30115);
}

export function rv30108(purchases: Answer<30108>): void {
  g.WelfareCtrl.m_curModel.scmd30108Data = purchases;
  tellPurchases();
}

/** One was bought. */
export function rv30109({ res, msg, gift_id, buy_times }: Answer<30109>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const { scmd30108Data: purchases } = g.WelfareCtrl.m_curModel;
  if (!purchases) return;
  notePurchase(purchases.gift_list, gift_id, buy_times);
  tellPurchases();
}

/** The first purchase of a gift counts as one, whatever was told. */
export function notePurchase(gifts: { id: number; buy_times: number }[], id: number, buy_times: number): void {
  const gift = gifts.find(one => one.id === id);
  if (gift) gift.buy_times = buy_times;
  else gifts.push({ id, buy_times: 1 });
}

export function rv30115({ res, msg }: Answer<30115>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const { scmd30108Data: purchases } = g.WelfareCtrl.m_curModel;
  if (!purchases) return;
  purchases.is_reward = 1;
  tellPurchases();
}

/** Packs for who has come far are sold in the hall of activities, whose button hangs on that. */
function tellPurchases() {
  g.WelfareCtrl.sendEvent(GIFT_PACKS_CHANGED_EVT);
  tell('DesenoActivityCtrl', 'getCurlModel')?.checkXianShiActOpen();
}

/** Whether today's free one waits. */
export function dailyGiftRed(): boolean {
  const { m_curModel } = g.WelfareCtrl;
  return m_curModel.dayChargeFlag = m_curModel.scmd30108Data?.is_reward === 0;
}

/** Whether a free pack of the week or of the month waits. */
export function getWelLimitGiftRed(): boolean {
  return getGiftRedByType(WEEK_GIFT_TYPE) || getGiftRedByType(MONTH_GIFT_TYPE);
}

export function getGiftRedByType(type: number): boolean {
  const { m_curModel } = g.WelfareCtrl;
  const { week_cycle = 0, month_cycle = 0 } = m_curModel.scmd30108Data ?? {};
  const packs = m_curModel.getGiftListByType(type, type === WEEK_GIFT_TYPE ? week_cycle : month_cycle) ?? [];
  return packs.some(row => !row.price && row.purchase_time > (m_curModel.getGiftDataById(row.gift_id)?.buy_times ?? 0));
}
