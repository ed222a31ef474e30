import table from '../../../resource/config/game/devilsea_data.json' with { type: 'json' };
import type { Purchases } from '../../rules/shops/purchases.ts';
import { noTasks } from '../goals/tasks.ts';

/** No item of the bag: the pass of the devil sea counts it. */
export const mistStone = table.devilseaChallengeBaseData[5].val;

/** What a player has in a run of the devil sea: with each run all begins anew. */
export const seaRun = (start = 0) => ({
  /** When the run began, in seconds; 0 for none. */
  start,
  /** All but its board is over, and was paid out. */
  is_over: false,
  /** The seals undone in all rounds, and the boxes opened for them. */
  unsealed: 0,
  boxes: 0,
  /** The round of the board. By cell, the row of what lay under its seal; and the reward cells that were taken. */
  round: 1,
  found: {} as Record<number, number>,
  taken: [] as number[],
  /** Today's battles against the boss, the damage done in them, and the rewards taken for that; and the best day. */
  battles: 0,
  damage: 0,
  damage_rewards: [] as number[],
  best_day: 0,
  /** What its pass counts, and the tasks that bring it: those of the day, and of the whole run. */
  points: 0,
  day_tasks: noTasks(),
  tasks: noTasks(),
  packs: {} as Purchases,
  /** What was paid, in yuan, and the steps whose rewards were taken. */
  yuan: 0,
  yuan_rewards: [] as number[],
});

export type SeaRun = ReturnType<typeof seaRun>;

export const devilSea = () => ({
  devil_sea: seaRun(),
  /** The best day of the run before: others may still be ranked with it. */
  devil_sea_before: { start: 0, best_day: 0 },
  /** What its exchange takes. */
  devilcrystal: 0,
  /** The most damage that it has ever done there in a day. */
  devil_sea_record: 0,
});
