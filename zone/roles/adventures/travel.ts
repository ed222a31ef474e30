import type { Gain } from '../../rules/items.ts';

export interface Bounty {
  id: number;
  /** A row of the events. */
  base_id: number;
  /** When its heroes are back, in seconds; 0 while nobody was sent. */
  finish_time: number;
  gain: Gain;
  /** Rows of the conditions. */
  conditions: number[];
  /** Who is away for it. */
  heroes: number[];
}

export const travel = () => ({
  /** The board: on which day new ones were put up, for how many places, how often it was renewed since, and the number of the last one. */
  bounties: { day: 0, places: 0, renewals: 0, last_id: 0, list: [] as Bounty[] },
});
