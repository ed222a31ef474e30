/** Operations of the recharges' controller: whoever sells something hands its row of the charge table to `rechargeMoney`. */
import { g } from '../../../core/g.ts';
import { chcargeCofShopType, RECHARGE_BONUSES_USED_EVT } from '../../../core/lists/RechargeConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { getTimer } from '../../../engine/ticker.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { YUAN_JING_BASE_ID } from '../../../ui/item/PropsConst.ts';

/** Buys a row of the charge table: a free one at once, others for 仙元, if these cover the price, else for money. */
export function rechargeMoney(id: number): void {
  const row = g.GlobalCtrl.getCurlModel().getChargeData(id);
  if (!row) return g.GlobalCtrl.showErrorMsg(`充值配置没配, id:${id}`);
  if (!row.price) return send12323(id);
  const isCrystalPack = Number(row.type) === chcargeCofShopType.yuanJing;
  if (!isCrystalPack && g.PropsCtrl.getGoodsNumByBaseId(YUAN_JING_BASE_ID) >= row.price) openSpecialGiftBuyUi(id);
  else realRechargeMoney(id);
}

/** Hands it to the channel; our own edition has the zone do as if it were paid. */
export function realRechargeMoney(id: number): void {
  const { lastChargeTime, chargeDelayTime } = g.RechargeCtrl;
  const now = getTimer();
  const rest = chargeDelayTime - (now - lastChargeTime);
  if (lastChargeTime && rest > 0) return g.GlobalCtrl.showErrorMsg(`${Math.ceil(rest / 1000)}秒内无法充值`);
  if (g.PlatformMgr.isOutside()) g.PlatformMgr.pay(id);
  else g.GmCtrl.send10110Msg(`模拟后台充值 ${id}`);
  g.RechargeCtrl.lastChargeTime = now;
}

// ---- for 仙元, or for nothing

export function openSpecialGiftBuyUi(id: number): void {
  g.RechargeCtrl.showView(ViewConst.specialGiftBuyUi, [], { id });
}

export function closeSpecialGiftBuyUi(): void {
  g.RechargeCtrl.closeView(ViewConst.specialGiftBuyUi);
}

/** Takes a free gift, or pays for one with 仙元. */
export function send12323(gift_id: number): void {
  g.RechargeCtrl.snMsg(12323, { gift_id });
}

/** What it has brought comes by itself. */
export function rv12323({ res, msg }: Answer<12323>): void {
  if (!res) g.GlobalCtrl.showErrorMsg(msg);
}

// ---- the first pack of each kind brings more

export function reqRechargeGiftStatus(): void {
  g.RechargeCtrl.snMsg(12406);
}

export function recvRechargeGiftStatus({ reward_list }: Answer<12406>): void {
  g.RechargeCtrl.m_rechargeGifts = Object.fromEntries(reward_list.map(({ id }) => [id, true]));
  updateRechargeGift();
}

/** Tells those packs that no longer do. */
export function updateRechargeGift(): void {
  g.RechargeCtrl.sendEvent(RECHARGE_BONUSES_USED_EVT, g.RechargeCtrl.m_rechargeGifts);
}

/** Whether the first one of a pack is bought. */
export function getIsRechargeGift(id: number): boolean {
  return !!g.RechargeCtrl.m_rechargeGifts[id];
}
