/*
 * Makes the record for a jade's tip from its kind and, if there is one, the owned piece. The
 * piece's level picks the power and tells reached lines from coming ones.
 */
import { g } from '../../../core/g.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import type { ItemRow } from '../../item/PropsCtrl.ts';
import { EYsWType, type WayType } from '../TipsConst.ts';
import type { GearItem } from './items.ts';
import { levelLine, type TipLine } from './words.ts';

export interface JadeTip {
  baseId: number;
  baseDt: ItemRow;
  lev: number;
  ysDt: GearItem | null;
  /** `EYsWType`. */
  wType: WayType;
  /** What it does at each level. */
  descLs: TipLine[];
  power: number;
}

export function gYsTipsDt(baseId: number, ysDt: GearItem | null = null, wType: WayType = EYsWType.normal): JadeTip | null {
  const baseDt = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
  if (!baseDt) return null;
  const lev = g.BackpackCtrl.getExattrVByK(ysDt?.exattr, IEquipAttrType.ysLev);
  const highest = g.HeroCtrl.gYsQhMLev(baseDt.type, baseDt.color);
  // Levels start at 0, so a highest level of 3 means four lookups. Levels without a row give no
  // line, and the others keep their own number for the comparison.
  const descLs = Array.from({ length: highest + 1 }, (_, level) => ({ level, row: g.HeroCtrl.gYsBCfgBy(baseId, level) }))
    .flatMap(({ level, row }) => row ? levelLine(row.desc2, lev >= level) : []);
  return { baseId, baseDt, lev, ysDt, wType, descLs, power: g.HeroCtrl.gYsBCfgBy(baseId, lev)?.fc ?? 0 };
}
