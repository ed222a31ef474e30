/*
 * Shows what a stage of the recharge days brings. The day arrives with the event, but the reward
 * is looked up in the model's 19150 record, so that record must be there before the event is sent.
 * MidAutumnActivityPage4 opens the popup for stages that are not due.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { FESTIVAL_STAGE_PREVIEW_EVT } from './MidAutumnActivityConst.ts';

/** What so many days of recharging bring. */
export class MidAutumnActivityAwardPreviewUi extends Popup {
  declare descLab: Label;
  declare goodItem: Group;
  declare okBtn: Button;
  private readonly slot: ItemSlot;

  constructor() {
    super('MidAutumnActivityAwardPreviewSkin', g.MidAutumnActivityCtrl, 'panel');
    // Needs goodItem from the skin, so it can only follow super().
    this.slot = new ItemSlot(this.goodItem);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.okBtn, this.onHide);
    this.aDEvtLit(FESTIVAL_STAGE_PREVIEW_EVT, this.show, this);
  }

  private show(event: Notice<typeof FESTIVAL_STAGE_PREVIEW_EVT>) {
    const day = event.getData();
    this.descLab.text = `连续充值${day}天后可获得以下物品奖励`;
    // Only the first item of the stage is shown; without a record or a matching day the slot gets
    // undefined.
    this.slot.updateData(g.MidAutumnActivityCtrl.getCurlModel().scmd19150Data?.tar_list.find(one => one.day === day)?.items[0]);
  }

  override onDestroy(): void {
    this.slot.destroy();
    super.onDestroy();
  }
}
