/*
 * Draws one silk bag in a cell and passes taps on according to the cell's purpose. Each update
 * first resets the cell and then fills it, so nothing of the previous bag remains. A cell for
 * materials stays visible when empty and shows its add image, while the other kinds disappear.
 */
import type { Group } from '../../../engine/display/Group.ts';
import { g } from '../../../core/g.ts';
import { rUiClkEft, uRUiClkEft } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { IconCell } from '../../../ui/parts/IconCell.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import type { SilkMaterial } from './CombConst.ts';

/** What a cell of silk bags is for: to show one, to take one that is given, or to choose what is made. */
export const itemType = { normal: 0, materials: 1, target: 2 } as const;
export type SilkCellType = (typeof itemType)[keyof typeof itemType];

/** A silk bag in a cell. */
export class CbSilkISlot extends IconCell {
  data?: SilkMaterial;
  /**
   * Mirrors the tick on screen; changed only through `setSelectStatus`, which keeps both in step.
   */
  getStatus = false;
  private backFun?: () => void;

  /**
   * With `noTap` the base class gets no part to listen on, and the click effect is left out too.
   */
  constructor(view: Group, private readonly wayType: SilkCellType = itemType.normal, noTap = false) {
    const body = view.getChildByName('itemGroup');
    super(view, 'iconImg', noTap ? undefined : body);
    if (!noTap && body) rUiClkEft(body);
  }

  /**
   * Used by cells for materials only; the other kinds never call it.
   */
  setBackFun(callback: () => void): void {
    this.backFun = callback;
  }

  set isVisible(isShown: boolean) {
    if (this.view) this.view.visible = isShown;
  }

  /** Without a silk bag only the cells for what is given stay. */
  updateData(data?: SilkMaterial): void {
    this.reset();
    if (!data) return;
    this.data = data;
    // `reset` has just hidden the cell unless it is for materials.
    this.isVisible = true;
    this.showPart('addImg', false);
    const row = g.PropsCtrl.getItemDataConfigByBaseId(data.base_id);
    // For an unknown item the cell remains visible with the plain background and no icon.
    if (!row) return;
    this.setSource('bgImg', g.PropsCtrl.getQualityByColor(row.color));
    this.icon?.load(`item/${row.icon}.png`);
    const place = this.part<Group>('treasureGroup');
    if (row.treasure_effect && place) loopEffect(place, row.treasure_effect);
  }

  private reset() {
    const isForMaterial = this.wayType === itemType.materials;
    this.icon?.release();
    this.setSource('bgImg', 'sys_icon_djbg1');
    this.setSelectStatus(false);
    this.showPart('addImg', isForMaterial);
    this.isVisible = isForMaterial;
    // Removes the looping effect of the last bag; otherwise effects would pile up with each
    // update.
    disposeDataGroup(this.part<Group>('treasureGroup'));
    this.data = undefined;
  }

  setSelectStatus(isTicked: boolean): void {
    this.showPart('gouGroup', isTicked);
    this.getStatus = isTicked;
  }

  /**
   * A target cell reacts only while it holds a bag, and a normal one does nothing.
   */
  override itemClick(): void {
    if (this.wayType === itemType.materials) this.backFun?.();
    else if (this.wayType === itemType.target && this.data) g.CombCtrl.clickTargetItem(this.data.base_id);
  }

  override destroy(): void {
    // Icon and effect are released while the view's parts can still be reached, before the base
    // class takes the cell down.
    this.reset();
    const body = this.part('itemGroup');
    if (body) uRUiClkEft(body);
    super.destroy();
  }
}
