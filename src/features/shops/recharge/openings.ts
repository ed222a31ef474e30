/** Operations of the recharges' controller: the hall where money is spent. */
import { g } from '../../../core/g.ts';
import { NEW_SERVER_GIFTS_EVT, NEW_SERVER_GIFTS_OPEN_EVT, tabType } from '../../../core/lists/RechargeConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { getXfzgIsOpen } from './charges/newServerGifts.ts';
import { reqRechargeGiftStatus } from './payments.ts';

/** Opens the hall at one of its tabs; at the first where that one isn't open. */
export function showRechargeView(tab: number = tabType.charge): void {
  if (g.GameConfig.wxAudit) return;
  g.RechargeCtrl.m_curModel.m_cur_select_index = tab;
  g.RechargeCtrl.showView(ViewConst.rechargeHallUi, ['recharge3.json', 'recharge4.json', 'welfare.json', 'recharge/cz_5.jpg'], tab);
  if (tab === tabType.charge) reqRechargeGiftStatus();
}

export function sRecharge(): void {
  showRechargeView(getXfzgIsOpen() ? tabType.type4 : tabType.charge);
}

/** The hall stands. */
export function exeRcgUi(): void {
  const { xfzgBsDt: offer } = g.RechargeCtrl;
  if (offer?.isOpen) g.RechargeCtrl.sendEvent(NEW_SERVER_GIFTS_EVT, offer);
  g.RechargeCtrl.sendEvent(NEW_SERVER_GIFTS_OPEN_EVT, getXfzgIsOpen());
}

/** The gifts of the theme that runs; the city's button tells by its id which one was tapped. */
export function openThemeGiftUi(button: number): void {
  g.RechargeCtrl.showView(ViewConst.themeGiftUi, ['timeActivity.json', 'timeActivity/ztzg_bg_3.png', 'timeActivity/ztzg_bg_4.png'], button);
}
