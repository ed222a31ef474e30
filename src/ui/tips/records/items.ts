/** Tips of equipment and silk bags, and what all tips of gear know of an item. */
import { g } from '../../../core/g.ts';
import type { Piece } from '../../../features/heroes/hero/gear/pieces.ts';
import type { ItemRow } from '../../item/PropsCtrl.ts';
import { EWayType, type WayType } from '../TipsConst.ts';

/** A piece of gear: of the bag, of a hero, or only known by its kind. */
export interface GearItem extends Piece {
  id?: number;
  quantity?: number;
  hero_id?: number;
  pos?: number;
}

export interface EquipmentTip {
  id?: number;
  base_id: number;
  quantity?: number;
  base_data?: ItemRow;
  hero_id?: number;
  wayType?: WayType;
  /** How many pieces of its suit the wearer has on. */
  suitNum?: number;
}

/** None for a cell that shows only a row of the table: its record is a list. */
export function getEquipTipsDataByData(item: Partial<GearItem> | readonly unknown[] | null | undefined): EquipmentTip | null {
  if (!item || !('base_id' in item) || !item.base_id) return null;
  const { id, base_id, quantity, hero_id } = item;
  return { id, base_id, quantity, hero_id, base_data: g.PropsCtrl.getItemDataConfigByBaseId(base_id) };
}

export interface SilkBagTip {
  base_id: number;
  id: number;
  hero_id: number;
  pos: number;
  wayType: WayType;
}

export function getSilkTipsData(base_id: number, id = 0, hero_id = 0, pos = 0, wayType: WayType = EWayType.normal): SilkBagTip {
  return { base_id, id, hero_id, pos, wayType };
}

/** The strip behind the title of a quality. */
export function getEquipTitileColorImg(color: number): string {
  return `bb_bg_tips${color}`;
}
