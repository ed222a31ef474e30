/** Operations of the events' controller: the pawnshop, which takes what piles up. */
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';
import { isOpen, place } from '../standing.ts';
import { PAWNSHOP_EVT } from '../SwingGiftConst.ts';
import type { YbShopBuy } from './YbShopBuy.ts';

/** What is given for what, and how often. */
export type Exchange = Answer<19089>['list'][number];

export function hearPawnshop(): void {
  const { SwingGiftCtrl: ctrl } = g;
  ctrl.aNetLit(19089, shop => {
    if (place(shop, isOpen(shop))) ctrl.sendEvent(PAWNSHOP_EVT, shop);
  });
  ctrl.aNetLit(19090, bought => {
    if (!ctrl.isGranted(bought)) return;
    sd19089(activityIds.pawnshop);
    closeYbShopBuyUi();
  });
}

export function sd19089(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19089, { activity_id });
}
export function sd19090(id: number, num = 1): void {
  g.SwingGiftCtrl.snMsg(19090, { id, num });
}

/** Asks how often to exchange something; `exchange` does it, and its answer closes the question. */
export function openYbShopBuyUi(offer: Exchange, exchange: (id: number, count: number) => void): void {
  g.SwingGiftCtrl.showViewThen(ViewConst.ybShopBuyUi, view => (view as YbShopBuy).show(offer, exchange));
}
export function closeYbShopBuyUi(): void {
  g.SwingGiftCtrl.closeView(ViewConst.ybShopBuyUi);
}
