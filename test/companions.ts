/** Battles in which animals strike along. */
import type { Side } from '../zone/battle/sides.ts';

/** The same side with animals in three places: the second round has none. */
export const withAnimals = (side: Side): Side => ({
  ...side,
  companions: [1, 3, 4].map(pos => ({ pos, base_id: 13020000 + 10 * pos, deeds: [{ hurt: 40, to: 'three' }], attributes: side.fighters[0].attributes })),
});
