/** What a player has in a run of the treasure dig: with each run all begins anew. */
export const digRun = (start = 0) => ({
  /** When the run began, in seconds; 0 for none. */
  start,
  layer: 1,
  /** The final treasure that is chosen for the layer, 0 for none; and the dig that brings it up. */
  chosen: 0,
  depth: 0,
  /** By cell, the row of what lay there; 0 for the final treasure. */
  found: {} as Record<number, number>,
  /** How often each final treasure has come up, by its id. */
  treasures: {} as Record<number, number>,
  /** Spades. */
  bought: 0,
});

export type DigRun = ReturnType<typeof digRun>;

export const treasureDig = () => ({ treasure_dig: digRun() });
