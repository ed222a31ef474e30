import { g } from '../../../core/g.ts';
import { daySeconds } from '../../../core/utils/serverDay.ts';
import type { PassSale } from './PassSaleUi.ts';
import { rewardsOf } from './steps.ts';

/** Who buys so many days before the end, or later, is asked first. */
const short = 6;

/** A term as tables have it: the charge of its paid side, and what that brings in all, and the free one. */
export interface TermRow {
  charge_id: number;
  buy_preview: string[];
  preview: string[];
}

/** What is said to who may buy the paid side; nothing while it isn't for sale. */
export function saleOf(id: number, row: TermRow | undefined, desc: string): PassSale | undefined {
  const product = row && g.GlobalCtrl.getCurlModel().getChargeData(row.charge_id);
  return product && {
    id, gradeGoods: rewardsOf(row.buy_preview), normalGoods: rewardsOf(row.preview), desc, chargeId: row.charge_id, money: product.price,
    bgName: 'gradeZL/dj_bg_jinjie.png',
  };
}

/** Buys the paid side of a pass that runs until a moment in seconds; whoever buys late has to say that he means it. */
export function buyPass(chargeId: number, endTime: number): void {
  const left = endTime - g.NetMgr.getTime();
  if (left <= 0) return g.ViewMgr.showTips('活动已结束');
  const days = Math.floor(left / daySeconds);
  const buy = () => g.RechargeCtrl.rechargeMoney(chargeId);
  if (days > short) return buy();
  const str = `活动将于<font color='#448822'> ${days ? `${days} </font>天后` : '今天 </font>后'}结束，是否确认充值？`;
  g.AlertCtrl.confirm(str, buy);
}
