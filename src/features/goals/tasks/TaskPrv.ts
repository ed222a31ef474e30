/*
 * Lists what one box for the day's activity holds. The popup doesn't know which box that is: the
 * controller's `openTaskPrv` opens it and then sends the rewards, which replace the list.
 */
import type { List } from '../../../engine/ui/List.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { CbAPreRndr } from '../../../core/view/CbAPreUi.ts';
import { Popup } from '../../../core/view/Popup.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { TASK_BOX_REWARDS_EVT, type TaskReward } from './AcvConst.ts';

/** What is in a box for the day's activity. */
export class TaskPrv extends Popup {
  declare awardList: List;
  declare okBtn: Button;
  private readonly rewards = new ArrayCollection<TaskReward>();

  constructor() {
    super('TaskPrvSk', g.AcvCtrl, 'contentGroup');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.awardList.itemRenderer = CbAPreRndr;
    this.awardList.dataProvider = this.rewards;
    this.button(this.okBtn, this.onHide);
    // Has to listen by the time the controller's callback runs, since the rewards are sent once
    // per opening and the list has no other source.
    this.aDEvtLit(TASK_BOX_REWARDS_EVT, event => this.rewards.source = event.getData(), this);
  }

  override onDestroy(): void {
    disposeDataGroup(this.awardList);
    super.onDestroy();
  }
}
