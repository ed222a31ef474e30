import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../../engine/display/Group.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import type { Button } from '../../../../../engine/ui/Button.ts';
import { g } from '../../../../../core/g.ts';
import { VRdBase } from '../../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../../ui/item/PropsConst.ts';
import { EGodAnimalListUiType } from '../../GAConst.ts';
import type { GodAnimalVo } from '../../records.ts';
import { lightStars } from '../stars.ts';

/** An artefact of the player's: among all of them he goes to raise it, among those for a place he deploys it. */
export class GALsRndr extends VRdBase<GodAnimalVo | undefined> {
  declare goodsItem: Group;
  declare btn: Button;
  declare nameLabel: Label;
  declare levLabel: Label;
  declare starGroup: Group;
  declare szGroup: DisplayObject;
  declare red: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'GALsRndrSk';
    this.cell = this.hold(new ItemSlot(this.goodsItem, true));
    this.button(this.btn, this.choose);
  }

  private get isMine() {
    return this.data?.type === EGodAnimalListUiType.myAnimal;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, name, color, strengLev, starLev, isFight, red } = this.data;
    Object.assign(this.nameLabel, { text: name, style: getItemLbStyle(color) });
    this.cell.updateData({ base_id });
    this.levLabel.text = `等级：${strengLev}`;
    lightStars(this.starGroup, starLev);
    this.btn.label = this.isMine ? '强 化' : '上 阵';
    this.szGroup.visible = isFight;
    this.red.visible = red;
  }

  private choose() {
    if (!this.data) return;
    const { id } = this.data.itemDt;
    if (!this.isMine) return g.GACtrl.send31307(id);
    g.GACtrl.showMain(id, 1, true);
    g.GACtrl.closeLsUi();
  }
}
