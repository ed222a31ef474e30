import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { GETATTRNAME, ISSPECIALPROPETRY } from '../../../../core/role/AttrNameConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HYsQhAttRenVo, HYsQhItRenVo } from './jadeStrengthening.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';

/** A material: a tap chooses one more of it. */
export class HYsQhItRen extends VRdBase<HYsQhItRenVo> {
  declare cp1: Group;
  /** Takes one back. */
  declare cp2: DisplayObject;
  declare cp3: Label;
  declare cp4: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HYsQhItSk';
    this.cell = this.hold(new ItemSlot(this.cp1, true));
    this.button(this.cp2, () => this.data && g.HeroCtrl.cQhItDelBt(this.data));
    this.button(this.cp4, () => this.data && g.HeroCtrl.cQhIt(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { baseDt, lev, sNum, allNum } = this.data;
    this.cell.updateData({ star: lev }, baseDt);
    this.cp3.text = sNum ? `${sNum}/${allNum}` : `${allNum}`;
    this.cp2.visible = sNum > 0;
  }
}

/** An attribute of the jade now, and with what is chosen for it. */
export class HYsQhAttRen extends VRdBase<HYsQhAttRenVo> {
  declare cp1: Label;
  /** An arrow to what will be. */
  declare cp2: DisplayObject;
  declare cp3: Label;
  declare cp4: Label;

  constructor() {
    super();
    this.skinName = 'HYsQhAttSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, cValue, tValue, isMax } = this.data;
    const text = (value: number) => ISSPECIALPROPETRY(key) ? `+${value / 100}%` : `+${value}`;
    this.cp1.text = `${GETATTRNAME(key)}:  `;
    this.cp4.text = text(cValue);
    this.cp2.visible = isMax || !!tValue;
    this.cp3.text = isMax ? '已达上限' : tValue ? text(tValue) : '';
  }
}
