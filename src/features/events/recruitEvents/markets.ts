/** Operations of the events' controller: goods and packs for money, each a limited number of times. */
import { g } from '../../../core/g.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getModel, isOpen, isReached, place, type Placed, show } from './standing.ts';
import {
  SCMD_19031, SCMD_19035, SCMD_19038, SCMD_19076, SCMD_19077, SCMD_19083, SCMD_19084, SCMD_19091, SCMD_19092, SCMD_19301,
} from './SwingGiftConst.ts';

/** From these levels on artifacts are at a discount, and packs go with the draw of restrictions. */
const [artifactLevel, restrictionLevel] = [80, 125];

export function hearMarkets(): void {
  const { SwingGiftCtrl: ctrl } = g;

  ctrl.aNetLit(19031, market => {
    if (isReached(market)) show(getModel().scmd19031Data = market, false, SCMD_19031);
  });
  ctrl.aNetLit(19032, goods => countGoods(goods, getModel().scmd19031Data, SCMD_19031));
  ctrl.aNetLit(19301, market => {
    if (isReached(market)) show(getModel().scmd19301Data = market, false, SCMD_19301);
  });
  ctrl.aNetLit(19302, goods => countGoods(goods, getModel().scmd19301Data, SCMD_19301));

  ctrl.aNetLit(19035, packs => isReached(packs) && showPacks(packs, SCMD_19035));
  ctrl.aNetLit(19038, bought => ctrl.isGranted(bought) && ctrl.sendEvent(SCMD_19038, bought));
  ctrl.aNetLit(19083, packs => showPacks(packs, SCMD_19083));
  ctrl.aNetLit(19084, bought => ctrl.isGranted(bought) && ctrl.sendEvent(SCMD_19084, bought));
  ctrl.aNetLit(19091, packs => g.RoleCtrl.getRoleLv() >= restrictionLevel && showPacks(packs, SCMD_19091));
  ctrl.aNetLit(19092, bought => ctrl.isGranted(bought) && ctrl.sendEvent(SCMD_19092, bought));

  ctrl.aNetLit(19076, packs => {
    if (isOpen(packs)) getModel().scmd19076Data = packs;
    if (g.RoleCtrl.getRoleLv() >= artifactLevel) show(packs, false, SCMD_19076);
  });
  ctrl.aNetLit(19077, bought => ctrl.isGranted(bought) && countPacks(bought));
}

export function send19031(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19031, { activity_id });
}
export function send19301(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19301, { activity_id });
}
export function send19035(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19035, { activity_id });
}
export function send19076(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19076, { activity_id });
}
export function send19083(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19083, { activity_id });
}
export function send19091(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19091, { activity_id });
}

/** Something was bought in a market. */
function countGoods({ charge_id, left_times }: Answer<19032>, market: Answer<19031> | undefined, told: EventWith<[]>) {
  if (!market) return;
  for (const goods of market.good_list) if (goods.charge_id === charge_id) goods.left_times = left_times;
  show(market, false, told);
}

/** Packs that only their page keeps. */
function showPacks<Packs extends Placed & { status: number }>(packs: Packs, told: EventWith<[packs: Packs]>) {
  if (place(packs, isOpen(packs))) g.SwingGiftCtrl.sendEvent(told, packs);
}

function countPacks({ charge_id, buy_times }: Answer<19077>) {
  const { scmd19076Data: packs } = getModel();
  if (!packs) return;
  for (const pack of packs.list) if (pack.charge_id === charge_id) pack.buy_times = buy_times;
  g.SwingGiftCtrl.sendEvent(SCMD_19077);
}
