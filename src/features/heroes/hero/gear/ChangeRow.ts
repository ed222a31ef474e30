import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { valueText } from '../../../../ui/tips/records/words.ts';
import { RowFlash } from './RowFlash.ts';

/** An attribute of a piece of gear now, and at its next level. */
interface ShownChange {
  key: number;
  curValue: number;
  nextValue: number;
  addValue: number;
  isMax: boolean;
  /** Its place in the list. */
  index: number;
  /** The piece has just grown. */
  showEff: boolean;
}

/** A row that tells what an attribute gains by the next level of a piece; at the highest one only what it is. */
export abstract class ChangeRow<Change extends ShownChange> extends VRdBase<Change> {
  /** Its name, its value, the next one, and how much more that is, with an arrow. */
  declare cp2: Label;
  declare cp3: Label;
  declare cp4: Label;
  declare cp5: DisplayObject;
  declare cp6: Label;
  declare cp7: Group;
  declare cp8: DisplayObject;
  /** Its name and value where there is no next one. */
  declare cp9: Label;
  declare cp10: Label;
  declare cp11: DisplayObject;
  private readonly flash: RowFlash;

  constructor(skin: SkinName) {
    super();
    this.skinName = skin;
    this.flash = new RowFlash(this.cp7, EffID.EFF_1000150);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, curValue, nextValue, addValue, isMax, index, showEff } = this.data;
    this.cp2.text = this.cp9.text = GETATTRNAME(key);
    this.cp3.text = this.cp10.text = valueText(key, curValue);
    this.cp4.text = valueText(key, nextValue);
    this.cp6.text = valueText(key, addValue);
    this.cp5.visible = this.cp6.visible = addValue > 0;
    this.cp8.visible = !isMax;
    this.cp11.visible = isMax;
    if (showEff) this.flash.plan(index);
  }

  override vRDestroy(): void {
    this.flash.clear();
    super.vRDestroy();
  }
}
