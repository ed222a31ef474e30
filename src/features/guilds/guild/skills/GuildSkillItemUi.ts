import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { playOnce } from '../../../../ui/parts/playOnce.ts';
import { highest, type SkillPosition } from './lookups.ts';

const risen = 1000049;

/** An art in the circle of its career. */
export class GuildSkillItemUi extends Component {
  declare iconImg: CustomImage;
  declare levLabel: Label;
  declare selectImg: DisplayObject;
  declare lightImg: DisplayObject;
  declare levBar: ProgressBar;
  declare effectGroup: Group;
  private shown?: SkillPosition;

  constructor() {
    super();
    this.skinName = 'GuildSkillItemSkin';
  }

  show(position: SkillPosition): void {
    const { career, pos, lev } = position;
    if (this.shown && this.shown.lev !== lev) playOnce(this.effectGroup, risen);
    this.shown = position;
    this.levLabel.text = `${lev}`;
    Object.assign(this.levBar, { maximum: highest, value: lev });
    this.iconImg.loadRemoteIcon(`guildSkill/${career}_${pos}.png`);
  }

  set isLit(value: boolean) {
    setComponentGray(this.iconImg, value);
    this.lightImg.visible = value;
  }

  set isChosen(value: boolean) {
    this.selectImg.visible = value;
  }

  override destroy(): void {
    for (const one of [...this.effectGroup.children]) one.destroy();
    this.iconImg.destroy();
    super.destroy();
  }
}
