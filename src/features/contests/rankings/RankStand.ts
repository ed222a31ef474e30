import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { Component } from '../../../engine/ui/Component.ts';
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import type { RankListVo } from '../../../net/schema/contests/rankings.ts';
import { Statue } from './Statue.ts';
import { isOfPower, textOf } from './words.ts';

/** Where one of the first three of a board stands. */
export class RankStand extends Component {
  declare place: Group;
  declare nobodyImg: Image;
  declare nameLabel: Label;
  declare powerGroup: Group;
  declare powerLabel: Label;
  declare descLabel: Label;
  private readonly statue = new Statue();
  private player?: RankListVo;

  constructor() {
    super();
    this.skinName = 'RankStandSkin';
    this.place.addChild(this.statue);
    this.addEventListener('tap', this.tapped, this);
  }

  show(rankType: number, player?: RankListVo): void {
    this.player = player;
    this.statue.show(player?.looks);
    this.nobodyImg.visible = !player;
    this.nameLabel.text = player?.name ?? '虚位以待';
    this.powerGroup.visible = !!player && isOfPower(rankType);
    this.powerLabel.text = `${player?.val1.dataNum ?? ''}`;
    this.descLabel.text = player ? textOf(rankType, player.val1.dataNum, player.desc) : '';
  }

  private tapped() {
    if (this.player) g.RoleCtrl.Send12064(this.player.role_id, embattleType.base);
    else g.ViewMgr.showTips('虚位以待');
  }

  override destroy(): void {
    this.statue.destroy();
    super.destroy();
  }
}
