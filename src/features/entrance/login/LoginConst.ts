/** What the screens of the login hear, and what they choose from. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { PageClass } from '../../../core/view/SystemBaseWin.ts';
import type { ServerZoneVo } from './ServerZoneVo.ts';
import type { BigServerItemVo, SmallServerItemVo } from './ZoneChoice.ts';

// ---- on the login's model

/** Another zone is chosen. Carries it. */
export const SELECT_BEGIN_SERVER_EVT = eventNamed<[zone: ServerZoneVo]>('SELECT_BEGIN_SERVER_EVT');
/** Carries the tabs of the list of zones. */
export const UPDATE_BIG_SERVER_EVT = eventNamed<[tabs: BigServerItemVo[]]>('UPDATE_BIG_SERVER_EVT');
/** Carries the index of the tab that is chosen. */
export const SELECT_BIG_SERVER_EVT = eventNamed<[index: number]>('SELECT_BIG_SERVER_EVT');
/** Carries the rows of that tab; nothing if there are no zones at all. */
export const UPDATE_SMALL_SERVER_EVT = eventNamed<[rows?: SmallServerItemVo[]]>('UPDATE_SMALL_SERVER_EVT');
/** Carries whether the channel asks who plays. */
export const UPDATE_LOGIN_EVT = eventNamed<[isAsked: boolean]>('UPDATE_LOGIN_EVT');
/** The version under review is known. */
export const UPDATE_LOGINBG_RECORD_EVT = eventNamed('UPDATE_LOGINBG_RECORD_EVT');
/** Carries the text that tells the version. */
export const BR_EVT = eventNamed<[text: string]>('BR');
/** Carries whether the player is asked to agree to the policies, and whether he has. */
export const POYVIS_EVT = eventNamed<[isAsked: boolean]>('POYVIS');
export const POYSLT_EVT = eventNamed<[isAgreed: boolean]>('POYSLT');
/** Carries the notices as four lists: titles, classes of pages, kinds of buttons, contents. */
export const E1 = eventNamed<[titles: string[], pages: PageClass[], buttons: number[], contents: string[]]>('e1');

/** The lists of zones: the recommended ones, those where the account has a role, all. */
export const EServerType = { recomed: 0, self: 1, all: 2 } as const;
export type ServerType = (typeof EServerType)[keyof typeof EServerType];

/** The kinds of notices: the first three show at the login, the last one in play. */
export const EGgType = { t1: 1, t2: 2, t3: 3, t4: 4, t5: 5 } as const;
/** Their titles. */
export const GGT_SGC = ['', '更新公告', '新服通知', '温馨提示', '系统介绍', '最新公告'];

// ---- what the device remembers

/** "1" once the player has agreed to the policies. */
export const USER_POLICY_CHECK_DOVA = 'USER_POLICY_CHECK_DOVA';
/** The account that was typed last in our own edition. */
export const accountKey = 'localAcc';
