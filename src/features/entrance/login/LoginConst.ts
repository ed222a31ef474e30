/** What the screens of the login hear, and what they choose from. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { PageClass } from '../../../core/view/SystemBaseWin.ts';
import type { ServerZoneVo } from './ServerZoneVo.ts';
import type { BigServerItemVo, SmallServerItemVo } from './ZoneChoice.ts';

// ---- on the login's model

export const ZONE_CHOSEN_EVT = eventNamed<[zone: ServerZoneVo]>('SELECT_BEGIN_SERVER_EVT');
export const ZONE_TABS_EVT = eventNamed<[tabs: BigServerItemVo[]]>('UPDATE_BIG_SERVER_EVT');
export const ZONE_TAB_CHOSEN_EVT = eventNamed<[index: number]>('SELECT_BIG_SERVER_EVT');
/** Those of the chosen tab; nothing if there are no zones at all. */
export const ZONE_ROWS_EVT = eventNamed<[rows?: SmallServerItemVo[]]>('UPDATE_SMALL_SERVER_EVT');
/** Carries whether the channel asks who plays. */
export const LOGIN_BY_CHANNEL_EVT = eventNamed<[isAsked: boolean]>('UPDATE_LOGIN_EVT');
export const REVIEW_VERSION_KNOWN_EVT = eventNamed('UPDATE_LOGINBG_RECORD_EVT');
export const VERSION_TEXT_EVT = eventNamed<[text: string]>('BR');
/** Carries whether the player is asked to agree to the policies, and whether he has. */
export const POLICIES_ASKED_EVT = eventNamed<[isAsked: boolean]>('POYVIS');
export const POLICIES_AGREED_EVT = eventNamed<[isAgreed: boolean]>('POYSLT');
/** Four lists that go together: each notice has a title, a class of page, a kind of button and a content. */
export const OPERATOR_NOTICES_EVT = eventNamed<[titles: string[], pages: PageClass[], buttons: number[], contents: string[]]>('e1');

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
