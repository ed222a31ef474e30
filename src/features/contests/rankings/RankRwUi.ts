import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { type RankBand, type RankRewards, SHOW_RANK_REWARDS_EVT } from './RankRwCtrl.ts';

/** What a mode pays by ranks, and what the player's own rank gets. */
export class RankRwUi extends Popup {
  declare panel: Group;
  declare dailyTips: Label;
  declare rankLabel: Label;
  declare noRankLabel: Label;
  declare bandList: List;
  declare ownList: List;
  declare emptyLabel: Label;
  declare closeGroup: Group;
  private readonly bands = new ArrayCollection<RankBand>();
  private readonly own = new ArrayCollection<RankBand['rwDtLs'][number]>();

  constructor() {
    super('RankRwSk', g.RankRwCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bandList.dataProvider = this.bands;
    this.ownList.dataProvider = this.own;
    this.button(this.closeGroup, this.onCLickMaskImg);
    this.aDEvtLit(SHOW_RANK_REWARDS_EVT, this.showRewards, this);
  }

  private showRewards(event: Notice<typeof SHOW_RANK_REWARDS_EVT>) {
    const { descTxt, rank, rwLs, myLt }: RankRewards = event.getData();
    this.dailyTips.text = descTxt;
    this.rankLabel.text = `${rank}`;
    this.rankLabel.visible = rank > 0;
    this.noRankLabel.visible = !rank;
    if (rwLs) this.bands.source = rwLs;
    if (myLt) this.own.source = myLt;
    this.emptyLabel.visible = !this.own.length;
  }

  override onDestroy(): void {
    disposeDataGroup(this.bandList);
    disposeDataGroup(this.ownList);
    super.onDestroy();
  }
}

/** Some ranks, and what they get. */
export class RankRwItem extends VRdBase<RankBand> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare goodsList: List;

  constructor() {
    super();
    this.skinName = 'RankRwRenSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank1, rank2, rwDtLs } = this.data;
    const isSingle = rank1 === rank2;
    this.medalImg.visible = isSingle && rank1 <= 3;
    if (this.medalImg.visible) this.medalImg.source = `sys_icon_pm0${rank1}`;
    this.rankLabel.visible = !this.medalImg.visible;
    this.rankLabel.text = isSingle ? `${rank1}` : `${rank1}-${rank2}`;
    this.goodsList.dataProvider = new ArrayCollection([...rwDtLs]);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.goodsList);
  }
}
