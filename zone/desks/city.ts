import { answers } from '../../src/net/schema/index.ts';
import { emptyRecord } from '../../src/net/schema/kinds.ts';
import type { Desk } from '../desk.ts';

/** The gate of the home city: what it reminds of, and the red envelope of the day. */
export const city: Desk = {
  // Nothing has happened yet that the player should hear of.
  11203: () => ({ type_list: [] }),
  19229: () => ({ ...emptyRecord(answers[19229]), res: 1, status: 3 }),
};
