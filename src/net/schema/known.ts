/** The messages that the client can read and write by now: those of the login at first, all others once index.ts has loaded too. */
import type * as all from './index.ts';
import * as login from './login.ts';

export const requests = { ...login.requests } as typeof all.requests;
export const answers = { ...login.answers } as typeof all.answers;
