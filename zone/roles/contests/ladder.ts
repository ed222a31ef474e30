import type { LadderState } from '../../rules/contests/ladder/seasons.ts';
import { passTerm } from '../goals/passes.ts';

export const ladder = () => ({
  ladder: { season: 0, exp: 0, taken: [], is_half_paid: false, pass: passTerm(), records: {}, day: 0, used: 0, bought: 0, is_skip: false, log: {} } as LadderState,
});
