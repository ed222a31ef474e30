import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVo } from '../../../../ui/item/rewards.ts';
import { GUILD_DUNGEON_RANK_REWARDS_EVT } from '../GuildConst.ts';
import type { DungeonRankRow } from './lookups.ts';

/** What the ranks of a boss bring when it falls. */
export class GuildDungeonRankAwardUi extends Popup {
  declare awardList: List;

  constructor() {
    super('GuildDungeonRankAwardSkin', g.GuildCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(GUILD_DUNGEON_RANK_REWARDS_EVT, event => {
      this.awardList.dataProvider = new ArrayCollection(g.GuildCtrl.m_curModel.getGuildDungeonRankRewardCfgVo_dungeonIdArr(event.getData()));
    }, this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.awardList);
    super.onDestroy();
  }
}

export class GuildDungeonRankAwardItemUi extends VRdBase<DungeonRankRow> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare item1: Group;
  declare item2: Group;
  private readonly cells: ItemSlot[];

  constructor() {
    super();
    this.skinName = 'GuildDungeonRankAwardItemSkin';
    this.cells = [this.item1, this.item2].map(cell => this.hold(new ItemSlot(cell)));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { min, max, award } = this.data;
    this.medalImg.visible = min === max;
    if (this.medalImg.visible) this.medalImg.source = `sys_icon_pm0${min}`;
    this.rankLabel.text = min === max ? '' : `${min}~${max}`;
    this.item2.visible = award.length > 1;
    for (const [place, cell] of this.cells.entries()) cell.updateData(getRewardVo(award[place]));
  }
}
