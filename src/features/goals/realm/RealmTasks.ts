/** The tasks that lead to the next realm, two in a row. */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { RealmTask } from '../../shops/recharge/VipCtrl.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';

const status = { underWay: 0, claimable: 1, claimed: 2 };

export class VipListItem extends VRdBase<RealmTask[]> {
  declare itemGroup: Group;

  constructor() {
    super();
    this.skinName = 'VipListItemSkin';
  }

  protected override dataChanged(): void {
    for (const [index, cell] of (this.itemGroup.children as VipItem[]).entries()) {
      cell.data = this.data?.[index];
      cell.visible = !!cell.data;
    }
  }

  override vRDestroy(): void {
    super.vRDestroy();
    for (const cell of this.itemGroup.children as VipItem[]) cell.vRDestroy();
  }
}

/** A task, with its reward. */
export class VipItem extends VRdBase<RealmTask | undefined> {
  declare bgImg: Image;
  declare titleLb: Label;
  declare rewardGroup: Group;
  declare getBtn: Button;
  declare goBtn: Button;
  declare completeImg: Image;
  declare redImg: Image;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'VipItemSkin';
    this.slot = this.hold(new ItemSlot(this.rewardGroup));
    this.button(this.getBtn, () => this.data && g.VipCtrl.send12403(this.data.task_id));
    this.button(this.goBtn, () => this.data && g.AcvCtrl.jumpToFunc(this.data.type));
  }

  protected override dataChanged(): void {
    if (!this.data) return this.slot.resetView();
    const { data: task } = this;
    const isDone = task.status === status.claimed;
    this.bgImg.source = isDone ? 'jj_com_bg_06' : 'jj_com_bg_07';
    this.titleLb.text = StringUtil.format('[0]([1]/[2])', task.name, isDone ? task.client_value : task.progress, task.client_value);
    this.titleLb.textColor = isDone ? 0x616161 : 0x603a21;
    this.completeImg.visible = isDone;
    this.getBtn.visible = this.redImg.visible = task.status === status.claimable;
    this.goBtn.visible = task.status === status.underWay;
    this.slot.updateData(task.rewardVo);
  }
}
