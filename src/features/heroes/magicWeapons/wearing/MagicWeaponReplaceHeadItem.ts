import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroVo } from '../../hero/roster/HeroVo.ts';
import { HeroItemSlot } from '../../../../ui/heads/HeroItemSlot.ts';
import { EItemType, EWayType } from '../../../../ui/tips/TipsConst.ts';

/** Somebody who wears a magic weapon, or room for one more. */
export interface MagicWeaponReplaceHeadItemVo {
  heroInfo?: HeroVo;
}

export class MagicWeaponReplaceHeadItem extends VRdBase<MagicWeaponReplaceHeadItemVo> {
  declare heroItem: Group;
  declare bgImg: DisplayObject;
  declare addImg: DisplayObject;
  private readonly cell: HeroItemSlot;

  constructor() {
    super();
    this.skinName = 'MagicWeaponReplaceHeadItemSkin';
    // Its row is what is tapped.
    this.cell = this.hold(Object.assign(new HeroItemSlot(this.heroItem, true),
      { wayType: EWayType.heroChoiceUi, itemType: EItemType.itemType, isShowName: false }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { heroInfo } = this.data;
    this.cell.updateData(heroInfo);
    this.heroItem.visible = !!heroInfo;
    this.bgImg.visible = this.addImg.visible = !heroInfo;
  }
}
