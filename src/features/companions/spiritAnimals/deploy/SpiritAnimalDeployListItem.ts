/*
 * Shows one animal for a place, with the button that fits its state. SpiritAnimalDeployListUi
 * prepares the whole record, so nothing is looked up here: dataChanged only spreads it over the
 * parts. A tap sends the animal and the place to the controller; the item doesn't change its own
 * state but shows what the next record says.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SpiritAnimalInfo } from '../../../../net/schema/companions/spiritAnimals.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { AnimalSkillRow, AnimalStarRow } from '../rows.ts';
import { SpiritAnimalDeployType } from '../SpiritAnimalConst.ts';
import type { SpiritAnimalSkillImgItem } from '../SpiritAnimalSkillImgItem.ts';

/** Who can stand in a place, or stands there. */
export interface SpiritAnimalDeployListItemVo {
  starCofVo: AnimalStarRow;
  animalInfo: SpiritAnimalInfo;
  animalBaseId: number;
  /** The level of its skill. */
  skillCofVo: AnimalSkillRow;
  star: number;
  isAwake: boolean;
  /**
   * The place the window was opened for, the same in all records of one list.
   */
  pos: number;
  isDeploy: boolean;
}

/** An animal with its skill, and a button that deploys or withdraws it. */
export class SpiritAnimalDeployListItem extends VRdBase<SpiritAnimalDeployListItemVo> {
  declare goodItem: Group;
  declare skillItem: SpiritAnimalSkillImgItem;
  declare nameLb: Label;
  declare upBtn: Button;
  declare downBtn: Button;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalDeployListItemSkin';
    // The skin's name is set before this, because the slot is built on goodItem, a part of the
    // skin.
    this.slot = this.hold(new ItemSlot(this.goodItem));
    this.button(this.upBtn, () => this.send(SpiritAnimalDeployType.up));
    this.button(this.downBtn, () => this.send(SpiritAnimalDeployType.down));
    // The record is read at the tap, not when the handler is made, so an item given other data
    // answers for the animal it shows now.
    this.button(this.skillItem, () => g.SpiritAnimalCtrl.openSpiritAnimalSkillTips(this.data!.animalBaseId, this.data!.skillCofVo.skill_lv!));
  }

  private send(type: number) {
    g.SpiritAnimalCtrl.send32018(type, this.data!.animalBaseId, this.data!.pos);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { animalBaseId, star, skillCofVo, isAwake, isDeploy } = this.data;
    this.slot.updateData({ base_id: animalBaseId, star, isShowGrayStar: true });
    this.skillItem.data = { animalBaseId: skillCofVo.base_id, skillLv: skillCofVo.skill_lv!, isAwake };
    // The name shown is that of the skill's row.
    this.nameLb.text = skillCofVo.name;
    this.upBtn.visible = !isDeploy;
    this.downBtn.visible = isDeploy;
  }
}
