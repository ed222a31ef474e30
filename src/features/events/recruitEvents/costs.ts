/** What a draw costs the player now. */
import { g } from '../../../core/g.ts';
import { RECRUIT_TEN_COUNT } from '../../../core/lists/RecruitConst.ts';
import type { DrawRow } from '../halls/DrawTable.ts';

export interface DrawCost {
  isGold: boolean;
  iconPath: string;
  needCount: number;
  haveCount: number;
}

/** Tokens, or gold for who has too few. */
export function costOf(row: DrawRow, times: number, token: number, tokenIcon: string): DrawCost {
  const isTen = times === RECRUIT_TEN_COUNT;
  const [items, gold] = isTen ? [row.multi_item_loss, row.multi_gold_loss] : [row.single_item_loss, row.single_gold_loss];
  const [owned, needed] = [g.PropsCtrl.findGoodsNum(token), items[0].num ?? 0];
  if (owned >= needed) return { isGold: false, iconPath: tokenIcon, needCount: needed, haveCount: owned };
  return { isGold: true, iconPath: 'tubiao_2', needCount: gold[0].num ?? 0, haveCount: g.RoleCtrl.getRoleInfo()?.gold ?? 0 };
}
