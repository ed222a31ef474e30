/*
 * Draws the list of a dressing room page, five cells to a row. A row passes its looks to its cells
 * by position, and a cell draws the look and remembers it for the next tap. A tap changes nothing
 * here: it sends the look's own event with its id through SettingCtrl, the page that listens marks
 * the look as selected, and the updated row brings the new marks back into the cells.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { g } from '../../../../core/g.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot, type PlayerHead } from '../../../../ui/heads/HeadSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';

/** A look as the dressing room shows it. */
export interface Look {
  /**
   * LookPage takes 0 as nothing chosen yet, so a look needs another id to stay selected.
   */
  id: number;
  name: string;
  /** What stands for it: somebody's head, or a picture. */
  head?: PlayerHead;
  picture?: string;
  /** In colour. */
  isLit: boolean;
  /** It can be put on. */
  isOwned: boolean;
  isUsed: boolean;
  selected: boolean;
  /** Tells that it was tapped. */
  event: EventWith<[id: number]>;
}

/** Five looks side by side. */
export class LookRow extends VRdBase<Look[]> {
  declare item1: LookCell;
  declare item2: LookCell;
  declare item3: LookCell;
  declare item4: LookCell;
  declare item5: LookCell;

  constructor() {
    super();
    this.skinName = 'LookRowSkin';
  }

  private get cells() {
    return [this.item1, this.item2, this.item3, this.item4, this.item5];
  }

  /**
   * A row with two looks gives undefined at indexes 2 to 4, and those cells hide themselves.
   */
  protected override dataChanged(): void {
    this.cells.forEach((cell, index) => cell.show(this.data?.[index]));
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const cell of this.cells) cell.destroy();
  }
}

/** A look to choose: its picture, its name, and whether the player wears it. */
export class LookCell extends Component {
  declare head: Group;
  declare picture: CustomImage;
  declare nameLabel: Label;
  declare usedMark: DisplayObject;
  declare selectedMark: DisplayObject;
  private readonly slot: HeadSlot;
  private look?: Look;

  constructor() {
    super();
    this.skinName = 'LookCellSkin';
    // The slot is built on the skin's head group, so the skin name has to be set first.
    this.slot = new HeadSlot(this.head, true);
    this.addEventListener('tap', this.choose, this);
  }

  show(look?: Look): void {
    this.visible = !!look;
    // Name and images are drawn again only when the id differs from the last one, so moving a mark
    // loads no picture; the marks and the colour below are set on every call.
    if (look && look.id !== this.look?.id) this.draw(look);
    this.look = look;
    if (!look) return;
    setComponentGray(this.head, look.isLit);
    this.usedMark.visible = look.isUsed;
    this.selectedMark.visible = look.selected;
  }

  private draw({ name, head, picture }: Look) {
    this.nameLabel.text = name;
    this.head.visible = !!head;
    if (head) this.slot.updateData(head);
    if (picture) this.picture.loadRemoteIcon(picture, true);
  }

  private choose() {
    // Tapping the look that is already selected sends nothing.
    if (this.look && !this.look.selected) g.SettingCtrl.sendEvent(this.look.event, this.look.id);
  }

  override destroy(): void {
    super.destroy();
    this.slot.destroy();
    this.picture.destroy();
  }
}
