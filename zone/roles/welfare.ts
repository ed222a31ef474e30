export const welfare = () => ({
  /** The gift codes that it has used. */
  gift_codes: [] as string[],
  /** How long it was in the game before this time, in seconds; on how many days; and the gifts taken for that. */
  online_time: 0,
  login_days: { count: 0 },
  login_gifts: [] as number[],
  /** How often gifts beside draws were bought in a day or week, by their ids. */
  limit_gifts: {} as Record<number, { term: number; times: number }>,
});
