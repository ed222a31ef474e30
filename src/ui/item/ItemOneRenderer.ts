/*
 * Builds a row from its skin, wraps the group `item1` in a slot for others to fill, and destroys
 * that slot before itself.
 */
import type { Group } from '../../engine/display/Group.ts';
import { ItemRenderer } from '../../engine/ui/ItemRenderer.ts';
import { ItemSlot } from './ItemSlot.ts';

/** A row with a cell that its screen fills. */
export class ItemOneRenderer extends ItemRenderer {
  declare itemGroup: Group;
  readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'ItemOneRendererSkin';
    // Needs the skin, which supplies `itemGroup`.
    this.slot = new ItemSlot(this.itemGroup.getChildByName('item1') as Group);
  }

  override destroy(): void {
    this.slot.destroy();
    super.destroy();
  }
}
