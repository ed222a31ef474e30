/** Operations of the events' controller: the popups of the treasure dig, and what is chosen in them. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';
import {
  DIG_PRIZES_ASKED_EVT, DIG_REPLACE_TREASURE_EVT, DIG_RULES_EVT, DIG_TREASURE_OPTIONS_EVT, DIG_TREASURE_TICKED_EVT, type TreasureOption,
} from '../SwingGiftConst.ts';

/** What can be the final treasure of the layer, and which one is. */
export function openSdgcSeUi(options: Answer<19221>['option_list'], chosen: number): void {
  g.SwingGiftCtrl.showViewThen(ViewConst.sdgcSeUi, () => g.SwingGiftCtrl.sendEvent(DIG_TREASURE_OPTIONS_EVT, options, chosen));
}

/** What a layer holds. */
export function openSdgcRewUi(layer: number): void {
  g.SwingGiftCtrl.showViewThen(ViewConst.sdgcRewUi, () => g.SwingGiftCtrl.sendEvent(DIG_PRIZES_ASKED_EVT, layer));
}

/** The rules, and how often each prize comes. */
export function openSdgcTipUi(lower: number, upper: number, run: number): void {
  g.SwingGiftCtrl.showViewThen(ViewConst.sdgcTipUi, () => g.SwingGiftCtrl.sendEvent(DIG_RULES_EVT, lower, upper, run));
}

/** Another treasure in place of the one that was chosen. */
export function openSdgcSeSureUi(treasure: TreasureOption): void {
  g.SwingGiftCtrl.showViewThen(ViewConst.sdgcSureUi, () => g.SwingGiftCtrl.sendEvent(DIG_REPLACE_TREASURE_EVT, treasure));
}

/** Where spades are bought. */
export function openSdgcBuyUi(): void {
  if (g.DesenoActivityCtrl.getCurlModel().getActDat(activityIds.treasureDig)) g.SwingGiftCtrl.showView(ViewConst.sdgcBuyUi);
  else g.ViewMgr.showTips('活动已结束');
}

/** A final treasure was ticked: no other one is. */
export function selectBest(id: number): void {
  g.SwingGiftCtrl.sendEvent(DIG_TREASURE_TICKED_EVT, id);
}

/** The player has made up his mind; another choice than before is asked about. */
export function seBestSdgc(treasure: TreasureOption | undefined, chosen: number): void {
  if (!treasure) g.ViewMgr.showTips('请选择终极宝物');
  else if (chosen) openSdgcSeSureUi(treasure);
  else g.SwingGiftCtrl.send19223(treasure.id);
}
