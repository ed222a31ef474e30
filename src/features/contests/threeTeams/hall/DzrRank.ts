import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { showVipName } from '../../../../ui/heads/vipName.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { showPlace } from '../../../../ui/parts/medal.ts';
import { type RankingVo, type RankVo, THREE_TEAMS_RANKING_EVT } from '../DzrConst.ts';

const rankText = (rank: number) => rank ? `${rank}` : '未上榜';

/** The best of the week, and the player himself below them. */
export class DzrRank extends Popup {
  declare head: Group;
  declare nameLb: Label;
  declare vipImg: CustomImage;
  declare fightLb: Label;
  declare rankLb: Label;
  declare bestLb: Label;
  declare scoreLb: Label;
  declare rankList: List;
  private readonly headSlot: HeadSlot;

  constructor() {
    super('DzrRankUiSk', g.DzrCtrl, 'panel');
    this.headSlot = new HeadSlot(this.head);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(THREE_TEAMS_RANKING_EVT, event => this.showRanking(event.getData()), this);
  }

  private showRanking({ sRank, mRank, sFg, sName, score, sHead, rankLs }: RankingVo) {
    this.headSlot.updateData(sHead);
    showVipName(this.nameLb, this.vipImg, sName, sHead.looks);
    this.fightLb.text = `战力：${sFg}`;
    this.rankLb.text = rankText(sRank);
    this.bestLb.text = `历史最高排名：${rankText(mRank)}`;
    this.scoreLb.text = `积分:${score}`;
    this.rankList.dataProvider = new ArrayCollection(rankLs);
  }

  override onHide(): void {
    g.DzrCtrl.closeRankUi();
  }

  override onDestroy(): void {
    this.headSlot.destroy();
    disposeDataGroup(this.rankList);
    super.onDestroy();
  }
}

export class DzrRankRd extends VRdBase<RankVo | undefined> {
  /** A medal, or the rank. */
  declare cp0: Image;
  declare cp3: Label;
  declare cp1: CustomImage;
  declare cp2: Label;
  declare cp4: Label;
  declare cp5: Label;
  declare cp8: Group;
  declare cp9: Label;
  declare cp10: Label;
  private readonly headSlot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'DzrRankItSk';
    this.headSlot = this.hold(new HeadSlot(this.cp8));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, name, ser, gld, fight, score, head } = this.data;
    showPlace(this.cp0, this.cp3, rank);
    showVipName(this.cp2, this.cp1, name, head.looks);
    this.cp4.text = ser ? `S${ser}` : '';
    this.cp5.text = `战力：${fight}`;
    this.cp9.text = `积分：${score}`;
    this.cp10.text = `宗门：${gld}`;
    this.headSlot.updateData(head);
  }
}
