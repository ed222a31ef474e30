/** Operations of the beast's controller: the hall, the shop, and the beast's popups. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { openHall } from '../halls/openHall.ts';
import type { EventBatchBuyUi, EventPurchase } from '../halls/shop/EventBatchBuyUi.ts';
import { isOver } from './beast.ts';
import { beastPages } from './pages.ts';

/** Opens the hall; while only the beast's shop is left of a festival, that one. */
export function openPropitiousActivityUi(tab?: number): void {
  if (isOver()) openPropitiousActivityShopMainUi();
  else openHall(g.PropitiousActivityCtrl, ViewConst.propitiousActivityMainUi, beastPages, ['swingGift.json', 'festival.json'], tab);
}

/** Links name a tab. */
export function selectTab(tab: number): void {
  openPropitiousActivityUi(tab);
}

/** What each level of the beast brings. */
export function openPropitiousActivityLevelAwardUi(): void {
  g.PropitiousActivityCtrl.showView(ViewConst.propitiousActivityLevelAwardUi, ['propitiousActivity.json']);
}

/** What guilds' ranks bring. */
export function openPropitiousActivityRankAwardUi(): void {
  g.PropitiousActivityCtrl.showView(ViewConst.propitiousActivityRankAwardUi);
}

export function openPropitiousActivityLuckyBagUi(): void {
  g.PropitiousActivityCtrl.showView(ViewConst.propitiousActivityLuckyBagUi, ['propitiousActivity.json', 'propitiousActivity/xr_bg_xrsc.png']);
}
export function closePropitiousActivityLuckyBagUi(): void {
  g.PropitiousActivityCtrl.closeView(ViewConst.propitiousActivityLuckyBagUi);
}

/** Where the player spends what his gifts have earned him. */
export function openPropitiousActivityShopMainUi(): void {
  if (g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activityIds.luckyBeast)) {
    g.PropitiousActivityCtrl.showView(ViewConst.propitiousActivityShopMain, ['propitiousActivity.json', 'shop.json']);
  } else {
    g.ViewMgr.showTips('活动已结束');
  }
}

export function openShopBatchBuyView(purchase: EventPurchase): void {
  g.PropitiousActivityCtrl.showViewThen(ViewConst.propitiousActivityShopBatchBuyUi, view => (view as EventBatchBuyUi).show(purchase));
}
