import type { Component } from '../../../../engine/ui/Component.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { lookOf, lookType } from '../../../../core/lists/SettingConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { RankListVo } from '../../../../net/schema/contests/rankings.ts';
import { RankType } from '../../../contests/rankings/RankConst.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { showPlace } from '../../../../ui/parts/medal.ts';
import { FAIRYLAND_RANKING_EVT } from './FairylandConst.ts';

/** Rows that come with each frame. */
const rowsAtOnce = 2;

/** The board of the fairyland. */
export class FaRankUi extends Popup {
  declare rankList: List;
  declare ownRankLb: Label;
  declare ownNameLb: Label;
  declare ownScoreLb: Label;
  declare ownHead: Component;
  declare backBtn: Button;
  private readonly ownSlot: HeadSlot;
  private readonly rows = new ArrayCollection<RankListVo>();
  private waiting: RankListVo[] = [];

  constructor() {
    super('FaRanUiSk', g.DailyDungeonCtrl);
    this.ownSlot = new HeadSlot(this.ownHead);
    this.rankList.dataProvider = this.rows;
    this.button(this.backBtn, () => g.DailyDungeonCtrl.closeFaRaUi());
    this.aDEvtLit(FAIRYLAND_RANKING_EVT, this.showBoard, this);
  }

  override onDestroy(): void {
    g.Schedule.removeFrameCall(this.addRows, this);
    disposeDataGroup(this.rankList);
    this.ownSlot.destroy();
    super.onDestroy();
  }

  private showBoard(event: Notice<typeof FAIRYLAND_RANKING_EVT>) {
    const { name, config, data: { type, list, self_rank, self_val1 } } = event.getData();
    if (type !== RankType.fairyland) return;
    this.ownRankLb.text = self_rank ? `${self_rank}` : '未上榜';
    this.ownNameLb.text = name;
    this.ownScoreLb.text = `${self_val1.dataNum}`;
    this.ownSlot.updateData(config);
    this.rows.source = [];
    this.waiting = list.toSorted((one, other) => one.rank - other.rank);
    g.Schedule.addFrameCall(this.addRows, this);
  }

  private addRows() {
    for (const row of this.waiting.splice(0, rowsAtOnce)) this.rows.addItem(row);
    if (!this.waiting.length) g.Schedule.removeFrameCall(this.addRows, this);
  }
}

/** Names stand in the colour of their VIP level. */
const firstNameStyle = 119;

export class FaRankItem extends VRdBase<RankListVo> {
  declare medalImg: Image;
  declare rankLb: Label;
  declare nameLb: Label;
  declare scoreLb: Label;
  declare head: Component;
  private readonly slot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'FaRanItRdrSk';
    this.slot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, name, looks, val1 } = this.data;
    showPlace(this.medalImg, this.rankLb, rank);
    this.nameLb.text = name;
    this.nameLb.style = `newfontStyle${firstNameStyle + (lookOf(looks, lookType.vip) ?? 0)}`;
    this.scoreLb.text = `${val1.dataNum}`;
    this.slot.updateData(this.data);
  }
}
