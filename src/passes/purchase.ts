import { g } from '../core/g.ts';
import { daySeconds } from '../registry/serverDay.ts';
import { alertType } from '../ui/notices/AlertConst.ts';

/** Who buys so many days before the end, or later, is asked first. */
const short = 6;

/** Buys the paid side of a pass that runs until a moment in seconds; whoever buys late has to say that he means it. */
export function buyPass(chargeId: number, endTime: number): void {
  const left = endTime - g.NetMgr.getTime();
  if (left <= 0) return g.ViewMgr.showTips('活动已结束');
  const days = Math.floor(left / daySeconds);
  const buy = () => g.RechargeCtrl.rechargeMoney(chargeId);
  if (days > short) return buy();
  const str = `活动将于<font color='#448822'> ${days ? `${days} </font>天后` : '今天 </font>后'}结束，是否确认充值？`;
  g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', str, backFun: buy });
}
