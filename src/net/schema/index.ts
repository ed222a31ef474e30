/** All messages between client and zone, joined from the areas. */
import type { RecordOf } from './kinds.ts';
import * as login from './login.ts';
import * as role from './role.ts';
import * as settings from './settings.ts';

export const requests = { ...login.requests, ...role.requests, ...settings.requests };
export const answers = { ...login.answers, ...role.answers, ...settings.answers };

export type RequestNumber = keyof typeof requests;
export type AnswerNumber = keyof typeof answers;

/** The record that a request carries. */
export type Ask<N extends RequestNumber> = RecordOf<(typeof requests)[N]>;
/** The record that an answer or a push carries. */
export type Answer<N extends AnswerNumber> = RecordOf<(typeof answers)[N]>;
