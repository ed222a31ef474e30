/** Who has cleared the most floors of the eight trigrams. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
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
import { showFigure } from '../../contests/arena/figures.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { showVipName } from '../../../ui/heads/vipName.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { showPlace } from '../../../ui/parts/medal.ts';
import { type ElrRankRow, EXPLORATION_RANKING_EVT } from './ElrConst.ts';

const figureScale = 1.5;
export class ElrRank extends Popup {
  declare firstModel: Group;
  declare firstGroup: Group;
  declare firstHead: Group;
  declare firstOffice: CustomImage;
  declare firstName: Label;
  declare firstScore: Label;
  declare emptyLab: DisplayObject;
  declare rankList: List;
  declare ownRank: Label;
  declare ownScore: Label;
  private readonly head: HeadSlot;
  private model?: BonesAni;

  constructor() {
    super('ElrRankSk', g.ElrCtrl, 'panel');
    this.head = new HeadSlot(this.firstHead);
    this.firstModel.visible = this.firstGroup.visible = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(EXPLORATION_RANKING_EVT, this.showRanking, this);
  }

  private showRanking(event: Notice<typeof EXPLORATION_RANKING_EVT>) {
    const { first, rankLs, mRank, mSc } = event.getData();
    this.emptyLab.visible = !first;
    this.firstModel.visible = this.firstGroup.visible = !!first;
    if (!first) return;
    this.head.updateData(first.head);
    showVipName(this.firstName, this.firstOffice, first.name, first.head.looks);
    this.firstScore.text = `已通关层数${first.aSc}`;
    this.rankList.dataProvider = new ArrayCollection(rankLs);
    this.ownRank.text = mRank ? `${mRank}` : '未上榜';
    this.ownScore.text = `${mSc}层`;
    const isNew = !this.model;
    this.model = showFigure(this.model, first.head.looks, figureScale);
    if (this.model && isNew) this.firstModel.addChild(this.model);
  }

  override onDestroy(): void {
    this.model?.destroy();
    this.head.destroy();
    disposeDataGroup(this.rankList);
    super.onDestroy();
  }
}

export class ElrRankRd extends VRdBase<ElrRankRow | undefined> {
  declare medalImg: Image;
  declare rankLab: Label;
  declare head: Group;
  declare officeImg: CustomImage;
  declare nameLab: Label;
  declare scoreLab: Label;
  private readonly slot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'ElrRankRdSk';
    this.slot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, zone, name, aSc, head } = this.data;
    showPlace(this.medalImg, this.rankLab, rank);
    this.slot.updateData(head);
    showVipName(this.nameLab, this.officeImg, `[S${zone}]${name}`, head.looks);
    this.scoreLab.text = `${aSc}`;
  }
}
