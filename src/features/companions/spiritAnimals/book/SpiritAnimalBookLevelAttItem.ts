import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { AttVo } from '../../../../core/role/AttVo.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';

/** It holds what there is now, and what comes next. */
export interface SpiritAnimalBookLevelAttItemVo {
  crtAttVo: AttVo;
}

/** An attribute that an entry of the handbook gives, now and at its next level. */
export class SpiritAnimalBookLevelAttItem extends VRdBase<SpiritAnimalBookLevelAttItemVo> {
  declare nameLb: Label;
  declare crtLb: Label;
  /** Nothing comes after the last level. */
  declare nextGp: DisplayObject;
  declare nextLb: Label;
  declare upImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalBookLevelAttItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { attId, attName, valueStr, nextValue, addValue } = this.data.crtAttVo;
    this.nameLb.text = attName;
    this.crtLb.text = valueStr;
    this.nextGp.visible = nextValue > 0;
    this.nextLb.text = AttVo.getShowValueStr(attId, nextValue);
    this.upImg.visible = addValue > 0;
  }
}
