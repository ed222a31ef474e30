import type { IncomingMessage } from 'node:http';

const localName = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** Logins have no password here, so pages from elsewhere must not reach them through the player's browser. */
export function isFromHere({ headers: { host = '', origin } }: IncomingMessage): boolean {
  return localName.test(host) && (!origin || localName.test(origin.replace(/^https?:\/\//, '')));
}
