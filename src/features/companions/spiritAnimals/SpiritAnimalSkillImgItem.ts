import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** The skill of an animal, at a level. */
interface SpiritAnimalSkillImgItemVo {
  animalBaseId: number;
  skillLv: number;
  isAwake: boolean;
}

/** The picture of an animal's skill, with its level; skins use it as a part. */
export class SpiritAnimalSkillImgItem extends VRdBase<SpiritAnimalSkillImgItemVo | undefined> {
  declare iconImg: CustomImage;
  declare lvLb: Label;
  declare awakeImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalSkillImgItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { animalBaseId, skillLv, isAwake } = this.data;
    this.iconImg.loadRemoteIcon(`spiritAnimal/skill/${animalBaseId}.png`);
    this.lvLb.text = `LV.${skillLv}`;
    this.awakeImg.visible = isAwake;
  }
}
