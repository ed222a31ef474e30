/** The keys of the settings that the server keeps. */
import type { int64 } from '../../net/int64.ts';
import type { Answer } from '../../net/schema/index.ts';
import { eventNamed } from '../mvc/event.ts';
export const SET_RFSCALE = 'rfScale';
export const SET_MUSIC = 'music';
export const SET_SOUND = 'sound';

/** The kinds of looks that a role has. */
export const lookType = { head: 1, headBorder: 2, figure: 3, title: 4, vip: 5, bubble: 6, back: 7 } as const;

/** What somebody wears of a kind. */
export const lookOf = (looks: readonly { key: number; val: number }[], kind: number): number | undefined => looks.find(({ key }) => key === kind)?.val;

/** The tabs of the settings: who the player is, and how he looks. */
export const tabType = { Info: 0, ChangeLook: 1 } as const;

/** The pages of the second tab. */
export const changeLookType = { Figure: 0, Head: 1, HeadBorder: 2, Title: 3, Bubble: 4 } as const;

/** The settings have come, and say whether there is music. */
export const UPDATE_SETTING_MUSIC = eventNamed('UPDATE_SETTING_MUSIC');
/** The same for sounds. */
export const UPDATE_SETTING_SOUND = eventNamed('UPDATE_SETTING_SOUND');

export const TITLES_CHANGED_EVT = eventNamed<[isListedAnew: boolean]>('SCMD_12211');
export const HEAD_BORDERS_CHANGED_EVT = eventNamed<[isListedAnew: boolean]>('SCMD_12221');
export const HEADS_LISTED_EVT = eventNamed('SCMD_12231');
export const FIGURES_LISTED_EVT = eventNamed('SCMD_12241');
export const HEAD_WORN_EVT = eventNamed<[id: number]>('SCMD_12232');
export const FIGURE_WORN_EVT = eventNamed<[id: number]>('SCMD_12242');
export const CHAT_BUBBLES_CHANGED_EVT = eventNamed<[bubbles: Answer<12251> | undefined, isListedAnew: boolean]>('SCMD_12251');
/** A title, head border or chat bubble. */
export const LOOK_GAINED_EVT = eventNamed('SET_SYS_TITLE_RED');

/** In the dressing room another look was chosen to be looked at; carries its id. */
export const SELECT_FIGURE_CHANGE = eventNamed<[id: number]>('SELECT_FIGURE_CHANGE');
export const SELECT_HEAD_CHANGE = eventNamed<[id: number]>('SELECT_HEAD_CHANGE');
export const SELECT_HEAD_BORDER_CHANGE = eventNamed<[id: number]>('SELECT_HEAD_BORDER_CHANGE');
export const SELECT_TITLE_CHANGE = eventNamed<[id: number]>('SELECT_TITLE_CHANGE');
export const SELECT_BUBBLE_CHANGE = eventNamed<[id: number]>('SELECT_BUBBLE_CHANGE');

export const REPORTED_PLAYER_EVT = eventNamed<[player: { roleId: int64; roleName: string }]>('SET_INFORM_EVT');
export const REPORTED_PLAYER_MESSAGES_EVT = eventNamed<[record: Answer<10418>]>('SHOW_MSG_RECORD');
/** Or isn't ticked any more. */
export const REPORTED_MESSAGE_TICKED_EVT = eventNamed<[index: number]>('SEL_MSG_ITEM');
