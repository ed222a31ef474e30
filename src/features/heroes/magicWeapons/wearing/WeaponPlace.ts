import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroMagicWeaponItemVo } from '../operations/wearing.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';

/** A hero's place for a magic weapon, and what he wears there. */
export abstract class WeaponPlace extends VRdBase<HeroMagicWeaponItemVo> {
  declare goodItem: Group;
  declare nameLb: Label;
  declare bgImg: DisplayObject;
  declare addImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare redImg: DisplayObject;
  private readonly cell: ItemSlot;

  /** @param offersChange whether the weapon's tip leads on to another one for the place. */
  constructor(skin: SkinName, private readonly offersChange: boolean) {
    super();
    this.skinName = skin;
    this.cell = this.hold(new ItemSlot(this.goodItem));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { equipVo, equipStar, isOpen, openPosNeedStar, isShowRed } = this.data;
    const shown = isOpen ? equipVo : undefined;
    this.cell.updateData(shown && { base_id: shown.base_id, star: equipStar, exData: this.offersChange ? this.data : undefined });
    this.goodItem.visible = !!shown;
    this.nameLb.text = shown ? g.PropsCtrl.getItemNameByBaseId(shown.base_id) : isOpen ? '可添加' : `${openPosNeedStar}星解锁`;
    this.bgImg.visible = !equipVo;
    this.addImg.visible = isOpen && !equipVo;
    this.lockImg.visible = !isOpen;
    this.redImg.visible = isShowRed;
  }
}
