import type { Answer } from '../../../src/net/schema/index.ts';

export const handbook = () => ({
  /** The kinds of heroes that it ever had, each with its star in the handbook and the highest that it can have there. */
  handbook: [] as Answer<20013>['ids'],
  /** How many rewards were taken for each line-up that the handbook recommends. */
  strategy_claims: [] as Answer<20069>['lineup_list'],
});
