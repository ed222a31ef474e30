import { answers } from '../../src/net/schema/index.ts';
import { emptyRecord } from '../../src/net/schema/kinds.ts';
import type { Desk } from '../desk.ts';

/** Who fights, and at which place. */
export const lineups = {
  14012: (role, { type, sign }) => ({ ...emptyRecord(answers[14012]), res: 1, type, sign, pos_list: role.lineups[type] ?? [] }),
} satisfies Desk;
