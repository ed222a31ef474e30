/** What the screens of magic weapons say about a star. */
import { getMagicWeaponStarStr, getMagicWeaponStarStr1 } from '../../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import type { MagicWeaponStarRow } from './operations/MagicWeaponTables.ts';

/** What it adds to the book, and how many heroes can wear it by then; as markup. */
export function gainOfStar({ star, manual_num, wear }: MagicWeaponStarRow, green: string): string {
  return `【${getMagicWeaponStarStr(star)}】宝鉴值${HtmlUtil.color(`+${manual_num}`, green)}，穿戴修士${HtmlUtil.color(`+${wear}`, green)}`;
}

/** What it does for who wears it. */
export function effectOfStar({ star, talent_desc }: MagicWeaponStarRow): string {
  return `【${getMagicWeaponStarStr1(star)}】：${talent_desc}`;
}
