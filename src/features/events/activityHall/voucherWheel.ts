/** Operations of the hall's controller: the wheel that pays back more 仙元 than were put in. */
import { g } from '../../../core/g.ts';
import { NOTICE_TYPE } from '../../../core/lists/BackpackConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { tickerTime } from '../../../engine/ticker.ts';
import type { Answer } from '../../../net/schema/index.ts';
import {
  activityIds, VOUCHER_WHEEL_CRYSTALS_EVT, VOUCHER_WHEEL_DRAWN_EVT, VOUCHER_WHEEL_EVT, VOUCHER_WHEEL_WIN_EVT,
} from './DesenoActivityConst.ts';

/** Taps that follow faster are one, in ms. */
const shortest = 200;

export function openVoucherWheelUi(activity: number): void {
  if (!g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activity)) return g.ViewMgr.showTips('活动已结束');
  g.DesenoActivityCtrl.showView(ViewConst.voucherWheelUi, ['voucherWheel.json', 'voucherwheel/zcjb_zcjbBg.jpg'], activity);
}

export function sd19363(activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(19363, { activity_id });
}

/** Sets the wheel in motion. */
export function sd19365(activity_id: number): void {
  if (tickerTime() - g.DesenoActivityCtrl.wheelAskedAt < shortest) return;
  g.DesenoActivityCtrl.wheelAskedAt = tickerTime();
  g.DesenoActivityCtrl.snMsg(19365, { activity_id });
}

export function getVoucherWheelData(activity: number): Answer<19363> | undefined {
  return g.DesenoActivityCtrl.wheels.get(activity);
}

/** Whether a turn was won that the player can pay. */
export function getEoughInvest(activity: number): boolean {
  const wheel = getVoucherWheelData(activity);
  if (!wheel) return false;
  const recharge = g.RechargeCtrl.getCurlModel();
  const next = recharge.getVoucherWheelIdList(wheel.unique_id)[wheel.times];
  return !!next && recharge.getVoucherWheelCount(wheel.unique_id, wheel.crystal) > wheel.times && g.RoleCtrl.getRoleInfo()!.crystal >= next.invest;
}

/** The wheel's button in the city. */
export function updateWheelRed(): void {
  g.CityCtrl.setAcivityBtnRed(EActivityId.voucherwheel, getEoughInvest(activityIds.voucherWheel));
}

/** There is more to put in, or less. */
export function crystalsChanged(): void {
  for (const activity of g.DesenoActivityCtrl.wheels.keys()) tellCrystals(activity);
}

function tellCrystals(activity: number) {
  updateWheelRed();
  g.DesenoActivityCtrl.sendEvent(VOUCHER_WHEEL_CRYSTALS_EVT, activity);
}

export function hearWheel(): void {
  const { DesenoActivityCtrl: hall } = g;
  hall.aNetLit(19363, on19363);
  hall.aNetLit(19364, win => hall.sendEvent(VOUCHER_WHEEL_WIN_EVT, win));
  hall.aNetLit(19365, on19365);
  hall.aNetLit(19366, on19366);
}

function on19363(record: Answer<19363>): void {
  if (record.activity_id <= 0) return;
  g.DesenoActivityCtrl.wheels.set(record.activity_id, record);
  updateWheelRed();
  g.DesenoActivityCtrl.sendEvent(VOUCHER_WHEEL_EVT, record.activity_id);
}

function on19365(draw: Answer<19365>): void {
  if (!draw.res) return g.GlobalCtrl.showErrorMsg(draw.msg);
  const wheel = getVoucherWheelData(draw.activity_id);
  if (!wheel) return;
  wheel.times = draw.times;
  updateWheelRed();
  if (g.ViewMgr.viewIsVisible(ViewConst.voucherWheelUi)) g.DesenoActivityCtrl.sendEvent(VOUCHER_WHEEL_DRAWN_EVT, draw);
  // He has left before it could turn.
  else g.BackpackCtrl.openRewardUi(NOTICE_TYPE.notice_type_19);
}

function on19366({ activity_id, crystal }: Answer<19366>): void {
  const wheel = getVoucherWheelData(activity_id);
  if (!wheel) return;
  wheel.crystal = crystal;
  tellCrystals(activity_id);
}
