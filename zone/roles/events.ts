import type { EventRun } from '../rules/events/runs.ts';

export const events = () => ({
  /** What it does in the events that run, by their activities. */
  events: {} as Record<number, EventRun | undefined>,
  /** The gifts of the last weekend that it has taken. */
  weekend_gifts: { start: 0, taken: [] as number[] },
  /** The dress that it was offered on such a weekend: the item, and whether it was bought. */
  dress_offer: { start: 0, item: 0, isBought: false },
  /** On how many days of a round it has paid, when it last did, and the rewards that it has taken. */
  charge_days: { cycle: 1, days: 0, last_day: 0, taken: [] as number[] },
  /** First purchases count anew, and it hasn't heard of that. */
  has_new_bonuses: false,
  /** Found by idling, for a shop that takes them. */
  mirror_piece: 0,
});
