import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** The devil sea: its tabs, its board, and what its model tells. */

// ---- the board

/** Its state came, a box was opened, or reward cells were taken. */
export const DEVIL_SEA_BOARD_EVT = eventNamed('UPDATE_TREASURE_INFO_EVT');
export const DEVIL_SEA_SEALS_UNDONE_EVT = eventNamed<[cells: number[]]>('PLAY_TREASURE_EFF_EVT');
export const DEVIL_SEA_REWARD_CELLS_EVT = eventNamed('UPDATE_TREASURE_REWARD_GRID_EVT');
export const DEVIL_SEA_EXCHANGE_SEEN_EVT = eventNamed('OPEN_TREASURE_EXCHANGE_EVT');

// ---- the boss

export const DEVIL_SEA_BOSS_EVT = eventNamed<[record: Answer<19375>]>('CHALLENGE_INFO_EVT');
export const DEVIL_SEA_DAMAGE_REWARDED_EVT = eventNamed<[answer: Answer<19377>]>('GETHURTAWARD_INFO_EVT');

// ---- what is paid, packs and tasks

export const DEVIL_SEA_PAYMENTS_EVT = eventNamed('SOUL_INFO_EVT');
export const DEVIL_SEA_PAYMENT_REWARDED_EVT = eventNamed('GETSOULAWARD_INFO_EVT');
export const DEVIL_SEA_PACKS_EVT = eventNamed('GIFT_INFO_EVT');
export const DEVIL_SEA_TASKS_EVT = eventNamed<[group: number]>('TASK_INFO_EVT');
export const DEVIL_SEA_TASK_CLAIMED_EVT = eventNamed<[group: number]>('TASKSTATUS_INFO_EVT');
export const DEVIL_SEA_TASK_PROGRESS_EVT = eventNamed<[group: number]>('TASKPROGRESS_INFO_EVT');

/** The hall has seen that all but its board is over. */
export const DEVIL_SEA_WEEK_OVER_EVT = eventNamed('ACTIVITY_ENDTIME_EVT');

/** The cells of the board, and those around it that reward full rows and columns. */
export const treasureGridMaxNum = 25;
export const treasureRewardMaxNum = 11;

export const tabType = { treasure: 0, fight: 1, zhanling: 2, gift: 3, soul: 4 } as const;

/** How a reward cell is. */
export const treasureStatus = { NOT_GET: 0, CAN_GET: 1, HAS_GET: 2 } as const;

/** The only group of tasks that there is. */
export const taskGroup = 1;
