import { eventNamed } from '../../../../core/mvc/event.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';

export const taskStatus = { open: 0, due: 1, done: 2, taken: 3 } as const;
/** Of the reward for all tasks. */
export const lastStatus = { open: 0, taken: 1, due: 2 } as const;

export interface MxTask {
  id: number;
  /** By which `AcvCtrl` knows the way to it. */
  type: number;
  name: string;
  value: number;
  rewVo: RewardVo;
  proVo?: ItemRow;
  status: number;
  progress: number;
}

export interface MxActivity {
  /** So many tasks are needed for the last reward, and are done. */
  num: number;
  finish_num: number;
  end_time: number;
  status: number;
  taskList: MxTask[];
}

export const FIRST_TASKS_EVT = eventNamed<[activity: MxActivity]>('EVT1');
