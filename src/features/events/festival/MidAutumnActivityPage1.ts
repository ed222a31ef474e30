/*
 * Lists a festival's tasks with progress, time left and ways to act. Showing the page asks for the
 * tasks; the event that follows makes showTasks join the model's record with the table's rows and
 * hand goals to GoalPage, whose list draws each through MidAutumnActivityPageItem1. The page holds
 * no tasks of its own, so each event rebuilds the whole list.
 */
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { getTimeFormat3 } from '../../../core/utils/time.ts';
import { type Goal, GoalItem, GoalPage } from '../halls/GoalPage.ts';
import { FESTIVAL_TASKS_EVT } from './MidAutumnActivityConst.ts';

/** A task, what it is called, and how many seconds are left for it. */
interface FestivalTask extends Goal {
  title: string;
  /**
   * Worked out against the server's clock when the list is built; it doesn't count down by itself.
   */
  left: number;
}

/** What can be done during a festival, each with the way to its place. */
export class MidAutumnActivityPage1 extends GoalPage {
  constructor(activity: number) {
    super('MidAutumnActivityPage1Skin', g.MidAutumnActivityCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goalList.itemRenderer = MidAutumnActivityPageItem1;
    this.aDEvtLit(FESTIVAL_TASKS_EVT, this.showTasks, this);
  }

  override onShow(): void {
    super.onShow();
    g.MidAutumnActivityCtrl.send19155(this.activity);
  }

  private showTasks() {
    const model = g.MidAutumnActivityCtrl.getCurlModel();
    const tasks = model.scmd19155Data;
    // The model keeps one record for whichever activity was asked last, so tasks of another
    // festival, or none yet, leave the page as it is.
    if (tasks?.activity_id !== this.activity) return;
    this.countTo(tasks.end_time);
    // toSorted copies, which leaves the model's order alone. flatMap lets a task without a row in
    // the table vanish, as its title, reward and link would be missing.
    this.showGoals(tasks.list.toSorted((one, other) => one.id - other.id).flatMap(({ id, value, target_value, status, end_time }): FestivalTask[] => {
      const row = model.getActivityAchieveTaskConfig(id);
      if (!row) return [];
      const { base_id, num: quantity } = row.award[0];
      return [{
        title: row.title, text: `${row.desc}（${value}/${target_value}）`, progress: { value, maximum: target_value }, items: [{ base_id, quantity }], status, left: end_time - g.NetMgr.getTime(),
        take: () => this.ifOpen(() => g.MidAutumnActivityCtrl.send19156(id)),
        go: () => g.GetWayCtrl.getWayHandler(g.GetWayCtrl.getGetWayDataByKey(row.link)),
      }];
    }));
  }
}

/** One of them. */
export class MidAutumnActivityPageItem1 extends GoalItem<FestivalTask> {
  declare titleLab: Label;
  declare leftLab: Label;

  constructor() {
    super('MidAutumnActivityPageItem1Skin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    this.titleLab.text = this.data.title;
    this.leftLab.text = `剩余${getTimeFormat3(this.data.left)}`;
  }
}
