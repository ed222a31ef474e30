/** Operations of the devil sea's controller: what payments bring during the event, and its packs. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { DEVIL_SEA_PACKS_EVT, DEVIL_SEA_PAYMENT_REWARDED_EVT, DEVIL_SEA_PAYMENTS_EVT } from '../DevilSeaConst.ts';

export function send19378(): void {
  g.DevilSeaCtrl.snMsg(19378);
}

/** Takes the reward of a step. */
export function send19379(id: number): void {
  g.DevilSeaCtrl.snMsg(19379, { id });
}

export function send19380(): void {
  g.DevilSeaCtrl.snMsg(19380);
}

export function rv19378(record: Answer<19378>): void {
  g.DevilSeaCtrl.scmd19378Data = record;
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_PAYMENTS_EVT);
}

export function rv19379({ res, msg, id }: Answer<19379>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  const { scmd19378Data: record } = g.DevilSeaCtrl;
  if (!record) return;
  if (!getChargeAwardStatus(id)) record.ids.push({ id });
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_PAYMENT_REWARDED_EVT);
}

export function rv19380({ buy_list }: Answer<19380>): void {
  g.DevilSeaCtrl.dic19380Data = new Map(buy_list.map(({ gift_id, buy_times }) => [gift_id, buy_times]));
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_PACKS_EVT);
}

/** Whether the reward of a step was taken. */
export const getChargeAwardStatus = (id: number): boolean => !!g.DevilSeaCtrl.scmd19378Data?.ids.some(one => one.id === id);

export const getGiftBuyTimes = (id: number): number => g.DevilSeaCtrl.dic19380Data?.get(id) ?? 0;

/** Nothing is known to be sold out before the server has told of it. */
export function bSellOutState(id: number): boolean {
  const bought = g.DevilSeaCtrl.dic19380Data?.get(id);
  return bought !== undefined && bought >= (g.DevilSeaCtrl.m_curModel.getDevilseaGiftCfgVo(id)?.purchase_times ?? 0);
}
