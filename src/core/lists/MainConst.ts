/** The main tabs, and what the main screen's model tells. */
import type { RollNotice } from '../../features/home/mainScreen/MainCtrl.ts';
import { eventNamed } from '../mvc/event.ts';

/** The main tabs by number. */
export const funcGroup = { city: 0, hero: 1, zhuzhen: 2, lilian: 3, guild: 4, vip: 5, fight: 6 } as const;
export type MainFunc = (typeof funcGroup)[keyof typeof funcGroup];

/** The same tabs by name, as their red points are addressed. */
export type FuncName = keyof typeof funcGroup;

/** Carries the tab that was switched to. */
export const updateFuncSelectEvent = eventNamed<[tab: MainFunc]>('updateFuncSelectEvent');
/** Their base ids. */
export const TOP_BAR_CURRENCIES_EVT = eventNamed<[left: number, right: number]>('SET_MAIN_UP_MONEY_TYPE');
/** The two from before show again. */
export const TOP_BAR_CURRENCIES_RESTORED_EVT = eventNamed('RESTORE_MAIN_UP_MONEY_TYPE');
export const MAIN_TAB_RED_EVT = eventNamed<[tab: FuncName, isRed: boolean]>('SET_MAIN_UP_BTN_VISIBLE');
/** The role has risen, and whatever led to that has come: a battle is on by now. */
export const NEW_LEVEL_EVT = eventNamed('NEW_LEVEL_EVT');
export const FLOATING_TEXT_EVT = eventNamed<[text: string]>('STR_FLOAT_TIPS_EVT');
/** Carries its kind: the base id of experience or a currency. */
export const GAIN_LANDED_EVT = eventNamed<[kind: number]>('EVT1');
export const FREE_TAX_LEVY_EVT = eventNamed<[isWaiting: boolean]>('EVT2');
/** Carries a chat record that is to roll across the top. */
export const CHAT_SHOW_NOTICE_SCROLL = eventNamed<[notice: RollNotice]>('CHAT_SHOW_NOTICE_SCROLL');
