import { answers } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import type { Desk, Feature } from '../../desk.ts';

/** In seconds: so long new players have their offer. */
const offerTime = 3 * 86_400;

const desk = {
  19088: (role, { activity_id }) => (
    { ...emptyRecord(answers[19088]), activity_id, status: 1, end_time: role.reg_time + offerTime, left_gold: 30_000, percent: 100 }
  ),
} satisfies Desk;

/** The desk of the events in which heroes are recruited. */
export const recruitEvents = { desk } satisfies Feature;
