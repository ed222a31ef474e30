/** What the line and those who listen to it agree on. */

/** What the line tells: it stands, it is closed, it failed. */
export const socketConnectedEvent = 'socketconnected';
export const socketClosedEvent = 'socketclose';
export const socketErrorEvent = 'socketError';

/** In ms: between two heartbeats, and how long the server may leave them unanswered. */
export const HEART_TIME = 2000;
export const CLOSE_TIME = 90_000;

/** Commands that a developer follows: the log names each packet of theirs. */
export const PRINT_PROTO_GROUP: ReadonlySet<number> = new Set();

/** How a request went, in the `res` or `code` of its answer. */
export const errorCode = {
  fail: 0,
  success: 1,
  /** Only of a login: the list of zones is out of date. */
  refreshServerList: 2,
} as const;
