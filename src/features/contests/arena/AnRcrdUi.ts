import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { ARENA_RECORDS_EVT, type ArenaRecord, EFightResultType } from './ArenaConst.ts';
import { changeOf, sidesOf } from './sides.ts';

/** The player's battles in the arena: those that he began, and those that he had to stand. */
export class AnRcrdUi extends Popup {
  declare panel: Group;
  declare listGroup: List;
  /** Shows while there is nothing to tell. */
  declare gotoGroup: Group;

  constructor() {
    super('AnRcrdUiSk', g.ArenaCtrl, 'panel');
    // Also while it opens.
    this.setMaskClickFunc(this.onHide);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(ARENA_RECORDS_EVT, event => {
      const records = event.getData();
      this.listGroup.dataProvider = new ArrayCollection(records);
      this.gotoGroup.visible = !records.length;
    }, this);
  }

  override onHide(): void {
    g.ArenaCtrl.closeRcrdUi();
  }

  override onDestroy(): void {
    disposeDataGroup(this.listGroup);
    super.onDestroy();
  }
}

const { atkSuccess, defSuccess, defFail } = EFightResultType;

/** A battle: the player at the left, whoever began it. */
export class AnRcrdRd extends VRdBase<ArenaRecord | undefined> {
  declare head1: Group;
  declare head2: Group;
  declare bgImg: Image;
  declare selfName: Label;
  declare enemyName: Label;
  declare pointLab: Label;
  declare enemyPointLab: Label;
  declare timeLabel: Label;
  declare kindLabel: Label;
  declare replayBtn: Group;
  private readonly heads: HeadSlot[];

  constructor() {
    super();
    this.skinName = 'AnRcrdRdSk';
    this.heads = [this.head1, this.head2].map(head => new HeadSlot(head));
    this.button(this.replayBtn, () => this.data && g.ArenaCtrl.showFightRcrd(this.data.record_id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { result, time } = this.data;
    const sides = sidesOf({ ...this.data, award: [] });
    const isDefence = result === defSuccess || result === defFail;
    const [own, other] = isDefence ? sides.toReversed() : sides;
    this.bgImg.source = result === atkSuccess || result === defSuccess ? 'dxt_25' : 'dxt_26';
    this.kindLabel.text = isDefence ? '防守' : '进攻';
    this.timeLabel.text = timeLayout(time, true, true, false);
    this.selfName.text = own.name;
    this.enemyName.text = other.name;
    this.heads[0].updateData(own.head);
    this.heads[1].updateData(other.head);
    HtmlUtil.setHtml(this.pointLab, `积分：${own.point}${changeOf(own.change)}`);
    HtmlUtil.setHtml(this.enemyPointLab, `积分：${other.point}${changeOf(other.change)}`);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const one of this.heads) one.destroy();
  }
}
