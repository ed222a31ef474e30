import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { ETrnT } from '../../../../core/lists/HeroConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HSCItRenVo } from '../seals/records.ts';
import type { HrsUpLevelItemVo, SwordEntry } from './records.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { ChangeRow } from '../gear/ChangeRow.ts';

/** What a hero wears and can have grow: a tap chooses it. */
export class HSCItRen extends VRdBase<SwordEntry | HSCItRenVo> {
  /** Who wears it. */
  declare cp1: Label;
  /** It is chosen. */
  declare cp2: DisplayObject;
  declare cp3: Group;
  declare cp4: DisplayObject;
  declare cp5: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HSCItSk';
    this.cell = this.hold(new ItemSlot(this.cp3, true));
    this.button(this.cp4, this.choose);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { seal, hName, select, red } = this.data;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(seal.base_id);
    this.cell.updateData(seal, row);
    this.cp2.visible = select;
    this.cp1.text = hName;
    this.cp5.visible = !!row && red;
    if (row) this.cp1.style = getItemLbStyle(row.color);
  }

  private choose() {
    const { data } = this;
    if (data?.trnType === ETrnT.hrs) g.HeroCtrl.selHrsItem(data as SwordEntry);
    else if (data) g.HeroCtrl.cHSCitem(data as HSCItRenVo);
  }
}

/** An attribute of a sword now, and with its next level. */
export class HrsUpLevelItem extends ChangeRow<HrsUpLevelItemVo> {
  constructor() {
    super('HrsUpLevelItemSkin');
  }
}
