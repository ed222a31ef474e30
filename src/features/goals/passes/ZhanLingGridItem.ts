import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

/** A reward of a battle pass. */
export interface PassReward {
  base_data: RewardVo | null;
  term_id: number;
  /** It is taken; or it can be: then it shines, and may have a badge. */
  isHasGet: boolean;
  isShowEff: boolean;
  isShowRed?: boolean;
  /** Only those get it who have paid. */
  isShowLock: boolean;
}

/** Shows a reward of a battle pass. It is taken elsewhere: a tap only tells what it is. */
export class ZhanLingGridItem extends VRdBase<PassReward | undefined> {
  declare group: Group;
  declare item: Group;
  declare lockImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'ZhanLingGridItemSkin';
    this.slot = this.hold(new ItemSlot(this.item, true));
    this.button(this.group, () => this.slot.itemClick());
  }

  protected override dataChanged(): void {
    const { base_data, isHasGet = false, isShowEff, isShowRed = false, isShowLock = false } = this.data ?? {};
    this.slot.updateData(base_data);
    this.slot.setRed(isShowRed);
    this.slot.setSelect(isHasGet);
    this.lockImg.visible = isShowLock;
    if (isShowEff) this.slot.playEff();
    else this.slot.removeEff();
  }
}
