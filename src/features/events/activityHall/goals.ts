/** What the table of activities writes in pairs or threes, as "[{1,0,520101},{2,30,520102}]": the zone reads it too. */

/** So many stars gained today, and so many yuan paid, bring the reward of a row. */
export interface DailyUpStarRuleVo {
  star: number;
  charge: number;
  rewardCfgId: number;
}

/** The ranks from one to another bring the reward of a row. */
export interface RankBand {
  rank1: number;
  rank2: number;
  rewardKey: number;
}

/** How far a goal is. */
export const goalStatus = { open: 0, due: 1, taken: 2 } as const;

/** How a gift for a level stands; whoever is too late gets none. */
export const levelGiftStatus = { early: 0, taken: 1, due: 2, gone: 3 } as const;

/** The same of a gift for a weekend. */
export const weekendStatus = { early: 0, due: 1, taken: 2, gone: 3 } as const;

/** So much of what counts brings the reward of a row. */
export const targetsIn = (rules: string): { client_value: number; id: number }[] =>
  [...rules.matchAll(/{(\d+),(\d+)/g)].map(([, value, id]) => ({ client_value: Number(value), id: Number(id) }));

const threesIn = (rules: string): number[][] => [...rules.matchAll(/{(\d+),(\d+),(\d+)}/g)].map(([, ...numbers]) => numbers.map(Number));

export const goalsIn = (rules: string): DailyUpStarRuleVo[] => threesIn(rules).map(([star, charge, rewardCfgId]) => ({ star, charge, rewardCfgId }));

export const bandsIn = (rules: string): RankBand[] => threesIn(rules).map(([rank1, rank2, rewardKey]) => ({ rank1, rank2, rewardKey }));
