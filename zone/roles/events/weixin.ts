export const weixin = () => ({
  /** How often the game was shared in a week, and the tasks whose rewards were taken for that. */
  shares: { week: 0, times: 0, taken: [] as number[] },
  /** The same tasks of a social platform's hub. */
  hub_rewards: [] as number[],
});
