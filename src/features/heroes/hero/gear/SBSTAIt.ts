import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { HSBMLEV_SGC, weaponLevelKey } from '../../../../core/lists/HeroConst.ts';
import { GETATTRNAME } from '../../../../core/role/AttrNameConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { RowFlash } from './RowFlash.ts';

/** What the next level of a divine weapon changes. */
export interface WeaponGrowth {
  /** An attribute, or `weaponLevelKey`. */
  key: number;
  curValue: number;
  /** 0 at the last level. */
  nextValue: number;
  /** Its place in the list. */
  itemIndex: number;
  /** The weapon has just grown. */
  needEffect: boolean;
}

/** A line of what a divine weapon gains by its next level. */
export class SBSTAIt extends VRdBase<WeaponGrowth> {
  declare iconImg: Image;
  declare curValueLabel: Label;
  declare nextValueLabel: Label;
  declare addImg: Image;
  declare addValueLabel: Label;
  declare effectGroup: Group;
  private readonly flash: RowFlash;

  constructor() {
    super();
    this.skinName = 'SBSTAItSk';
    this.flash = new RowFlash(this.effectGroup, EffID.EFF_1000096);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, curValue, nextValue, itemIndex, needEffect } = this.data;
    const isLevel = key === weaponLevelKey;
    const limit = isLevel ? `/${HSBMLEV_SGC}` : '';
    this.iconImg.source = `sys_attr_icon_${isLevel ? 'levmax' : key}`;
    this.curValueLabel.text = `${isLevel ? '等级' : GETATTRNAME(key)}：${curValue}${limit}`;
    const isRising = !!nextValue && nextValue !== curValue;
    this.nextValueLabel.text = isRising ? `${nextValue}${limit}` : '已达上限';
    this.addValueLabel.text = `${nextValue - curValue}`;
    this.addImg.visible = this.addValueLabel.visible = isRising;
    if (needEffect) this.flash.plan(itemIndex);
  }

  override vRDestroy(): void {
    this.flash.clear();
    super.vRDestroy();
  }
}
