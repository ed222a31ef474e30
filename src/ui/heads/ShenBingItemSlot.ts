import type { Group } from '../../engine/display/Group.ts';
import { g } from '../../core/g.ts';
import { equipTypeList } from '../../core/lists/HeroConst.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { setComponentGray } from '../../core/utils/display.ts';
import { IconCell } from '../parts/IconCell.ts';
import type { GearItem } from '../tips/records/items.ts';
import { EShenBingWayType, type WayType } from '../tips/TipsConst.ts';

/** A divine weapon as cells show it: of a hero, in the bag, or only its kind. */
export interface WeaponInSlot {
  base_id: number;
  hero_id?: number;
  itemData?: GearItem | null;
}

/** A divine weapon in a cell. A tap explains it; on a hero's empty place it offers those that the hero could take. */
export class ShenBingItemSlot extends IconCell {
  /** `EShenBingWayType`. */
  wayType: WayType = EShenBingWayType.normal;
  m_itemData?: WeaponInSlot;
  is_lock = false;

  constructor(view: Group, noTap = false) {
    super(view, 'iconImg', noTap ? undefined : view);
    if (!noTap) rUiClkEft(view);
  }

  /** Shows a weapon, or an empty place; an empty list counts as none. */
  updateData(weapon?: WeaponInSlot | [] | null, isLocked = false): void {
    if (!weapon || Array.isArray(weapon)) return this.resetView(isLocked);
    this.m_itemData = weapon;
    const { icon, color } = g.PropsCtrl.getItemDataConfigByBaseId(weapon.base_id)!;
    this.icon?.load(`item/${icon}.png`);
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(color));
    this.showAdd(false);
    this.setRed(false);
    this.setLock(isLocked);
    this.setLev(g.BackpackCtrl.gSbStrengLev(weapon.itemData));
  }

  resetView(isLocked = false): void {
    this.m_itemData = undefined;
    this.icon?.release();
    this.setLev(0);
    this.setRed(false);
    this.showAdd(!isLocked && this.wayType !== EShenBingWayType.backpack);
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(this.wayType === EShenBingWayType.normal ? 1 : 0));
  }

  /** Locked: it is grey. */
  setLock(isLocked: boolean): void {
    this.is_lock = isLocked;
    const icon = this.part('iconImg');
    if (icon) setComponentGray(icon, !isLocked);
  }

  setRed(shown: boolean): void {
    this.showPart('red', shown);
  }

  showAdd(shown: boolean): void {
    this.showPart('addImg', shown);
  }

  setLev(level: number): void {
    this.showPart('levLabel', level > 0);
    this.setText('levLabel', `+${level}`);
  }

  override itemClick(): void {
    const weapon = this.m_itemData;
    if (weapon) {
      const { base_id, hero_id, itemData } = weapon;
      g.TipsCtrl.showShenBingTips(g.TipsCtrl.getShenBingTipsData(base_id, hero_id, this.wayType, itemData));
    } else if (this.wayType === EShenBingWayType.hero_equip) {
      g.HeroCtrl.opHCiceEUi(equipTypeList.shenbing);
    }
  }

  override destroy(): void {
    if (this.view) uRUiClkEft(this.view);
    super.destroy();
    this.m_itemData = undefined;
  }
}
