import type { EventRun } from '../rules/events/runs.ts';

export const events = () => ({
  /** What it does in the events that run, by their activities. */
  events: {} as Record<number, EventRun | undefined>,
  /** Found by idling, for a shop that takes them. */
  mirror_piece: 0,
});
