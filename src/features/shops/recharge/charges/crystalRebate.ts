/** Operations of the recharges' controller: what packs of 仙元 bring beside it, while that activity runs. */
import { activityIds } from '../../../events/activityHall/DesenoActivityConst.ts';
import { g, tell } from '../../../../core/g.ts';
import { CRYSTAL_REBATE_EVT } from '../../../../core/lists/RechargeConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';

const activities = () => tell('DesenoActivityCtrl', 'getCurlModel');

export const isRebateOpen = (): boolean => !!activities()?.checkActIsOpen(activityIds.crystalRebate);

/** When it ends, in the server's seconds; 0 without it. */
export const rebateEnd = (): number => activities()?.getActDat(activityIds.crystalRebate)?.close_time ?? 0;

export function send12325(): void {
  g.RechargeCtrl.snMsg(12325);
}

export function rv12325({ charge_list }: Answer<12325>): void {
  g.RechargeCtrl._xianYuanReturnNumDic = new Map(charge_list.map(({ charge_id, times }) => [charge_id, times]));
  g.RechargeCtrl.sendEvent(CRYSTAL_REBATE_EVT);
}

/** How often a pack has brought it. */
export function getXianYuanReturnNum(id: number): number {
  return g.RechargeCtrl._xianYuanReturnNumDic.get(id) ?? 0;
}
