import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { g } from '../../core/g.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import type { HeroMagicWeaponItemVo } from '../../hero/gear/magicWeapons/wearing.ts';
import { ItemSlot } from '../../ui/item/ItemSlot.ts';

/** A hero's place for a magic weapon, and what he wears there. */
export class HeroMagicWeaponItem extends VRdBase<HeroMagicWeaponItemVo> {
  declare goodItem: Group;
  declare nameLb: Label;
  declare bgImg: DisplayObject;
  declare addImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare redImg: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HeroMagicWeaponItemSkin';
    this.cell = new ItemSlot(this.goodItem);
    this.button(this, this.open);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { equipVo, equipStar, isOpen, openPosNeedStar, isShowRed } = this.data;
    const shown = isOpen ? equipVo : undefined;
    this.cell.updateData(shown && { base_id: shown.base_id, star: equipStar, exData: this.data });
    this.nameLb.text = shown ? g.PropsCtrl.getItemNameByBaseId(shown.base_id) : isOpen ? '可添加' : `${openPosNeedStar}星解锁`;
    this.bgImg.visible = !equipVo;
    this.addImg.visible = isOpen && !equipVo;
    this.lockImg.visible = !isOpen;
    this.goodItem.visible = !!shown;
    this.redImg.visible = isShowRed;
  }

  /** What is worn answers its own taps. */
  private open() {
    if (!this.data) return;
    const { isOpen, equipVo, pos, heroId } = this.data;
    if (!isOpen) g.ViewMgr.showTips('修士未达到孔位解锁条件');
    else if (!equipVo) g.HeroCtrl.openMagicWeaponReplaceUi(pos, heroId);
  }

  override vRDestroy(): void {
    this.cell.destroy();
    super.vRDestroy();
  }
}
