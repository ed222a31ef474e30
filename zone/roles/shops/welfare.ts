import type { MonthCard } from '../../rules/shops/monthCards.ts';
import type { Purchases } from '../../rules/shops/purchases.ts';

export const welfare = () => ({
  /** The gift codes that it has used. */
  gift_codes: [] as string[],
  /** How long it was in the game before this time, in seconds; on how many days; and the gifts taken for that. */
  online_time: 0,
  login_days: { count: 0 },
  login_gifts: [] as number[],
  /** How often gifts beside draws were bought in a day or week, by their ids. */
  limit_gifts: {} as Purchases,
  /**
   * How often it has signed in, and on which day last; the day on which it took the reward twice; and how often it had signed in when it
   * last opened a box.
   */
  sign_in: { times: 0, day: 0, second_day: 0, box: 0 },
  month_cards: {} as Record<number, MonthCard>,
  /** The grade of the growth fund that is on offer or bought, and the levels taken of it. */
  growth_fund: { grade: 1, isBought: false, taken: [] as number[] },
  /** The growth gifts that it has bought for gold, by their ids. */
  growth_gifts: [] as number[],
  /** How far it is with the reward for sharing the game: 1 shared, 2 taken. */
  share_state: 0,
});
