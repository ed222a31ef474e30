/** Operations of the recharges' controller: what packs of 仙元 bring beside it, while that activity runs. */
import { g, tell } from '../core/g.ts';
import { EVT_UPDATE_XIANYUAN_RETURN_INFO } from '../core/lists/RechargeConst.ts';
import type { Answer } from '../net/schema/index.ts';

/** Its id among the activities. */
const rebateActivity = 5101;

/** What is asked of the model of activities. */
interface Activities {
  checkActIsOpen(id: number): boolean;
  getActDat(id: number): { close_time: number } | undefined;
}

const activities = () => tell('DesenoActivityCtrl', 'getCurlModel') as Activities | undefined;

export const isRebateOpen = (): boolean => !!activities()?.checkActIsOpen(rebateActivity);

/** When it ends, in the server's seconds; 0 without it. */
export const rebateEnd = (): number => activities()?.getActDat(rebateActivity)?.close_time ?? 0;

export function send12325(): void {
  g.RechargeCtrl.snMsg(12325);
}

export function rv12325({ charge_list }: Answer<12325>): void {
  g.RechargeCtrl._xianYuanReturnNumDic = new Map(charge_list.map(({ charge_id, times }) => [charge_id, times]));
  g.RechargeCtrl.sendEvent(EVT_UPDATE_XIANYUAN_RETURN_INFO);
}

/** How often a pack has brought it. */
export function getXianYuanReturnNum(id: number): number {
  return g.RechargeCtrl._xianYuanReturnNumDic.get(id) ?? 0;
}
