import type { Answer } from '../../../src/net/schema/index.ts';

export const godAnimals = () => ({
  /** Who strikes along, by their ids in the storage. */
  god_places: [] as Answer<31301>['list'],
  /** The kinds that it has ever owned, and the pairs of these that it has activated. */
  god_kinds: [] as number[],
  god_pairs: [] as number[],
  /** Draws of a day: for nothing, and for 仙玉. */
  god_draws: { day: 0, free: 0, gold: 0 },
});
