/** Operations of the events' controller: what new players are offered, and the shop for jade. */
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { isOpen, place } from './standing.ts';
import { EVT1, EVT22 } from './SwingGiftConst.ts';

const jadeShop = 3301;

export function hearOffers(): void {
  const { SwingGiftCtrl: ctrl } = g;
  ctrl.aNetLit(19088, offer => {
    if (isOpen(offer) && offer.end_time > g.NetMgr.getTime()) {
      g.CityCtrl.addAcivityBtn(EActivityId.xrscAct);
      g.CityCtrl.setAcivityBtnTime(EActivityId.xrscAct, offer.end_time);
    } else {
      g.CityCtrl.delAcivityBtn(EActivityId.xrscAct);
    }
    ctrl.sendEvent(EVT22, offer);
  });
  ctrl.aNetLit(19089, shop => {
    if (place(shop, isOpen(shop))) ctrl.sendEvent(EVT1, shop);
  });
  ctrl.aNetLit(19090, bought => {
    if (!ctrl.isGranted(bought)) return;
    sd19089(jadeShop);
    ctrl.closeView(ViewConst.ybShopBuyUi);
  });
}

export function sd19088(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19088, { activity_id });
}
export function sd19089(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19089, { activity_id });
}
export function sd19090(id: number, num = 1): void {
  g.SwingGiftCtrl.snMsg(19090, { id, num });
}
