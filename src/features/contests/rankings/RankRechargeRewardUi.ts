import type { Component } from '../../../engine/ui/Component.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { RANKING_BOARD_EVT, RankType } from './RankConst.ts';
import type { RankListItemVo } from './records.ts';
import { ownRow, rowOf } from './rows.ts';

/** Everybody who has recharged today, and the player's own place among them. */
export class RankRechargeRewardUi extends Popup {
  declare panel: Group;
  declare closeGroup: Group;
  declare listScroller: Scroller;
  declare rankList: List;
  /** One of them shows once the board has come: the player himself, or that nobody is there. */
  declare infoGroup: Group;
  declare noDataGroup: Group;
  declare head: Component;
  declare rankLabel: Label;
  declare noRankLabel: Label;
  declare nameLabel: Label;
  declare realmLabel: Label;
  declare powerLabel: Label;
  declare descLabel: Label;
  private readonly rows = new ArrayCollection<RankListItemVo>();
  private readonly own = ownRow();
  private readonly headSlot: HeadSlot;
  private rankType: number = RankType.level;

  constructor() {
    super('RankRechargeRwSk', g.RankCtrl, 'panel');
    this.headSlot = new HeadSlot(this.head);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listScroller.visible = this.infoGroup.visible = this.noDataGroup.visible = false;
    this.rankList.dataProvider = this.rows;
    this.button(this.closeGroup, this.onCLickMaskImg);
    this.aDEvtLit(RANKING_BOARD_EVT, this.boardCame, this);
  }

  override onShow(): void {
    super.onShow();
    this.rankType = this.exData ?? RankType.level;
    g.RankCtrl.send15001(this.rankType);
  }

  private boardCame(event: Notice<typeof RANKING_BOARD_EVT>) {
    const { type, list, self_rank, self_val1 } = event.getData();
    if (type !== this.rankType) return;
    this.rows.source = list.map(one => rowOf(type, one));
    this.listScroller.visible = true;
    this.infoGroup.visible = list.length > 0;
    this.noDataGroup.visible = !list.length;
    this.rankLabel.text = `${self_rank}`;
    this.rankLabel.visible = self_rank > 0;
    this.noRankLabel.visible = !self_rank;
    this.headSlot.updateData(this.own.heroHeadData);
    setReamLevLab(this.realmLabel, g.VipCtrl.jingJieLev);
    this.nameLabel.text = this.own.name!;
    this.powerLabel.text = `${this.own.val2}`;
    this.descLabel.text = `充值${self_val1.dataNum}元`;
  }

  override onDestroy(): void {
    this.headSlot.destroy();
    disposeDataGroup(this.rankList);
    super.onDestroy();
  }
}
