/** Operations of the devil sea's controller: the tasks that bring the points of its pass. */
import { g } from '../../../../core/g.ts';
import type { TaskInfoListVo } from '../../../../net/schema/events/devilSea.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ETaskState } from '../../../goals/tasks/AcvConst.ts';
import { DEVIL_SEA_TASK_CLAIMED_EVT, DEVIL_SEA_TASK_PROGRESS_EVT, DEVIL_SEA_TASKS_EVT } from '../DevilSeaConst.ts';

export function send30040(type: number): void {
  g.DevilSeaCtrl.snMsg(30040, { type });
}

export function send30041(type: number, id: number): void {
  g.DevilSeaCtrl.snMsg(30041, { type, id });
}

export function rv30040({ type, task_list }: Answer<30040>): void {
  g.DevilSeaCtrl.dic30040Data.set(type, task_list);
  g.DevilSeaCtrl.sendEvent(DEVIL_SEA_TASKS_EVT, type);
}

export function rv30041({ res, msg, type, id }: Answer<30041>): void {
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  if (change(type, id, { status: ETaskState.gain })) g.DevilSeaCtrl.sendEvent(DEVIL_SEA_TASK_CLAIMED_EVT, type);
}

export function rv30042({ type, id, status, value }: Answer<30042>): void {
  if (change(type, id, { status, value })) g.DevilSeaCtrl.sendEvent(DEVIL_SEA_TASK_PROGRESS_EVT, type);
}

/** Answers whether the group is known. */
function change(type: number, id: number, values: Partial<TaskInfoListVo>): boolean {
  const tasks = getTaskInfo(type);
  const task = tasks?.find(one => one.id === id);
  if (task) Object.assign(task, values);
  return !!tasks;
}

export const getTaskInfo = (type: number): Answer<30040>['task_list'] | undefined => g.DevilSeaCtrl.dic30040Data.get(type);
