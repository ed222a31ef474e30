import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { getSkillTypeStr } from '../../core/lists/FightConst.ts';
import type { Notice } from '../../core/mvc/event.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { setVisibleAndLayout } from '../../core/utils/display.ts';
import type { SkillRow } from '../../features/battles/fight/FightModel.ts';
import type { CustomImage } from '../parts/CustomImage.ts';
import { DarkTip } from './TipSheets.ts';
import { SKILL_TIP_EVT } from './TipsConst.ts';

/** What a skill does, or both skills of a hero. */
export class SkillTips extends DarkTip {
  declare skill1: Group;
  declare skill2: Group;

  constructor() {
    super('SkillTipsSkin');
    this.aDEvtLit(SKILL_TIP_EVT, this.show, this);
  }

  private show(event: Notice<typeof SKILL_TIP_EVT>) {
    const { skill_base, next_skill_base } = event.getData();
    this.fill(this.skill1, skill_base);
    this.fill(this.skill2, next_skill_base);
  }

  private fill(block: Group, skill: SkillRow | undefined) {
    setVisibleAndLayout(block, !!skill);
    if (!skill) return;
    const part = <T extends DisplayObject>(name: string) => block.getChildByName(name) as T;
    const type = getSkillTypeStr(skill.type);
    part<Label>('type').text = type ? `类型：${type}` : '';
    part<Label>('name').text = skill.name;
    HtmlUtil.setHtml(part('desc'), skill.desc);
    this.addLoadIcon(part<CustomImage>('icon'), `skill/${skill.icon}.png`);
  }
}
