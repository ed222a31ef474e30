/** Magic weapons as the player has collected them: what each has reached, and whether it, a resonance or the book can go on. */
import { g } from '../../../../core/g.ts';
import { printER } from '../../../../core/log/Logger.ts';
import { type AttributeMap, magicWeaponAllAttrNameArr } from '../../../../core/role/AttrNameConst.ts';
import { tables } from '../../hero/kinds/tables.ts';
import type { MagicWeaponResonanceRow, MagicWeaponStarRow } from './MagicWeaponTables.ts';
import { type WeaponCost, weaponCosts } from './costs.ts';

/** The stars of a magic weapon; -1 before it is activated. */
export function getMagicWeaponStar(baseId: number): number {
  return g.HeroCtrl.magicWeaponDic.get(baseId) ?? -1;
}

/** The same of a resonance. */
export function getMagicWeaponResonnanceStar(groupId: number): number {
  return g.HeroCtrl.magicWeaponResonanceDic.get(groupId) ?? -1;
}

// ---- what the tables write as texts; a row is read once

export function parseUpStarLoss(row: MagicWeaponStarRow, key: 'loss'): WeaponCost[] | undefined {
  return row[key] ? row[`${key}List`] ??= weaponCosts(row.base_id, row[key]) : undefined;
}

export function parseResonanceLoss(row: MagicWeaponResonanceRow, key: 'array'): number[] | undefined {
  return row[key] ? row[`${key}List`] ??= JSON.parse(row[key]) : undefined;
}

// ---- what can be done now

/** Whether a magic weapon can be activated, or gain a star. */
export function canMagicWeaponUp(baseId: number): boolean {
  const next = tables().getMagicWeaponUpStarVoBy_BaseId_Star(baseId, getMagicWeaponStar(baseId) + 1);
  const costs = next && parseUpStarLoss(next, 'loss');
  return !!costs?.length && costs.every(cost => isMet(cost, costs, baseId));
}

function isMet({ base_id, color, num = 0 }: WeaponCost, all: WeaponCost[], baseId: number): boolean {
  const { findGoodsNum } = g.PropsCtrl;
  if (base_id) return findGoodsNum(base_id) >= num;
  if (!color) {
    printER(`HeroCtrl.canMagicWeaponUp, 消耗计算异常, baseId:${baseId}`);
    return true;
  }
  // Copies that the step takes by name are no free material.
  const taken = all.find(one => one.base_id)?.num ?? 0;
  const weapons = tables().getMagicWeaponUpStarArrByColor(color).map(one => findGoodsNum(one.base_id) - (one.base_id === baseId ? taken : 0));
  const others = tables().getMagicWeaponUpStarColorGouLiangArr(color).map(one => findGoodsNum(one));
  return [...weapons, ...others].reduce((sum, count) => sum + count, 0) >= num;
}

/** Whether the members of a resonance have all come far enough for its next star. */
export function canMagicWeaponResonanceUp(groupId: number): boolean {
  const next = tables().getMagicWeaponResonanceVoBy_GroupId_Star(groupId, getMagicWeaponResonnanceStar(groupId) + 1);
  const members = next && parseResonanceLoss(next, 'array');
  return !!members && members.every(baseId => getMagicWeaponStar(baseId) >= next.star);
}

export function getMagicWeaponBookUpLevelTipsNum(): boolean {
  const next = tables().getMagicWeaponBookVo(g.HeroCtrl.magicWeaponLv + 1);
  return !!next && g.HeroCtrl.magicWeaponVal >= next.manual_num_sum;
}

export function getMagicWeaponBookUpStarTipsNum(): boolean {
  return tables().getMagicWeaponUpStarAllZeroArr().some(({ base_id }) => canMagicWeaponUp(base_id));
}
export function getMagicWeaponBookUpStarColorTipsNum(color: number): boolean {
  return tables().getMagicWeaponUpStarArrByColor(color).some(({ base_id }) => canMagicWeaponUp(base_id));
}

export function getMagicWeaponResonanceTipsNum(): boolean {
  return Object.keys(tables().getMagicWeaponResonanceGroupDic()).some(id => canMagicWeaponResonanceUp(Number(id)));
}
export function getMagicWeaponResonanceColorTipsNum(color: number): boolean {
  return tables().getMagicWeaponResonanceArrByColor(color).some(({ group_id }) => canMagicWeaponResonanceUp(group_id));
}

export function getMagicWeaponBookTipsNum(): boolean {
  return getMagicWeaponBookUpStarTipsNum() || getMagicWeaponBookUpLevelTipsNum() || getMagicWeaponResonanceTipsNum();
}

/** What all resonances do together, for each attribute that magic weapons can add to. */
export function getMagicWeaponResonanceAllAttr(): AttributeMap {
  const rows = [...g.HeroCtrl.magicWeaponResonanceDic].map(([groupId, star]) => tables().getMagicWeaponResonanceVoBy_GroupId_Star(groupId, star));
  return Object.fromEntries(magicWeaponAllAttrNameArr.map(id => [id, rows.reduce((sum, row) => sum + (row?.attr[id] ?? 0), 0)]));
}
