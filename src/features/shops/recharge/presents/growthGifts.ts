/** Operations of the presents' controller: gifts for growing, sold for money on old servers, and for gold on newer ones. */
import { g } from '../../../../core/g.ts';
import { GOLD_GROWTH_GIFTS_CHANGED_EVT, MONEY_GROWTH_GIFTS_CHANGED_EVT } from '../../../../core/lists/WelfareConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { notePurchase } from './giftPacks.ts';

export function send30116(): void {
  g.WelfareCtrl.snMsg(30116);
}

/** Takes one that has no id of its own to be sold by. */
export function send30117(gift_id: number): void {
  g.WelfareCtrl.snMsg(30117, { gift_id });
}

export function rv30116(record: Answer<30116>): void {
  g.WelfareCtrl.m_curModel.scmd30116Data = record;
  tellGrowthGifts();
}

export function rv30117({ res, msg, gift_id, buy_times }: Answer<30117>): void {
  const record = g.WelfareCtrl.m_curModel.scmd30116Data;
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  if (!record) return;
  notePurchase(record.gift_list, gift_id, buy_times);
  tellGrowthGifts();
}

function tellGrowthGifts() {
  const { m_curModel } = g.WelfareCtrl;
  m_curModel.growUpGiftOpenStatus = m_curModel.scmd30116Data!.end_time > g.NetMgr.getTime();
  m_curModel.groupUpGiftFlag = m_curModel.growUpGiftOpenStatus && m_curModel.hasFreeGrowthGift();
  g.WelfareCtrl.sendEvent(MONEY_GROWTH_GIFTS_CHANGED_EVT);
}

// ---- growth gifts for gold

export function send30118(): void {
  g.WelfareCtrl.snMsg(30118);
}

/** Buys one. */
export function send30119(gift_id: number): void {
  g.WelfareCtrl.snMsg(30119, { gift_id });
}

export function rv30118(record: Answer<30118>): void {
  if (!g.RoleCtrl.getRoleInfo()) return;
  g.WelfareCtrl.m_curModel.scmd30118Data = record;
  tellNewGrowthGifts();
}

export function rv30119({ res, msg, gift_id, buy_times }: Answer<30119>): void {
  const record = g.WelfareCtrl.m_curModel.scmd30118Data;
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  if (!record) return;
  notePurchase(record.gift_list, gift_id, buy_times);
  tellNewGrowthGifts();
}

/** A badge tells of them only once in a run of the game. */
function tellNewGrowthGifts() {
  const { m_curModel } = g.WelfareCtrl;
  const { money, gold } = g.RoleCtrl.getRoleInfo()!;
  m_curModel.growUpGiftOpenStatus = true;
  const isAffordable = m_curModel.getGrowGiftList(money)
    .some(row => !m_curModel.getGrowUpGiftNewById(row.gift_id) && money >= row.price && gold >= row.present_price);
  if (m_curModel.init_grow_gift && isAffordable) m_curModel.setGrowUpGiftRed(true);
  m_curModel.init_grow_gift = false;
  g.WelfareCtrl.sendEvent(GOLD_GROWTH_GIFTS_CHANGED_EVT);
}
