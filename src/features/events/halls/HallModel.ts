import { g } from '../../../core/g.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** They have opened, ended, or have something else to do. */
export const HALL_ACTIVITIES_CHANGED_EVT = eventNamed('UPDATE_SWING_GIFT_ACTIVITY_RED');

/** What a hall of events knows of its activities: which are open, and which have something to do. */
export class HallModel extends ModelBase {
  private readonly access_status = new Set<number>();
  private readonly red_dic = new Set<number>();

  /** Its button in the city, an `EActivityId`. */
  constructor(private readonly button: number) {
    super();
  }

  /** What is over may still have rewards to take. */
  setActivity(id: number, isOpen: boolean, isRed = false): void {
    mark(this.access_status, id, isOpen);
    mark(this.red_dic, id, isRed);
    this.updateIcon();
    this.sendEvent(HALL_ACTIVITIES_CHANGED_EVT);
  }

  /** The city has its button while any activity is open. */
  updateIcon(): void {
    if (!this.access_status.size) return g.CityCtrl.delAcivityBtn(this.button);
    g.CityCtrl.addAcivityBtn(this.button);
    g.CityCtrl.setAcivityBtnRed(this.button, this.getRedStatus());
  }

  getStatusById(id: number): boolean {
    return this.access_status.has(id);
  }

  getRedById(id: number): boolean {
    return this.red_dic.has(id);
  }

  getRedStatus(): boolean {
    return this.red_dic.size > 0;
  }

  clearCtrlState(): void {
    this.access_status.clear();
    this.red_dic.clear();
  }
}

function mark(ids: Set<number>, id: number, isIn: boolean) {
  if (isIn) ids.add(id);
  else ids.delete(id);
}
