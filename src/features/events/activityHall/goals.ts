/** The goals of the daily star-up, as the table of activities writes them: the zone reads them too. */

/** So many stars gained today, and so many yuan paid, bring the reward of a row. */
export interface DailyUpStarRuleVo {
  star: number;
  charge: number;
  rewardCfgId: number;
}

/** How far a goal is. */
export const goalStatus = { open: 0, due: 1, taken: 2 } as const;

/** From "[{1,0,520101},{2,30,520102}]". */
export const goalsIn = (rules: string): DailyUpStarRuleVo[] => [...rules.matchAll(/{(\d+),(\d+),(\d+)}/g)].map(([, ...numbers]) => {
  const [star, charge, rewardCfgId] = numbers.map(Number);
  return { star, charge, rewardCfgId };
});
