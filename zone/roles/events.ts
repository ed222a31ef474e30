import type { EventRun } from '../rules/events/runs.ts';

export const events = () => ({
  /** What it does in the events that run, by their activities. */
  events: {} as Record<number, EventRun | undefined>,
});
