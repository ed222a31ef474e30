/** Operations of the events' controller: purchases of jade bring new players more. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { tabType as rechargeTab } from '../../../core/lists/RechargeConst.ts';
import { tabType as welfareTab } from '../../../core/lists/WelfareConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { isOpen } from './standing.ts';
import { NEW_PLAYER_OFFER_EVT } from './SwingGiftConst.ts';

export function hearOffer(): void {
  const { SwingGiftCtrl: ctrl } = g;
  ctrl.aNetLit(19088, offer => {
    if (isOpen(offer) && offer.end_time > g.NetMgr.getTime()) {
      g.CityCtrl.addAcivityBtn(EActivityId.xrscAct);
      g.CityCtrl.setAcivityBtnTime(EActivityId.xrscAct, offer.end_time);
    } else {
      g.CityCtrl.delAcivityBtn(EActivityId.xrscAct);
    }
    ctrl.sendEvent(NEW_PLAYER_OFFER_EVT, offer);
  });
}

export function sd19088(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19088, { activity_id });
}

export function openXrscActUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.xrscActUi, ['swingGift.json', 'swingGift/xh_bg_xcsc.png']);
}

/** So much in yuan the player has paid at most, and this suits him next. */
const next = [[0, rechargeTab.charge], [10, rechargeTab.dayGift], [97, rechargeTab.privilegeShop]] as const;

/** Leads the player to what he would pay for next; who has paid much gets the packs of the month and the week first. */
export function btnBuy({ activity_id, month_flag, week_flag }: Answer<19088>): void {
  if (g.DesenoActivityCtrl.getCurlModel().getActivityStatus(activity_id) !== activityStatus.open) return g.ViewMgr.showTips('活动已结束');
  const { money } = g.RoleCtrl.getRoleInfo()!;
  const [, tab] = next.find(([most]) => money <= most) ?? [];
  if (tab === undefined && !(month_flag && week_flag)) g.WelfareCtrl.openWelfareUi(welfareTab.xianGouGift);
  else g.RechargeCtrl.showRechargeView(tab ?? rechargeTab.charge);
}
