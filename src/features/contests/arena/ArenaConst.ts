/** The vocabulary of the arena, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

export type ArenaInfo = Answer<14201>;
export type ArenaEnemy = ArenaInfo['enemy_list'][number];
export type ArenaRecord = ArenaInfo['log_list'][number];
/** How a challenge went: in the arena, or in the sword duels, which show it on the same screens. */
export type Outcome = Answer<14206> | Answer<14219>;

/** A score box: not reached yet, taken, or ready. */
export const EAwardStatus = { doing: 0, have: 1, canGain: 2 } as const;
/** How a battle went for the player. */
export const EFightResultType = { atkSuccess: 1, atkFail: 2, defSuccess: 3, defFail: 4 } as const;
/** Whether there are records that the player hasn't seen. */
export const ERecordStatus = { wait: 0, see: 1, none: 2 } as const;
/** Whose results show: the arena's, or those of the sword duels. */
export const ERsl = { nml: 0, swd: 1 } as const;
export type Rsl = (typeof ERsl)[keyof typeof ERsl];
/** Rows of settings: free challenges a day, rewards that the hub shows, and the challenges after which battles may be skipped. */
export const EArenaType = { arena_cfg_free_count: 6, arena_reward_show: 14, arena_skip_fight: 15 } as const;

/** The item that pays for a challenge. */
export const ticket = 1000110;

/** Whom the player may challenge. */
export const ENEMY_LIST_EVT = eventNamed<[enemies: ArenaEnemy[]]>('UPDATE_ENEMY_LIST_EVT');
/** Whether others can be asked for, and what the button says until then. */
export const ARENA_REFRESH_EVT = eventNamed<[isReady: boolean, text?: string]>('UPDATE_FRESH_BTN_EVT');
export const ARENA_STANDING_EVT = eventNamed<[info: ArenaInfo]>('UPDATE_SELF_VIEW_EVT');
/** How long the season goes on. */
export const REMAIN_TIME_EVT = eventNamed<[time: string]>('UPDATE_REMAIN_TIME_EVT');
export const AWARD_STATUS_EVT = eventNamed<[boxes: ArenaInfo['target_awards']]>('UPDATE_AWARD_STATUS_EVT');
export const ARENA_OPPONENT_DETAILS_EVT = eventNamed<[enemy: Answer<12090>]>('UPDATE_INFO_VIEW_EVT');
export const FIGHT_RESULT_EVT = eventNamed<[outcome: Outcome, kind: Rsl]>('UPDATE_FIGHT_RESULT_EVT');
export const ARENA_RECORDS_EVT = eventNamed<[records: ArenaRecord[]]>('UPDATE_RECORD_EVT');
export const ARENA_FREE_CHALLENGES_EVT = eventNamed<[isFree: boolean, count: number]>('UPDATE_CHALLENGE_BTN_EVT');
export const RECORD_RED_EVT = eventNamed<[isUnseen: boolean]>('UPDATE_RECORD_RED_EVT');
