import type { DrawRun } from '../rules/events/eventDraws.ts';

export const eventDraws = () => ({
  /** What it has drawn in the runs of events, by their kinds. */
  draw_runs: {} as Record<string, DrawRun | undefined>,
});
