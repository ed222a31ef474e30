/** The vocabulary of the mailbox, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Mail } from './records.ts';

/** The tabs, and what each of them shows: notices, and letters. */
export const EmailTabType = { tab_0: 0, tab_1: 1, type_1: 1, type_2: 2 } as const;

/** What comes from the guild holds the words of its members. */
export const guildMail = 2;

/** The longest subjects are written smaller. */
export const longSubject = 14;

/** A letter is kept for so many seconds. */
export const validity = 1_296_000;

export const MAIL_LIST_EVT = eventNamed<[store: { list: Mail[] }]>('e1');
export const MAIL_ITEMS_TAKEN_EVT = eventNamed<[id: int64]>('e6');
export const MAIL_READ_EVT = eventNamed<[ids: Answer<16006>['ids']]>('e7');
export const MAIL_OPENED_EVT = eventNamed<[letter: Mail]>('e10');
