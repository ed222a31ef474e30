/*
 * Shows the ranking as a list, with the player's own ranks, power and realm apart from it. SwdCtrl
 * asks for the ranking when the popup opens, and one event brings the rows and the player's own
 * values together. Each row is drawn by SwdRankRd from its entry in rank_list.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Component } from '../../../engine/ui/Component.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { setReamLevLab } from '../../../core/UiUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { showPlace } from '../../../ui/parts/medal.ts';
import { SWORD_ARENA_RANKING_EVT } from './SwdConst.ts';

/**
 * Rank 0 stands for no rank, in the present one as in the best one: 0 gives "未上榜", 5 gives "5".
 */
const rankText = (rank: number) => rank ? `${rank}` : '未上榜';

/** Who stands where, and the player himself below it. */
export class SwdRank extends Popup {
  declare panel: Group;
  declare rankList: List;
  declare head: Component;
  declare nameLb: Label;
  declare realmLb: Label;
  declare fightLb: Label;
  declare rankLb: Label;
  declare bestLb: Label;
  private readonly headSlot: HeadSlot;

  constructor() {
    super('SwdRankSk', g.SwdCtrl, 'panel');
    this.headSlot = new HeadSlot(this.head);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(SWORD_ARENA_RANKING_EVT, event => this.showRanking(event.getData()), this);
  }

  private showRanking({ my_rank, my_max_rank, my_fc, my_name, my_lev, my_looks, rank_list }: Answer<14215>) {
    // The id is taken from the role's own data, and stays undefined as long as there is none.
    this.headSlot.updateData({ id: g.RoleCtrl.getRoleInfo()?.rid, level: my_lev, looks: my_looks });
    this.nameLb.text = my_name;
    // The player's realm comes from VipCtrl, not from the ranking; his row in the list does the
    // same, so the two agree.
    setReamLevLab(this.realmLb, g.VipCtrl.jingJieLev);
    this.fightLb.text = `${my_fc}`;
    this.rankLb.text = rankText(my_rank);
    this.bestLb.text = `历史最高排名：${rankText(my_max_rank)}`;
    this.rankList.dataProvider = new ArrayCollection(rank_list);
  }

  override onDestroy(): void {
    this.headSlot.destroy();
    disposeDataGroup(this.rankList);
    super.onDestroy();
  }
}

/**
 * A row of the ranking. Its data can change while it lives, so dataChanged sets each part anew,
 * also those that robots go without.
 */
export class SwdRankRd extends VRdBase<Answer<14215>['rank_list'][number] | undefined> {
  declare medalImg: Image;
  declare rankLb: Label;
  declare head: Component;
  declare nameLb: Label;
  declare realmLb: Label;
  declare zoneLb: Label;
  declare fightLb: Label;
  private readonly headSlot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'SwdRankRdSk';
    this.headSlot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    // Without data the row keeps what it showed.
    if (!this.data) return;
    const { id, rank, name, zone_id, is_robot, fc, lev, looks, realm_lev } = this.data;
    showPlace(this.medalImg, this.rankLb, rank);
    this.nameLb.text = name;
    this.zoneLb.text = is_robot ? '' : `区服: S${zone_id}`;
    this.fightLb.text = `${fc}`;
    // A robot, or a player whose realm_lev is 0, shows no realm; leaving the layout as well keeps
    // the label from holding a gap.
    this.realmLb.visible = this.realmLb.includeInLayout = !is_robot && realm_lev > 0;
    // Ids are int64 objects and are compared by isEqual. In the player's own row the present level
    // wins: with realm_lev 3 and jingJieLev 4 it shows 4.
    setReamLevLab(this.realmLb, g.RoleCtrl.getRoleInfo()?.rid.isEqual(id) ? g.VipCtrl.jingJieLev : realm_lev);
    this.headSlot.updateData({ id, level: lev, looks });
  }
}
