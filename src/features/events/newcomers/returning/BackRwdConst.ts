import { eventNamed } from '../../../../core/mvc/event.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';

type Told = Answer<19350>;

/** What can be done with a reward. */
export const backStatus = { open: 0, due: 1, taken: 2 } as const;

export type BackReward = Told['return_gift'][number] & { base_data?: ItemRow };

type Rewarding<Row> = Omit<Row, 'award'> & { award: BackReward[] };

/** A day on which the player came again. */
export type BackDay = Rewarding<Told['login_list'][number]> & {
  /** Whether it has come, and which day it is now. */
  isOpen?: boolean;
  curDay?: number;
};
export type BackTask = Rewarding<Told['task_list'][number]>;
export type BackBox = Rewarding<Told['treasure_list'][number]>;

/** All that a player gets who was away for a long time. */
export interface BackRwdInfoVo {
  aid: number;
  uid: number;
  start_time: number;
  end_time: number;
  task_end_time: number;
  status: number;
  entrance: number;
  /** 1 once the gift for coming back is taken. */
  is_reward: number;
  reward_list: BackReward[];
  tips: string;
  login_list: BackDay[];
  login_day: number;
  task_list: BackTask[];
  /** How many tasks are done, and how many the box needs. */
  task_num: number;
  task_numMax: number;
  box_list: BackBox[];
  /** Whether a day, a task, a box waits. */
  red_login: boolean;
  red_task: boolean;
  red_des: boolean;
}

export const RETURNING_REWARDS_EVT = eventNamed<[record: BackRwdInfoVo]>('e1');
export const RETURNING_DAYS_EVT = eventNamed<[days: BackDay[]]>('e5');
export const RETURNING_TASK_PROGRESS_EVT = eventNamed<[task: Answer<19353>]>('e6');
