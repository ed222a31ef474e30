import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { makeMyRoleHeadDataVo } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { showPlace } from '../../../../ui/parts/medal.ts';
import { RANKING_BOARD_EVT, RankType } from '../../../contests/rankings/RankConst.ts';
import type { Board } from '../../../contests/rankings/RankModel.ts';
import { rewardsOf } from '../../../goals/passes/steps.ts';
import type { RankRewardVo } from '../../activityHall/DesenoActivityModel.ts';

const pages = { ranking: 0, rewards: 1 };

/** Who has done most damage in a day, and what the ranks bring in the end. */
export class DevilSeaRankUi extends Popup {
  /** The row of the run that says what its ranks bring. */
  declare exData: number;
  declare tabBtn0: RadioButton;
  declare rankScroller: Scroller;
  declare rankList: List;
  declare awardScroller: Scroller;
  declare awardList: List;
  declare emptyGroup: Group;
  /** The player's own line. */
  declare rankLabel: Label;
  declare noRankLabel: Label;
  declare head: Group;
  declare nameLabel: Label;
  declare hurtLabel: Label;
  declare ownScroller: Scroller;
  declare ownAwardList: List;
  declare noAwardLabel: Label;
  private readonly headSlot: HeadSlot;
  private board?: Board;
  private bands: RankRewardVo[] = [];

  constructor() {
    super('DevilSeaRankUiSkin', g.RankCtrl, 'panel');
    this.headSlot = new HeadSlot(this.head);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.tabBtn0.group, 'change', () => this.showPage(), this);
    this.aDEvtLit(RANKING_BOARD_EVT, this.boardCame, this);
  }

  override onShow(): void {
    super.onShow();
    this.bands = g.DesenoActivityCtrl.m_curModel.getRkAwrdDt(this.exData) ?? [];
    this.headSlot.updateData(makeMyRoleHeadDataVo());
    this.nameLabel.text = g.RoleCtrl.getRoleInfo()!.name;
    this.tabBtn0.selected = true;
    this.showPage();
    g.RankCtrl.send15001(RankType.devilsea);
  }

  private boardCame(event: Notice<typeof RANKING_BOARD_EVT>) {
    if (event.getData().type !== RankType.devilsea) return;
    this.board = event.getData();
    this.showBoard();
  }

  private get isRanking(): boolean {
    return this.tabBtn0.group!.selectedValue === pages.ranking;
  }

  private showPage() {
    this.currentState = this.isRanking ? 'rankState' : 'awardState';
    for (const scroller of [this.rankScroller, this.awardScroller, this.ownScroller]) {
      scroller.stopAnimation();
      scroller.scrollV = scroller.scrollH = 0;
    }
    this.showBoard();
  }

  private showBoard() {
    const { list = [], self_rank = 0, self_val1 } = this.board ?? {};
    this.rankList.dataProvider = new ArrayCollection(list);
    this.awardList.dataProvider = new ArrayCollection(this.bands);
    this.emptyGroup.visible = this.isRanking && !!this.board && !list.length;
    this.rankLabel.text = self_rank ? `${self_rank}` : '';
    this.noRankLabel.visible = !self_rank;
    this.hurtLabel.text = convertToChineseUnits(self_val1?.dataNum ?? 0);
    const own = this.bands.find(({ rank1, rank2 }) => rank1 <= self_rank && self_rank <= rank2);
    this.ownAwardList.dataProvider = new ArrayCollection(rewardsOf(own?.rewardList ?? []));
    this.noAwardLabel.visible = !this.isRanking && !own;
  }

  override onDestroy(): void {
    this.headSlot.destroy();
    for (const list of [this.rankList, this.awardList, this.ownAwardList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A player on the board. */
export class DevilSeaRankInfoItemRndr extends VRdBase<Board['list'][number] | undefined> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare head: Group;
  declare nameLabel: Label;
  declare hurtLabel: Label;
  private readonly headSlot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'DevilSeaRankInfoItemSkin';
    this.headSlot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, name, role_id, lev, looks, val1 } = this.data;
    showPlace(this.medalImg, this.rankLabel, rank);
    this.headSlot.updateData({ role_id, lev, looks });
    this.nameLabel.text = name;
    this.hurtLabel.text = convertToChineseUnits(val1.dataNum);
  }
}

/** What ranks from one to another bring. */
export class DevilSeaRankAwardItemRndr extends VRdBase<RankRewardVo | undefined> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare awardList: List;

  constructor() {
    super();
    this.skinName = 'DevilSeaRankAwardItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank1, rank2, rewardList } = this.data;
    showPlace(this.medalImg, this.rankLabel, rank1);
    if (this.rankLabel.text) this.rankLabel.text = `${rank1}-${rank2}`;
    this.awardList.dataProvider = new ArrayCollection(rewardsOf(rewardList));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.awardList);
    super.vRDestroy();
  }
}
