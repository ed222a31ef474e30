import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List, RowNotice } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPON_MATERIAL_CHOSEN_EVT } from '../../../../core/lists/HeroConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { MagicWeaponChoiceItemVo } from '../operations/materials.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';

/** Where the player chooses the material of a grade; the grade, and how many he needs, are its extra data. */
export class MagicWeaponChoiceUi extends Popup {
  declare selectLb: Label;
  declare itemList: List;
  declare emptyGroup: Group;
  declare allBtn: Button;
  declare okBtn: Button;
  private readonly pieces = new ArrayCollection<MagicWeaponChoiceItemVo>();
  /** What stays chosen if he leaves without confirming. */
  private saved: MagicWeaponChoiceItemVo[] = [];

  constructor() {
    super('MagicWeaponChoiceUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.itemList, { itemRenderer: MagicWeaponChoiceItem, dataProvider: this.pieces });
    this.addObjEvtLit(this.itemList, 'itemTap', ({ data }) => this.toggle((data as RowNotice).item), this);
    this.button(this.allBtn, this.addAll);
    this.button(this.okBtn, () => {
      this.saved = this.chosen;
      this.tell();
      this.onHide();
    });
  }

  override onShow(): void {
    super.onShow();
    const { color } = this.exData as { color: number };
    this.pieces.source = g.HeroCtrl.getChoiceColorItemVoArr(color).toSorted((one, other) =>
      Number(other.isMaxStar) - Number(one.isMaxStar) || one.base_id - other.base_id || one.sub_index - other.sub_index);
    this.saved = this.chosen;
    this.itemList.visible = this.pieces.length > 0;
    this.emptyGroup.visible = !this.pieces.length;
    this.count();
  }

  override onDestroy(): void {
    this.tell();
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }

  /** Whoever asked hears what is chosen by now; what wasn't confirmed is forgotten. */
  private tell() {
    for (const piece of this.pieces.source) piece.isSelect = this.saved.includes(piece);
    this.sendViewEvent(MAGIC_WEAPON_MATERIAL_CHOSEN_EVT);
  }

  private get chosen() {
    return this.pieces.source.filter(({ isSelect }) => isSelect);
  }

  private get needed(): number {
    return this.exData.num;
  }

  private count() {
    this.selectLb.text = `已选择${this.chosen.length}/${this.needed}`;
  }

  private toggle(piece: MagicWeaponChoiceItemVo) {
    if (!piece.isSelect && this.chosen.length >= this.needed) return g.ViewMgr.showTips('选择材料已满');
    piece.isSelect = !piece.isSelect;
    this.pieces.itemUpdated(piece);
    this.count();
  }

  private addAll() {
    const others = this.pieces.source.filter(({ isSelect }) => !isSelect);
    if (!others.length) return g.ViewMgr.showTips('已选择所有符合条件的材料');
    for (const piece of others.slice(0, Math.max(0, this.needed - this.chosen.length))) piece.isSelect = true;
    this.pieces.refresh();
    this.count();
  }
}

/** One piece of material. */
class MagicWeaponChoiceItem extends VRdBase<MagicWeaponChoiceItemVo> {
  declare goodItem: Group;
  declare maxImg: DisplayObject;
  declare selectImg: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'MagicWeaponChoiceItemSkin';
    this.cell = this.hold(new ItemSlot(this.goodItem, true));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.cell.updateData({ base_id: this.data.base_id });
    this.maxImg.visible = this.data.isMaxStar;
    this.selectImg.visible = this.data.isSelect;
  }
}
