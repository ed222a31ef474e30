/** Operations of the events' controller: layers of cells to dig in, each with a final treasure to choose. */
import { g } from '../../../../core/g.ts';
import { shopType } from '../../../../core/lists/ShopConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { findGoodsNum } from '../../../../ui/item/owned.ts';
import { BASE_ID_SDGC } from '../../../../ui/item/PropsConst.ts';
import { getModel, place } from '../standing.ts';
import {
  DIG_BOARD_EVT, DIG_CELL_DUG_EVT, DIG_FINAL_TREASURE_CHOSEN_EVT, DIG_LAYER_ENTERED_EVT, DIG_LAYER_PRIZES_EVT, DIG_PRIZE_LIST_EVT,
  DIG_SPADE_PRICES_EVT, DIG_SPADES_CHANGED_EVT, TREASURE_DIG_EVT,
} from '../SwingGiftConst.ts';

/** The goods of the market that are spades. */
const shovels = 701002;

export function hearTreasureDig(): void {
  const { SwingGiftCtrl: ctrl } = g;
  ctrl.aNetLit(19221, dig => {
    getModel().scmd19221Data = dig;
    // What is over can be looked at.
    if (place(dig, dig.status > 0)) ctrl.sendEvent(TREASURE_DIG_EVT, dig);
  });
  ctrl.aNetLit(19222, board => {
    const { option_list, treasure_list, final_id } = board;
    if (change({ option_list, treasure_list, final_id })) ctrl.sendEvent(DIG_BOARD_EVT, board);
  });
  ctrl.aNetLit(19223, chosen => {
    if (!ctrl.isGranted(chosen)) return;
    ctrl.closeView(ViewConst.sdgcSeUi);
    const option_list = chosen.option_list.map(one => ({ ...one, selected: Number(one.id === chosen.id) }));
    if (change({ option_list, final_id: chosen.id })) ctrl.sendEvent(DIG_FINAL_TREASURE_CHOSEN_EVT, chosen);
  });
  ctrl.aNetLit(19224, dug => {
    if (!ctrl.isGranted(dug)) return stopDigging();
    const { scmd19221Data: dig } = getModel();
    const { can_enter_next, index, item_id, num } = dug;
    if (!dig) return;
    change({ can_enter_next, cur_layer_times: dig.cur_layer_times + 1 });
    const cell = dig.treasure_list.find(one => one.index === index);
    if (cell) Object.assign(cell, { status: 1, item_id, num });
    // Who has left meanwhile sees no spade.
    if (getModel().hasEventListener(DIG_CELL_DUG_EVT)) ctrl.sendEvent(DIG_CELL_DUG_EVT, dug);
    else showDug();
  });
  ctrl.aNetLit(19225, next => {
    if (!ctrl.isGranted(next)) return;
    send19222();
    if (change({ layer: next.nex_layer, cur_layer_times: 0, final_id: 0, can_enter_next: 0 })) ctrl.sendEvent(DIG_LAYER_ENTERED_EVT, next.nex_layer);
  });
  ctrl.aNetLit(19226, prizes => ctrl.sendEvent(DIG_LAYER_PRIZES_EVT, prizes));
  ctrl.aNetLit(19227, bought => void ctrl.isGranted(bought));
  ctrl.aNetLit(19228, prizes => ctrl.sendEvent(DIG_PRIZE_LIST_EVT, prizes));
  ctrl.aNetLit(19232, prices => ctrl.sendEvent(DIG_SPADE_PRICES_EVT, prices));
}

/** What is known of it changes; answers whether anything is known. */
function change(news: Partial<Answer<19221>>): boolean {
  const { scmd19221Data: dig } = getModel();
  if (dig) Object.assign(dig, news);
  return !!dig;
}

export function send19221(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19221, { activity_id });
}
export function send19222(): void {
  g.SwingGiftCtrl.snMsg(19222);
}
/** Chooses the final treasure. */
export function send19223(id: number): void {
  g.SwingGiftCtrl.snMsg(19223, { id });
}

/** Digs a cell, unless another one is just being dug. */
export function send19224(index: number): void {
  const { SwingGiftCtrl: ctrl } = g;
  if (ctrl.scooping) return;
  if (!findGoodsNum(BASE_ID_SDGC)) return ctrl.openSdgcBuyUi();
  ctrl.scooping = true;
  ctrl.snMsg(19224, { index });
}

export function stopDigging(): void {
  g.SwingGiftCtrl.scooping = false;
}

/** What the last one has brought is the player's: the next one can be dug. */
export function showDug(): void {
  g.BackpackCtrl.showSdgcEndReward();
  stopDigging();
}

/** Goes on to the next layer. */
export function send19225(): void {
  g.SwingGiftCtrl.snMsg(19225);
}
/** What the layers from one to another hold. */
export function send19226(layer_lower: number, layer_upper: number): void {
  g.SwingGiftCtrl.snMsg(19226, { layer_lower, layer_upper });
}
/** Buys what digging costs; and asks for its prices. */
export function send19227(num: number): void {
  g.SwingGiftCtrl.snMsg(19227, { num });
}
export function send19232(): void {
  g.SwingGiftCtrl.snMsg(19232);
}

/** The market sells spades too. */
export function addCurreny(): void {
  g.ShopCtrl.openQuickBuyView(shovels, shopType.Disabled);
}

/** The player may have more of what digging costs, or fewer. */
export function updateCost(): void {
  g.SwingGiftCtrl.sendEvent(DIG_SPADES_CHANGED_EVT);
}
