import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { SectionToChinese } from '../../../../core/utils/numbers.ts';
import { ComHeroHeadSlot } from '../../../../ui/heads/ComHeroHeadSlot.ts';
import { itemType } from '../../../../ui/heads/NComHeroHeadConst.ts';
import type { KfLolTeamVo } from '../KfLolConst.ts';

/** A team before a match: its power, and the hero of each place. */
export class KfMatHCont extends Component {
  declare powerLb: Label;
  declare troopGp: Group;
  declare troopImg: Image;
  declare troopLb: Label;
  private readonly heads: ComHeroHeadSlot[];

  constructor() {
    super();
    this.skinName = 'KfMatHContSk';
    this.heads = [1, 2, 3, 4, 5, 6].map(place => new ComHeroHeadSlot(this.getChildByName(`item${place}`) as Group));
    for (const head of this.heads) head.setType(itemType.adventureHero);
  }

  /** Which of the player's teams it is shows where there are two. */
  updateData({ power, isMy, heroList }: KfLolTeamVo, number: number, hasTwo: boolean): void {
    this.troopImg.source = isMy ? 'tddbxzs_com_bg_5' : 'tddbxzs_com_bg_4';
    this.troopGp.visible = hasTwo;
    this.troopLb.text = `阵容${SectionToChinese(number)}`;
    this.powerLb.text = `${power}`;
    this.heads.forEach((head, index) => head.updateData(heroList[index]));
  }

  override destroy(): void {
    for (const head of this.heads) head.destroy();
    super.destroy();
  }
}
