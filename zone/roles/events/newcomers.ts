import type { Purchases } from '../../rules/shops/purchases.ts';

export const newcomers = () => ({
  /** New roles have the calendar of eight days; those from before it came keep that of seven. */
  is_new_eight_login: 1,
  /** The days of the calendar, and the gifts for time online, that were taken. */
  calendar_days: [] as number[],
  online_gifts: [] as number[],
  /** The first tasks whose rewards are taken, and whether the one for all of them is. */
  first_tasks: { taken: [] as number[], is_done: false },
  /** What it has bought of the packs for its first days, by charge ids. */
  first_days_packs: {} as Purchases,
});
