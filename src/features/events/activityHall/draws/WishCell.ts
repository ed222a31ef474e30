import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';

/** Something that can be wished for. */
export interface Wish {
  base_id: number;
  isChosen: boolean;
  /** How often it came, of how many times. */
  note?: string;
  isUsedUp?: boolean;
  /** The player has tapped its box. */
  choose: () => void;
}

export class WishCell extends VRdBase<Wish | undefined> {
  /** The item, its name, the note, and the box. */
  declare cpC1: Group;
  declare cpL1: Label;
  declare cpL2: Label;
  declare cpCk1: CheckBox;
  declare gp: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'WishCellSkin';
    this.slot = this.hold(new ItemSlot(this.cpC1));
    this.aRdObjEvtLit(this.cpCk1, 'change', () => this.data?.choose(), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, isChosen, note = '', isUsedUp = false } = this.data;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    this.slot.setIsHero(!!g.HeroCtrl.getHeroBaseByBaseId(base_id));
    this.slot.updateData({ base_id }, row);
    Object.assign(this.cpL1, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 0) });
    this.cpL2.text = note;
    this.cpCk1.selected = isChosen;
    setComponentGray(this.gp, !isUsedUp);
  }
}
