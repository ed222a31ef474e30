import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { Component } from '../../engine/ui/Component.ts';
import { g } from '../../core/g.ts';
import { getSkillTypeStr } from '../../core/lists/FightConst.ts';
import { rUiClkEft, uRUiClkEft } from '../../core/utils/clickEffect.ts';
import { addTapLit, remEvtLit } from '../../core/utils/listeners.ts';
import type { HeroSkill } from '../../features/heroes/hero/kinds/kinds.ts';
import { HeldIcon } from '../parts/HeldIcon.ts';

/** One of a hero's two skills. A tap explains both. */
export class HeroSkillSlot extends Component {
  declare itemGroup: Group;
  declare iconImg: Image;
  declare skillName: Label;
  private readonly icon: HeldIcon;
  private record?: HeroSkill;

  constructor(noTap = false) {
    super();
    this.skinName = 'HeroSkillItemSkin';
    this.icon = new HeldIcon(this.iconImg);
    if (noTap) return;
    rUiClkEft(this.itemGroup);
    addTapLit(this.itemGroup, this.explain, this);
  }

  setData(skill: HeroSkill): void {
    this.removeIcon();
    this.record = skill;
    const row = g.FightCtrl.getCurlModel().getSkillData(skill.skillId);
    if (!row) return;
    this.skillName.text = getSkillTypeStr(row.type) ?? '';
    this.icon.load(`skill/${row.icon}.png`);
  }

  private explain() {
    if (this.record) g.TipsCtrl.showSkillTips(this.record.normalSkill, this.record.angerSkill);
  }

  hideSkillType(): void {
    this.itemGroup.getChildByName('skillTypeImage')!.visible = false;
  }

  removeIcon(): void {
    this.icon.release();
  }

  onDestroy(): void {
    this.removeIcon();
    uRUiClkEft(this.itemGroup);
    remEvtLit(this.itemGroup);
  }
}
