/*
 * Fills an item's cell and, for an item that is put together from pieces, a bar under it. Each
 * update first hides everything, then shows the view, hands the item to the slot, and sets the bar
 * from the number `gHeroComb` gives. Without an item it stops after the hiding, and once destroyed
 * it ignores further updates.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { ProgressBar } from '../../engine/ui/ProgressBar.ts';
import { g } from '../../core/g.ts';
import { EWayType } from '../tips/TipsConst.ts';
import type { ItemRecord } from './ItemRecord.ts';
import { ItemSlot } from './ItemSlot.ts';
import type { ItemRow } from './PropsCtrl.ts';

/** An item's cell, and below it how many pieces the player has of those that make a whole. */
export class ItemBarSlot {
  /** Whether the cell shows the count too. */
  isShowNum = false;
  private readonly slot: ItemSlot;
  private readonly bar: ProgressBar;
  private readonly red: DisplayObject;

  constructor(private view: Group | undefined) {
    const group = view!.getChildByName('group') as Group;
    this.slot = new ItemSlot(group.getChildByName('goodsItem') as Group);
    this.bar = group.getChildByName('progress') as ProgressBar;
    this.red = group.getChildByName('red')!;
  }

  updateData(item?: ItemRecord | [] | null, row?: ItemRow, isKept = true): void {
    if (!this.view) return;
    this.resetView();
    if (!item) return;
    this.view.visible = true;
    this.slot.isShowNum = this.isShowNum;
    // An empty list has no way of its own and gets `normal`. This is set before the slot's update,
    // which reads it while resetting.
    this.slot.wayType = !Array.isArray(item) && item.wayType || EWayType.normal;
    this.slot.updateData(item, row, isKept);
    if (!Array.isArray(item)) this.updateProgressBar(item);
  }

  updateProgressBar({ base_id = 0, quantity = 0 }: ItemRecord): void {
    const needed = g.BackpackCtrl.gHeroComb(base_id)?.num;
    // With no number needed, or 0, the bar stays hidden. With 30 of 50 it is filled to 30 and
    // reads "30/50".
    this.bar.visible = !!needed;
    if (!needed) return;
    const labelFunction = () => `${quantity}/${needed}`;
    Object.assign(this.bar, { minimum: 0, maximum: needed, value: quantity, labelFunction });
    const look = { text: labelFunction(), textColor: 0xffffff, size: 18, stroke: 2, strokeColor: 0x3b3b3b };
    if (this.bar.labelDisplay) Object.assign(this.bar.labelDisplay, look);
  }

  setRed(isShown: boolean): void {
    this.slot.setRed(isShown);
  }

  /** Only up and down. */
  setProgressPos(_x: number, y: number): void {
    this.bar.y = y;
  }

  resetView(): void {
    if (!this.view) return;
    this.slot.resetView();
    this.view.visible = this.red.visible = this.bar.visible = false;
  }

  destroy(): void {
    // Must run while the view is still set, because `resetView` returns at once without one.
    this.resetView();
    this.view = undefined;
    this.slot.destroy();
  }
}
