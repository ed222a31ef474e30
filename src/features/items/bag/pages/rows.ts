/** The cells of the bag's pages. */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import { g } from '../../../../core/g.ts';
import { BAGREDIT_SGC, COLUMN_MAX_COUNT } from '../../../../core/lists/BackpackConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ShenBingItemSlot } from '../../../../ui/heads/ShenBingItemSlot.ts';
import { ItemBarSlot } from '../../../../ui/item/ItemBarSlot.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { EShenBingWayType, EWayType } from '../../../../ui/tips/TipsConst.ts';
import type { BagItemVo } from '../BackpackCtrl.ts';

/** An entry, or an empty cell. */
type Cell = BagItemVo | [] | undefined;

/** An empty cell that no shelf holds yet: there the cabinet's doors are closed. */
export const closed: [] = [];

const entryOf = (cell: Cell) => Array.isArray(cell) ? undefined : cell;
export const isMarked = (cell: Cell): boolean => {
  const entry = entryOf(cell);
  return !!entry && g.RedCtrl.getRedDotIsShow(BAGREDIT_SGC + entry.id);
};

/** An item. */
export class BagListItemRen extends VRdBase<Cell> {
  declare item: Group;
  declare nicheImg: Image;
  private slot!: ItemSlot;

  constructor() {
    super();
    this.skinName = 'BagLItemRenSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(Object.assign(new ItemSlot(this.item), { wayType: EWayType.backpack }));
  }

  protected override dataChanged(): void {
    const entry = entryOf(this.data);
    this.slot.updateData(entry);
    this.item.visible = !!entry;
    this.nicheImg.visible = this.data !== closed;
    if (entry) this.slot.setRed(isMarked(entry));
  }
}

/** Pieces, and how many of those needed there are. */
export class BagLBarRen extends VRdBase<Cell> {
  declare item1: Group;
  declare nicheImg: Image;
  private slot!: ItemBarSlot;

  constructor() {
    super();
    this.skinName = 'BagLBarRenSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(new ItemBarSlot(this.item1));
  }

  protected override dataChanged(): void {
    const entry = entryOf(this.data);
    // Its tips read there that it lies in the bag.
    if (entry) entry.wayType = EWayType.backpack;
    this.slot.updateData(entry);
    this.nicheImg.visible = this.data !== closed;
    if (entry) this.slot.setRed(isMarked(entry));
  }
}

/** A divine weapon. */
export class BagSbRen extends VRdBase<Cell> {
  declare item: Group;
  private slot!: ShenBingItemSlot;

  constructor() {
    super();
    this.skinName = 'BagSbRenSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(Object.assign(new ShenBingItemSlot(this.item), { wayType: EShenBingWayType.backpack }));
  }

  protected override dataChanged(): void {
    const entry = entryOf(this.data);
    this.slot.updateData(entry && { base_id: entry.base_id, itemData: entry });
    if (entry) this.slot.setRed(isMarked(entry));
  }
}

/** Five items side by side, which a tap puts into the message that the player writes. */
export class BagLIRen2 extends VRdBase<BagItemVo[]> {
  declare itemGroup: Group;
  private slots: ItemSlot[] = [];

  constructor() {
    super();
    this.skinName = 'BagLIRenSkin2';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slots = Array.from({ length: COLUMN_MAX_COUNT }, (_, index) =>
      Object.assign(new ItemSlot(this.itemGroup.getChildByName(`item${index + 1}`) as Group), { wayType: EWayType.facePanel }));
  }

  protected override dataChanged(): void {
    for (const [index, slot] of this.slots.entries()) slot.updateData(this.data?.[index]);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const slot of this.slots) slot.destroy();
  }
}
