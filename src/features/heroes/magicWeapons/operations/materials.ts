/** The material that the player chooses for a star of a magic weapon. */
import { g } from '../../../../core/g.ts';

/** So many of an item, as the server is told. */
export interface ChosenMaterial {
  item_id: number;
  num: number;
}

/** One piece that can be chosen. */
export interface MagicWeaponChoiceItemVo {
  base_id: number;
  /** Its number in the list. */
  sub_index: number;
  /** It is a weapon that needs no more stars. */
  isMaxStar: boolean;
  isSelect: boolean;
}

// ---- what is chosen: by grade, and under 0 what the star asks for by name

export function addLoss(key: number, itemId: number, count: number): void {
  const { magicWeaponSelectColorDic: chosen } = g.HeroCtrl;
  const list = chosen.get(key) ?? [];
  chosen.set(key, list);
  const known = list.find(one => one.item_id === itemId);
  if (known) known.num += count;
  else list.push({ item_id: itemId, num: count });
}

export function getColorArr(key: number): ChosenMaterial[] | undefined {
  return g.HeroCtrl.magicWeaponSelectColorDic.get(key);
}

export function clearOneColorDic(key: number): void {
  g.HeroCtrl.magicWeaponSelectColorDic.delete(key);
}
export function clearAllColorDic(): void {
  g.HeroCtrl.magicWeaponSelectColorDic.clear();
}

// ---- what there is to choose from, by grade

export function getChoiceColorItemVoArr(color: number): MagicWeaponChoiceItemVo[] {
  const { magicWeaponSelectColorItemVoArrDic: offered } = g.HeroCtrl;
  const list = offered.get(color) ?? [];
  offered.set(color, list);
  return list;
}

export function clearOneColorItemVoDic(color: number): void {
  g.HeroCtrl.magicWeaponSelectColorItemVoArrDic.delete(color);
}
export function clearAllColorItemVoDic(): void {
  g.HeroCtrl.magicWeaponSelectColorItemVoArrDic.clear();
}
