import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { answers } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import type { Desk, Feature } from '../../desk.ts';
import { timesOf } from '../../rules/events/calendar.ts';
import { keptByClient } from '../../server/told.ts';

const { newPlayers: activity_id } = activityIds;

/** What new players are offered. */
const offer = keptByClient(19088, (role, zone) => {
  const times = timesOf(role, activity_id, zone);
  return { ...emptyRecord(answers[19088]), activity_id, status: Number(!!times), end_time: times?.end_time ?? 0, left_gold: 30_000, percent: 100 };
});

const desk = {
  19088: (role, _, zone) => offer.list(role, zone),
} satisfies Desk;

/** The desk of the events around recruiting. */
export const recruitEvents = { desk, tell: offer.tell } satisfies Feature;
