/** Sweeps of towers: how many are left, and whether the player pays for more. */
import { g } from '../../../../core/g.ts';
import type { DungeonState } from '../states.ts';

/** Today, with those that were bought. */
export const sweepsLeft = ({ buy_count, day_count, enter_count }: DungeonState): number => Math.max(0, buy_count + day_count - enter_count);

export const purchasesLeft = ({ total_buy_count, buy_count }: DungeonState): number => Math.max(0, total_buy_count - buy_count);

export function askForSweep(price: number, backFun: () => void): void {
  g.AlertCtrl.confirm(`是否消耗<font color='#177a06'>${price}仙玉</font>购买一次扫荡次数?`, backFun);
}
