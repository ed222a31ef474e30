import type { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { HALL_ACTIVITIES_CHANGED_EVT, type HallModel } from './HallModel.ts';
import { HallUi } from './HallUi.ts';
import type { ActivityTab } from './openHall.ts';

/** A hall each of whose tabs has an activity: its model knows which of them have something to do. */
export abstract class ActivityHallUi extends HallUi {
  constructor(private readonly hall: CtrlBase<HallModel>, private readonly activityTabs: readonly ActivityTab[]) {
    super(hall, activityTabs);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(HALL_ACTIVITIES_CHANGED_EVT, this.showReds, this);
  }

  protected override isRed(tab: number): boolean {
    return this.activityTabs.some(({ idx, clzCtorParam }) => idx === tab && this.hall.getCurlModel().getRedById(clzCtorParam));
  }
}
