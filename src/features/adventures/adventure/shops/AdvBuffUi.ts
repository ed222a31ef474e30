import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { buffNames, buffText } from '../AdvConst.ts';
import type { AdvBuffVo } from '../records.ts';

/** What the run has made stronger. */
export class AdvBuffUi extends Popup {
  declare list: List;
  declare noTipsGp: DisplayObject;
  declare effectLb: Label;

  constructor() {
    super('AdvBuffUiSk', g.AdvCtrl, 'panel');
    this.list.itemRenderer = AdvBuffUiRndr;
  }

  override onShow(): void {
    super.onShow();
    const buffs = g.AdvCtrl.getMainUiData()?.buffLs ?? [];
    this.noTipsGp.visible = !buffs.length;
    this.effectLb.visible = buffs.length > 0;
    this.list.dataProvider = new ArrayCollection(buffs);
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

/** A buff, and what all its stacks give. */
export class AdvBuffUiRndr extends VRdBase<AdvBuffVo | undefined> {
  declare iconImg: Image;
  declare textLabel: Label;

  constructor() {
    super();
    this.skinName = 'AdvBuffUiRndrSk';
  }

  protected override dataChanged(): void {
    const { buffId = 0, num = 0 } = this.data ?? {};
    const [, icon] = buffNames[buffId] ?? [];
    this.iconImg.visible = !!icon;
    if (icon) this.iconImg.source = `sys_attr_icon_${icon}`;
    this.textLabel.text = buffText(buffId, num);
  }
}
