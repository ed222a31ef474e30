/** Rows that tell what animals do in battle, and what else their stars bring. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { MiddleStar } from '../../../../ui/parts/MiddleStar.ts';
import type { AnimalSkillRow } from '../rows.ts';

/** From this level on skills are awakened ones. */
const firstAwakened = 5;

interface SpiritAnimalSkillItemVo {
  cofVo: AnimalSkillRow;
  /** Shows what it does once awakened. */
  isAwake: boolean;
  isAct: boolean;
}

/** A level of the skill. */
export class SpiritAnimalSkillItem extends VRdBase<SpiritAnimalSkillItemVo> {
  declare middleStar: MiddleStar;
  declare lvLb: Label;
  declare desLb: Label;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalSkillItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { star, skill_lv = 0, skill_desc, wake_up_skill_desc }, isAwake, isAct } = this.data;
    this.currentState = isAct ? 'hasAct' : 'noAct';
    this.middleStar.setGrayStarNum(star);
    this.lvLb.text = `LV.${skill_lv}${isAwake && skill_lv >= firstAwakened ? '（觉醒）' : ''}`;
    this.desLb.text = isAwake ? wake_up_skill_desc : skill_desc;
  }
}

type SpiritAnimalSkillTalentItemVo = SpiritAnimalSkillItemVo;

/** What a star brings; levels of the skill have its mark before them. */
export class SpiritAnimalSkillTalentItem extends VRdBase<SpiritAnimalSkillTalentItemVo> {
  declare desLb: Label;
  declare skillImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'SpiritAnimalSkillTalentItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { star, performance, skill_desc, wake_up_skill_desc }, isAwake, isAct } = this.data;
    this.currentState = isAct ? 'hasAct' : 'noAct';
    this.skillImg.visible = !!performance;
    this.desLb.text = `${performance ? ' '.repeat(12) : ''}【${star ? `${star}星` : '初始'}激活】：${isAwake ? wake_up_skill_desc : skill_desc}`;
  }
}
