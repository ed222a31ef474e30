import type { Purchases } from '../../rules/shops/purchases.ts';

export const weeklyOffers = () => ({
  /** What it has bought of a week's offers, by charge ids; and how often packs of 仙元 have brought more. */
  week_packs: {} as Purchases,
  rebates: {} as Purchases,
  /** How often heroes had been raised by a star when the day began; and the goals of that whose rewards it has taken today. */
  stars_before: 0,
  star_goals: [] as number[],
});
