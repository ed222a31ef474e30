import { g } from '../../../core/g.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import { spiritAttributesKey, spiritLevelKey } from '../../../core/lists/HeroConst.ts';
import { tipsType, type WayType } from '../TipsConst.ts';
import type { ItemRow } from '../../item/PropsCtrl.ts';
import type { GearItem } from './items.ts';
import { attributeText } from './words.ts';

/** A seal of another player says so, and knows how far that one has come in the camp towers. */
export interface SealItem extends GearItem {
  notMy?: boolean;
}

/** What strengthening, or refining, has made of a seal. */
export interface SealAttributes {
  /** 1: strengthening, 2: refining. */
  type: number;
  lev: number;
  max_lev: number;
  attrList: { string: string; value: number }[];
}

/** An attribute of a seal's spirit, and how many floors of the camp towers it takes before it counts. */
export interface SpiritAttribute {
  key: number;
  value: number;
  index: number;
  isActivate?: boolean;
  activateLev?: number;
}

export interface SealTip {
  base_id: number;
  sealData: SealItem;
  hero_id?: number;
  pos?: number;
  jl_lev: number;
  streng_lev: number;
  /** Whether the player's seals have spirits yet; what follows is known only then. */
  opMg: boolean;
  mgLev?: number;
  mgMaxLev?: number;
  country_pass_sum?: number;
  mgAttrLs?: SpiritAttribute[];
  arrtList: SealAttributes[];
  tips_type: WayType;
}

export function getSealTipsData(
  seal: SealItem | null | undefined, tips_type: WayType = tipsType.normal, _worn?: readonly SealItem[] | null,
): SealTip | null {
  const role = g.RoleCtrl.getRoleInfo();
  if (!seal || !role) return null;
  const { base_id, hero_id, pos, exattr } = seal;
  const limits = g.HeroCtrl.getSealInfoDataByBaseId(base_id);
  const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
  if (!limits || !row) return null;
  const streng_lev = g.BackpackCtrl.getExattrVByK(exattr, IEquipAttrType.sealStren);
  const jl_lev = g.BackpackCtrl.getExattrVByK(exattr, IEquipAttrType.sealRefine);
  const opMg = role.lev >= g.GlobalCtrl.gConstVByK(spiritLevelKey);
  return {
    base_id, sealData: seal, hero_id, pos, jl_lev, streng_lev, opMg, tips_type,
    ...opMg ? spiritOf(seal, row.color) : undefined,
    arrtList: [
      group(1, streng_lev, limits.max_lev, g.HeroCtrl.getSealStrengAttr(base_id, streng_lev), row),
      group(2, jl_lev, limits.max_refine_lev, g.HeroCtrl.getSealJlAttr(base_id, jl_lev)),
    ],
  };
}

function spiritOf(seal: SealItem, color: number) {
  const mgLev = g.BackpackCtrl.getExattrVByK(seal.exattr, IEquipAttrType.mgLev);
  const country_pass_sum = seal.notMy
    ? g.BackpackCtrl.getExattrVByK(seal.exattr, IEquipAttrType.passNum)
    : g.RoleCtrl.getRoleInfo()!.country_pass_sum;
  const granted = g.HeroCtrl.gMgJhDt(g.GlobalCtrl.gConstVByK(spiritAttributesKey), color);
  const attributes = g.HeroCtrl.getAttrLs(g.HeroCtrl.getMgLevDt(color, mgLev)?.attr, granted?.attr);
  const mgAttrLs = attributes.map(({ key, value }, place): SpiritAttribute => {
    const activation = g.HeroCtrl.cActivate(key, color, country_pass_sum);
    return { key, value, index: place + 1, isActivate: activation?.activate, activateLev: activation?.lev };
  });
  return { mgLev, mgMaxLev: g.HeroCtrl.gMgMaxLev(color), country_pass_sum, mgAttrLs };
}

/** With the seal's row its own attributes count too. */
function group(type: number, lev: number, max_lev: number, gained: { key: number; value: number }[] | null, own?: ItemRow): SealAttributes {
  const attrList = (gained ?? []).map(one => {
    const value = one.value + Math.trunc(own?.attr[one.key] ?? 0);
    return { string: attributeText(one.key, value), value };
  });
  return { type, lev, max_lev, attrList };
}
