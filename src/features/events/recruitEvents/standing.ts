/** What messages of events have in common: which hall shows the activity, and whether it is open to the player. */
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import type { EventWith } from '../../../core/mvc/event.ts';

/** An activity, and the hall that shows it. */
export interface Placed {
  activity_id: number;
  entrance: number;
}

export const getModel = () => g.SwingGiftCtrl.getCurlModel();

export const isOpen = ({ status }: { status: number }): boolean => status === activityStatus.open;

/** Marks the activity in its hall, as open or closed; answers whether it can be shown there now. */
export function place({ activity_id, entrance }: Placed, isOn: boolean, isRed = false): boolean {
  const hall = g.DesenoActivityCtrl.getCurlModel().getAcModel(entrance, activity_id);
  hall?.setActivity(activity_id, isOn, isRed);
  return !!hall && isOn;
}

/** The same for one that is lit only while it is open; pages hear of that. */
export function show(event: Placed & { status: number }, isRed: boolean, told: EventWith<[]>): void {
  if (place(event, isOpen(event), isOpen(event) && isRed)) g.SwingGiftCtrl.sendEvent(told);
}

/** Something was taken, or can be, in an activity that stays as it is. */
export function light({ activity_id, entrance }: Placed, isRed: boolean): void {
  const hall = g.DesenoActivityCtrl.getCurlModel().getAcModel(entrance, activity_id);
  hall?.setActivity(activity_id, hall.getStatusById(activity_id), isRed);
}

/** Whether the player has the level from which a run is for him. */
export function isReached({ unique_id }: { unique_id: number }): boolean {
  const { lev = 0 } = g.DesenoActivityCtrl.getCurlModel().getAcCfg(unique_id)?.condition ?? {};
  return g.RoleCtrl.getRoleLv() >= lev;
}
