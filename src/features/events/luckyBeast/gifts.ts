/** What guilds feed their beast with: coins of copper and silver, so many in a run, and of gold. */
import type { Answer } from '../../../net/schema/index.ts';
import type { BeastRunRow } from './PropitiousActivityModel.ts';

export interface Gift {
  item: number;
  /** As the server numbers them. */
  type: number;
  /** So many points. */
  worth: number;
  /** Where the table says how much is taken, and the record how much was given. */
  limit?: 'copper_upper' | 'sliver_upper';
  given?: 'devote_copper_num' | 'devote_silver_num';
}

export const gifts: readonly Gift[] = [
  { item: 1000340, type: 3, worth: 10, limit: 'copper_upper', given: 'devote_copper_num' },
  { item: 1000350, type: 2, worth: 30, limit: 'sliver_upper', given: 'devote_silver_num' },
  { item: 1000360, type: 1, worth: 100 },
];

/** Whether no more of it is taken. */
export const isFull = ({ limit, given }: Gift, run: BeastRunRow, beast: Answer<19060>): boolean => !!limit && !!given && beast[given] >= run[limit];
