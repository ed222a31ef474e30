import type { EventRun } from '../../rules/events/runs.ts';

export const events = () => ({
  /** What it does in the events that run, by their activities. */
  events: {} as Record<number, EventRun | undefined>,
  /** The last week, by `weekOf`, in which the feast took the lucky beast's place for it. */
  feast_week: 0,
  /** The gifts of the last weekend that it has taken. */
  weekend_gifts: { start: 0, taken: [] as number[] },
  /** The dress that it has bought on such a weekend. */
  dress_offer: { start: 0, item: 0, isBought: false },
  /** On how many days of a round it has paid, when it last did, and the rewards that it has taken. */
  charge_days: { cycle: 1, days: 0, last_day: 0, taken: [] as number[] },
  /** First purchases count anew, and it hasn't heard of that. */
  has_new_bonuses: false,
  /** Found by idling, for a shop that takes them. */
  mirror_piece: 0,
});
