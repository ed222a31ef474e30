/** Operations of the festivals' controller: treasures that are drawn, and the shop where what falls out is spent. */
import { g } from '../../../core/g.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import { isOpen, light, place } from '../recruitEvents/standing.ts';
import { E2, SCMD_19055, SCMD_19056, SCMD_19058, SCMD_19059 } from './MidAutumnActivityConst.ts';

const getModel = () => g.MidAutumnActivityCtrl.getCurlModel();

/**
 * Registers the answers about draws and about the shop. Each full answer is stored first; the
 * smaller ones that follow are merged into it, and are dropped while it is absent.
 */
export function hearTreasures(): void {
  const { MidAutumnActivityCtrl: ctrl } = g;

  ctrl.aNetLit(19055, draws => {
    getModel().scmd19055Data = draws;
    if (place(draws, draws.status > 0, isOpen(draws) && draws.left_free_times > 0)) ctrl.sendEvent(SCMD_19055);
    // Sent whatever place has decided, because the day's count is kept apart from this record.
    sdDhmbCjEvt();
  });
  ctrl.aNetLit(19056, answer => {
    // Cleared before the checks, so that a refused draw also lets the next one through.
    ctrl.m_isReqing = false;
    const { scmd19055Data: draws } = getModel();
    if (!ctrl.isGranted(answer) || !draws) return;
    const { left_free_times, next_free_time, left_red_times, left_orange_times, cur_stage, stage_list } = answer;
    // Only these six fields are replaced; the rest of the record, such as its status, stays as
    // 19055 brought it.
    Object.assign(draws, { left_free_times, next_free_time, left_red_times, left_orange_times, cur_stage, stage_list });
    light(draws, left_free_times > 0);
    ctrl.sendEvent(SCMD_19056, answer);
  });

  ctrl.aNetLit(19058, bought => {
    getModel().scmd19058Data = bought;
    ctrl.sendEvent(SCMD_19058);
  });
  ctrl.aNetLit(19059, ({ shop_id, num, ...taken }) => {
    const { scmd19058Data: bought } = getModel();
    if (!ctrl.isGranted(taken) || !bought) return;
    // The number replaces the old one and isn't added to it: with 1 noted for an article and 2 in
    // the answer, 2 is kept, not 3.
    bought.buy_list = [...bought.buy_list.filter(one => one.shop_id !== shop_id), { shop_id, num }];
    ctrl.sendEvent(SCMD_19059, shop_id);
  });
}

export function send19055(activity_id: number): void {
  g.MidAutumnActivityCtrl.snMsg(19055, { activity_id });
}

/** Draws once or ten times, unless a draw is under way. */
export function send19056(times: number): void {
  const { MidAutumnActivityCtrl: ctrl } = g;
  if (ctrl.m_isReqing) return g.GlobalCtrl.showErrorMsg('抽奖正在进行中');
  // Set before the message leaves, so a second tap that comes ahead of the answer is refused
  // above.
  ctrl.m_isReqing = true;
  ctrl.snMsg(19056, { times });
}

export function send19058(): void {
  g.MidAutumnActivityCtrl.snMsg(19058);
}

export function send19059(shop_id: number, num: number): void {
  g.MidAutumnActivityCtrl.snMsg(19059, { shop_id, num });
}

/** The draws that today allows have changed. */
export function sdDhmbCjEvt(): void {
  // There may be no counter for this kind of draw yet; then no event is sent.
  const today = g.RechargeCtrl.getCjInfo(ECjType.dhmb);
  if (today) g.MidAutumnActivityCtrl.sendEvent(E2, today);
}
