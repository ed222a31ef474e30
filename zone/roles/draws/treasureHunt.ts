import type { Answer } from '../../../src/net/schema/index.ts';

/** A box in the ring of a treasure hunt; `is_reward` is 1 until it is won. */
type HuntBox = Answer<30601>['treasure_list'][number]['item_list'][number];

export const treasureHunt = () => ({
  /**
   * The treasure hunt, by layer: the ring, the luck, and when the ring is dealt for free again, in seconds; and the rewards for
   * luck that were taken.
   */
  hunt: {
    rings: {} as Record<number, HuntBox[]>, luck: { 1: 0, 2: 0 } as Record<number, number>, free: { 1: 0, 2: 0 } as Record<number, number>,
    taken: [] as number[],
  },
});
