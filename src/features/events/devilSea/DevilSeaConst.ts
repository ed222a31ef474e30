import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** The devil sea: its tabs, its board, and what its model tells. */

// ---- the board

/** Its state came, a box was opened, or reward cells were taken. */
export const UPDATE_TREASURE_INFO_EVT = eventNamed('UPDATE_TREASURE_INFO_EVT');
/** Seals were undone. */
export const PLAY_TREASURE_EFF_EVT = eventNamed<[cells: number[]]>('PLAY_TREASURE_EFF_EVT');
/** Reward cells have changed. */
export const UPDATE_TREASURE_REWARD_GRID_EVT = eventNamed('UPDATE_TREASURE_REWARD_GRID_EVT');
/** The player has looked into the exchange. */
export const OPEN_TREASURE_EXCHANGE_EVT = eventNamed('OPEN_TREASURE_EXCHANGE_EVT');

// ---- the boss

export const CHALLENGE_INFO_EVT = eventNamed<[record: Answer<19375>]>('CHALLENGE_INFO_EVT');
export const GETHURTAWARD_INFO_EVT = eventNamed<[answer: Answer<19377>]>('GETHURTAWARD_INFO_EVT');

// ---- what is paid, packs and tasks

export const SOUL_INFO_EVT = eventNamed('SOUL_INFO_EVT');
export const GETSOULAWARD_INFO_EVT = eventNamed('GETSOULAWARD_INFO_EVT');
export const GIFT_INFO_EVT = eventNamed('GIFT_INFO_EVT');
/** The tasks came, one was claimed, or one has gone on. */
export const TASK_INFO_EVT = eventNamed<[group: number]>('TASK_INFO_EVT');
export const TASKSTATUS_INFO_EVT = eventNamed<[group: number]>('TASKSTATUS_INFO_EVT');
export const TASKPROGRESS_INFO_EVT = eventNamed<[group: number]>('TASKPROGRESS_INFO_EVT');

/** The hall has seen that all but its board is over. */
export const ACTIVITY_ENDTIME_EVT = eventNamed('ACTIVITY_ENDTIME_EVT');

/** The cells of the board, and those around it that reward full rows and columns. */
export const treasureGridMaxNum = 25;
export const treasureRewardMaxNum = 11;

export const tabType = { treasure: 0, fight: 1, zhanling: 2, gift: 3, soul: 4 } as const;

/** How a reward cell is. */
export const treasureStatus = { NOT_GET: 0, CAN_GET: 1, HAS_GET: 2 } as const;

/** The only group of tasks that there is. */
export const taskGroup = 1;
