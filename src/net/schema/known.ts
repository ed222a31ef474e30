/** The messages that the client can read and write so far: those of the login, then what the city needs, at last all of them. */
import type * as all from './index.ts';
import * as login from './entrance/login.ts';

export const requests = { ...login.requests } as typeof all.requests;
export const answers = { ...login.answers } as typeof all.answers;
