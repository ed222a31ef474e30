import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { ShownReward } from '../records.ts';

/** A reward in a cell, with its count if there are several. */
export class RewardCell extends VRdBase<ShownReward | undefined> {
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GoodItemSkin';
    this.slot = this.hold(new ItemSlot(this));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.slot.updateData([], this.data.data);
    this.slot.setNum(this.data.count, false);
  }
}
