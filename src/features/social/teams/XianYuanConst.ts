/** The vocabulary of small teams, and what their model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';

/** The player's own team has changed. */
export const SMALL_TEAM_CHANGED_EVT = eventNamed('UPDATE_MY_XIAN_YUAN_INFO');
/** The list of teams has changed, or the player has applied to one or answered an invitation. */
export const SMALL_TEAM_LIST_EVT = eventNamed('UPDATE_OTHER_TEAM_LIST_XIAN_YUAN_INFO');
/** Others have applied, or invite the player, or don't any more. */
export const SMALL_TEAM_APPLICATIONS_EVT = eventNamed('UPDATE_APPLY_LIST_INFO');
/** There are others who could be invited, or some of them have been. */
export const SMALL_TEAM_CANDIDATES_EVT = eventNamed('UPDATE_INVITE_LIST_INFO');
/** The tasks have moved on, or what they have put into the box. */
export const SMALL_TEAM_TASKS_EVT = eventNamed('UPDATE_XIAN_YUAN_TASK_INFO');

/** So many teams are asked for at once. */
export const OTHER_XY_LIST_PAGE_COL_NUM = 100;

/** Of a task: not done, its reward can be taken, and is taken. */
export const TaskStatus = { none: 0, canGet: 1, hasGet: 2 } as const;

/** Who can be invited: friends, or others. */
export const InviteTabType = { fri: 1, unfri: 2 } as const;

/** The rows of the table's first sheet. */
export const XianYuanBaseId = { teamNum: 1, giftScore: 2, giftAward: 3, createNeedStage: 4, dismissNeedItem: 5, taskResetTime: 6 } as const;

/** What becomes of a team, by 32104. */
export const teamDeed = { dissolve: 1, part: 2, leave: 3, call: 4 } as const;
/** What a player does about a team, by 32107. */
export const teamAnswer = { apply: 1, accept: 2, refuse: 3 } as const;
/** What a team does about who applies, by 32109. */
export const applicantAnswer = { accept: 1, refuse: 2 } as const;
