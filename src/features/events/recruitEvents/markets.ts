/** Operations of the events' controller: goods and packs for money, each a limited number of times. */
import { g } from '../../../core/g.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getModel, isOpen, isReached, place, type Placed, show } from './standing.ts';
import {
  ARTIFACT_PACK_BOUGHT_EVT, ARTIFACT_PACK_EVT, HERO_PACK_BOUGHT_EVT, HERO_PACK_EVT, LIMITED_MARKET_EVT, RARITIES_MARKET_EVT,
  RESTRICTION_PACK_BOUGHT_EVT, RESTRICTION_PACK_EVT, SKIN_PACK_BOUGHT_EVT, SKIN_PACK_EVT,
} from './SwingGiftConst.ts';

/** From these levels on artifacts are at a discount, and packs go with the draw of restrictions. */
const [artifactLevel, restrictionLevel] = [80, 125];

/**
 * Registers what the zone tells of markets and packs. Two markets and the artifact packs are kept
 * in the model, where a purchase corrects the stored count; hero, skin and restriction packs are
 * handed to their page inside the event. Purchases are only heard here, and no request below makes
 * one.
 */
export function hearMarkets(): void {
  const { SwingGiftCtrl: ctrl } = g;

  ctrl.aNetLit(19031, market => {
    // The level is checked before storing, so a market the player hasn't reached leaves the model
    // as it was.
    if (isReached(market)) show(getModel().scmd19031Data = market, false, LIMITED_MARKET_EVT);
  });
  ctrl.aNetLit(19032, goods => countGoods(goods, getModel().scmd19031Data, LIMITED_MARKET_EVT));
  ctrl.aNetLit(19301, market => {
    if (isReached(market)) show(getModel().scmd19301Data = market, false, RARITIES_MARKET_EVT);
  });
  ctrl.aNetLit(19302, goods => countGoods(goods, getModel().scmd19301Data, RARITIES_MARKET_EVT));

  ctrl.aNetLit(19035, packs => isReached(packs) && showPacks(packs, HERO_PACK_EVT));
  // The purchase itself travels with the event, because the model holds no hero packs to correct.
  ctrl.aNetLit(19038, bought => ctrl.isGranted(bought) && ctrl.sendEvent(HERO_PACK_BOUGHT_EVT, bought));
  ctrl.aNetLit(19083, packs => showPacks(packs, SKIN_PACK_EVT));
  ctrl.aNetLit(19084, bought => ctrl.isGranted(bought) && ctrl.sendEvent(SKIN_PACK_BOUGHT_EVT, bought));
  // The level counts inclusively: at 125 the packs are shown, at 124 the answer is dropped.
  ctrl.aNetLit(19091, packs => g.RoleCtrl.getRoleLv() >= restrictionLevel && showPacks(packs, RESTRICTION_PACK_EVT));
  ctrl.aNetLit(19092, bought => ctrl.isGranted(bought) && ctrl.sendEvent(RESTRICTION_PACK_BOUGHT_EVT, bought));

  ctrl.aNetLit(19076, packs => {
    // Storing depends on the event being open, showing on the level. At level 79 the packs of an
    // open event are kept but not shown.
    if (isOpen(packs)) getModel().scmd19076Data = packs;
    if (g.RoleCtrl.getRoleLv() >= artifactLevel) show(packs, false, ARTIFACT_PACK_EVT);
  });
  ctrl.aNetLit(19077, bought => ctrl.isGranted(bought) && countPacks(bought));
}

/**
 * The markets and packs are requested by activity; the answer comes back under the same number to
 * the listener above.
 */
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
  // A purchase can be told before its market is known; there is then no count to correct.
  if (!market) return;
  // The zone sends the number left, which replaces the old one. Nothing is subtracted here, so
  // hearing the same answer twice does no harm.
  for (const goods of market.good_list) if (goods.charge_id === charge_id) goods.left_times = left_times;
  show(market, false, told);
}

/** Packs that only their page keeps. */
function showPacks<Packs extends Placed & { status: number }>(packs: Packs, told: EventWith<[packs: Packs]>) {
  // The packs go along as the event's argument, since they are not stored; a page that isn't
  // listening has to ask again. The type parameter ties the event to the very kind of packs given.
  if (place(packs, isOpen(packs))) g.SwingGiftCtrl.sendEvent(told, packs);
}

function countPacks({ charge_id, buy_times }: Answer<19077>) {
  const { scmd19076Data: packs } = getModel();
  if (!packs) return;
  // This counts purchases made, where a market's goods count those left; again the zone's number
  // replaces the old one.
  for (const pack of packs.list) if (pack.charge_id === charge_id) pack.buy_times = buy_times;
  // Sends the bare event without another show, as a purchase changes neither the time nor the
  // level that decide on the entrance. The page reads the new count from the model.
  g.SwingGiftCtrl.sendEvent(ARTIFACT_PACK_BOUGHT_EVT);
}
