import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { makeMyRoleHeadDataVo } from '../../../../core/global/ComCt.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { RankListVo } from '../../../../net/schema/contests/rankings.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { RankType } from '../../../contests/rankings/RankConst.ts';
import { HeadSlot } from '../../../../ui/heads/HeadSlot.ts';
import { showPlace } from '../../../../ui/parts/medal.ts';
import { ADVENTURE_RANKING_EVT } from '../AdvConst.ts';

/** Who has come farthest, and where the player stands himself. */
export class AdvRankUi extends Popup {
  declare list: List;
  declare noTipsGp: DisplayObject;
  declare head: Group;
  declare nameLabel: Label;
  declare powerLabel: Label;
  declare rankLabel: Label;
  declare noRankLabel: Label;
  declare floorLabel: Label;
  declare killLabel: Label;
  private readonly headSlot: HeadSlot;

  constructor() {
    super('AdvRankUiSk', g.AdvCtrl, 'panel');
    this.headSlot = new HeadSlot(this.head);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = AdvRankRndr;
    const { name, fc } = g.RoleCtrl.getRoleInfo()!;
    this.nameLabel.text = name;
    this.powerLabel.text = `${fc}`;
    this.headSlot.updateData(makeMyRoleHeadDataVo());
    this.aDEvtLit(ADVENTURE_RANKING_EVT, event => this.show(event.getData()), this);
  }

  private show({ type, self_rank, self_val1, self_val2, list }: Answer<15001>) {
    if (type !== RankType.adventure) return;
    this.noRankLabel.visible = !self_rank;
    this.rankLabel.text = self_rank ? `${self_rank}` : '';
    this.floorLabel.text = `${self_val1.dataNum}`;
    this.killLabel.text = `${self_val2}`;
    this.list.dataProvider = new ArrayCollection(list.toSorted((one, other) => one.rank - other.rank));
    this.noTipsGp.visible = !list.length;
  }

  override onDestroy(): void {
    this.headSlot.destroy();
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

export class AdvRankRndr extends VRdBase<RankListVo | undefined> {
  declare medalImg: Image;
  declare rankLabel: Label;
  declare head: Group;
  declare nameLabel: Label;
  declare floorLabel: Label;
  declare killLabel: Label;
  private readonly headSlot: HeadSlot;

  constructor() {
    super();
    this.skinName = 'AdvRankRndrSk';
    this.headSlot = this.hold(new HeadSlot(this.head));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, name, val1, val2 } = this.data;
    showPlace(this.medalImg, this.rankLabel, rank);
    this.nameLabel.text = name;
    this.headSlot.updateData(this.data);
    this.floorLabel.text = val1.dataStr;
    this.killLabel.text = `${val2}`;
  }
}
