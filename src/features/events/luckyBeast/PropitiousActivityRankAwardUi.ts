import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import { RANKING_BOARD_EVT, RankType } from '../../contests/rankings/RankConst.ts';
import type { GuildRankRow } from './PropitiousActivityModel.ts';

const medals = 3;

/** What the ranks of guilds bring each member who has given something. */
export class PropitiousActivityRankAwardUi extends Popup {
  declare dailyListView: List;
  declare myQueue: Label;
  declare myAwards: List;

  constructor() {
    super('TaxesActivityRankAwardSkin', g.RankCtrl, 'panel');
    this.dailyListView.dataProvider = new ArrayCollection(this.model.getRankConfigList(this.run));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(RANKING_BOARD_EVT, this.boardCame, this);
  }

  override onShow(): void {
    super.onShow();
    g.RankCtrl.send15001(RankType.propitious, 1, 100);
  }

  private get model() {
    return g.PropitiousActivityCtrl.getCurlModel();
  }

  private get run() {
    return this.model.scmd19060Data?.unique_id;
  }

  private boardCame(event: Notice<typeof RANKING_BOARD_EVT>) {
    const { type, self_rank } = event.getData();
    if (type !== RankType.propitious) return;
    this.myQueue.text = self_rank ? `${self_rank}` : '未上榜';
    this.myAwards.dataProvider = new ArrayCollection(getRewardVoList(this.model.getRankConfigByRank(this.run, self_rank)?.award ?? []));
  }

  override onDestroy(): void {
    for (const list of [this.dailyListView, this.myAwards]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** Some ranks: the best have a medal. */
export class TaxesActivityRankAwardItemRender extends VRdBase<GuildRankRow | undefined> {
  declare queueIcon: Image;
  declare queueLabel: Label;
  declare awards: List;

  constructor() {
    super();
    this.skinName = 'AnAwrdItmSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, lower, upper, award } = this.data;
    this.queueIcon.visible = id <= medals;
    if (id <= medals) this.queueIcon.source = `sys_icon_pm0${id}`;
    this.queueLabel.text = id <= medals ? '' : lower === upper ? `${lower}` : `${lower}-${upper}`;
    this.awards.dataProvider = new ArrayCollection(getRewardVoList(award));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.awards);
    super.vRDestroy();
  }
}
