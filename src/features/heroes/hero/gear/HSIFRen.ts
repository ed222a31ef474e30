import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';

/** A silk bag or a jade that a hero wears, and what it does. */
export class HSIFRen extends VRdBase<{ baseDt: ItemRow; desc: string; star?: number }> {
  declare cp0: Group;
  /** Its name, its description, and room for more. */
  declare cp1: Label;
  declare cp2: Label;
  declare cp3: Label;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HSIFRenSk';
    this.cell = this.hold(new ItemSlot(this.cp0, true));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { baseDt, desc, star } = this.data;
    this.cell.updateData([], baseDt);
    if (star) this.cell.setStarNum(star);
    this.cp1.style = getItemLbStyle(baseDt.color);
    this.cp1.text = baseDt.name;
    this.cp2.text = desc;
    this.cp3.text = '';
  }
}
