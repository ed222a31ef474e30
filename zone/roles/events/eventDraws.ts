import type { DrawRun } from '../../rules/events/eventDraws.ts';

export const eventDraws = () => ({
  /** What it has drawn in the runs of events, by their kinds. */
  draw_runs: {} as Record<string, DrawRun | undefined>,
  /** The hero whom festivals are to favour; 0 for the first of them. */
  favoured_hero: 0,
});
