/** Operations of the recharges' controller: a gift for who pays enough while it is offered. */
import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { DOUBLE_GIFT_EVT, EDbgType } from '../../../../core/lists/RechargeConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { int64 } from '../../../../net/int64.ts';
import type { Answer } from '../../../../net/schema/index.ts';

export function sd12310(): void {
  g.RechargeCtrl.snMsg(12310);
}

export function rv12310(gift: Answer<12310>): void {
  g.RechargeCtrl._dbgInfo = gift;
  if (gift.is_show === 1) {
    g.CityCtrl.addAcivityBtn(EActivityId.dbGift);
    g.CityCtrl.setAcivityBtnTime(EActivityId.dbGift, gift.end_time, 'dbGift');
  } else {
    g.CityCtrl.delAcivityBtn(EActivityId.dbGift);
  }
  g.CityCtrl.setAcivityBtnRed(EActivityId.dbGift, gift.status === EDbgType.act);
  if (gift.is_alert === 1) showDbgUi();
  g.RechargeCtrl.sendEvent(DOUBLE_GIFT_EVT, gift);
}

/** Takes it. */
export function sd12311(): void {
  g.RechargeCtrl.snMsg(12311);
}

export function rv12311({ res, msg }: Answer<12311>): void {
  if (res) closeDbgUi();
  else g.GlobalCtrl.showErrorMsg(msg);
}

export function showDbgUi(): void {
  g.RechargeCtrl.showView(ViewConst.dbGiftUi, ['firstCharge.json', 'firstCharge/cz_bg_648.png']);
}

export function closeDbgUi(): void {
  g.RechargeCtrl.closeView(ViewConst.dbGiftUi);
}

/** The screen stands. */
export function exeDbgUi(): void {
  const { _dbgInfo: gift } = g.RechargeCtrl;
  if (gift) g.RechargeCtrl.sendEvent(DOUBLE_GIFT_EVT, gift);
  else sd12310();
}

/** Watches the battle that it is offered with. */
export function watchDbg(): void {
  const { _dbgInfo: gift } = g.RechargeCtrl;
  if (!gift) return;
  g.FightCtrl.showBattle(new int64(0, gift.record_id), showDbgUi);
  closeDbgUi();
}
