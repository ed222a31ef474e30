import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { Component } from '../../../../engine/ui/Component.ts';
import { getNameByZoneAndStr, numberToChinese } from '../../../../core/utils/numbers.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { Statue } from '../../rankings/Statue.ts';
import type { KfLolLegendVo } from '../KfLolConst.ts';

/** So many are named by their rank. */
const named = 3;

/** Where one of the best of a season stands. */
export class KfSeaStaIt extends Component {
  declare stoneImg: Image;
  declare figureGroup: Group;
  declare designationImg: CustomImage;
  declare rankImg: Image;
  declare rankLb: Label;
  declare nameLabel: Label;
  declare powerGroup: Group;
  declare powerLabel: Label;
  private readonly statue = new Statue();

  constructor() {
    super();
    this.skinName = 'KfSeaStaItSk';
    this.figureGroup.addChild(this.statue);
  }

  /** Shows who was so good; without one the place is empty. */
  updateData(rank: number, legend?: KfLolLegendVo): void {
    this.stoneImg.source = `kf_stone${Math.min(rank, named)}`;
    this.rankLb.text = `第${numberToChinese(rank)}名`;
    this.rankImg.visible = this.rankLb.visible = !!legend && rank <= named;
    this.powerGroup.visible = this.designationImg.visible = !!legend;
    this.nameLabel.text = legend ? getNameByZoneAndStr(legend.zone_id, legend.name) : '虚位以待';
    this.powerLabel.text = `${legend?.power ?? ''}`;
    this.statue.show(legend?.looks);
    if (legend) this.designationImg.loadRemoteIcon(`designation/${legend.designationBaseId}.png`);
  }

  override destroy(): void {
    this.statue.destroy();
    super.destroy();
  }
}
