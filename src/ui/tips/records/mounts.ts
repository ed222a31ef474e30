/*
 * Makes the record for a mount's tip from its kind and, if there is one, the owned piece. The
 * stars decide which skills count as reached; the level is only passed on.
 */
import { g } from '../../../core/g.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import type { ItemRow } from '../../item/PropsCtrl.ts';
import { EYsWType, type WayType } from '../TipsConst.ts';
import type { GearItem } from './items.ts';
import { levelLine, type TipLine } from './words.ts';

export interface MountTip {
  baseId: number;
  baseDt: ItemRow;
  lev: number;
  /**
   * Undefined when there is no owned mount, which differs from an owned one with 0 stars.
   */
  star?: number;
  hrsDt: GearItem | null;
  wType: WayType;
  /** The skill of each star. */
  descLs: TipLine[];
  /** What it is good at. */
  strType?: string;
}

export function gHrsTipsDt(baseId: number, hrsDt: GearItem | null = null, wType: WayType = EYsWType.normal): MountTip | null {
  const baseDt = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
  if (!baseDt) return null;
  const value = (kind: number) => g.BackpackCtrl.getExattrVByK(hrsDt?.exattr, kind);
  const star = value(IEquipAttrType.hrsStar);
  // Stars run from 0 up to the highest, so the first skill counts as reached even without an owned
  // mount.
  const descLs = Array.from({ length: g.HeroCtrl.gHrsMaxStar() + 1 }, (_, one) => ({ one, row: g.HeroCtrl.gHrsTlCfg(baseId, one) }))
    .flatMap(({ one, row }) => row ? levelLine(`【${row.star}星技能】${row.skill_desc}`, star >= one) : []);
  return {
    baseId, baseDt, lev: value(IEquipAttrType.hrsLv), star: hrsDt ? star : undefined, hrsDt, wType, descLs,
    strType: g.HeroCtrl.getCurlModel().gHrsBsCfg(baseId)?.type,
  };
}
