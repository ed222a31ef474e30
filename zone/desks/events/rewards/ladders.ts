import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { AnswerNumber } from '../../../../src/net/schema/index.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { hallOf } from '../../../rules/events/calendar.ts';
import { guestOf } from '../../../rules/events/guests.ts';
import { EventLadder, step } from '../../../rules/events/ladders.ts';
import { sumDuring } from '../../../rules/events/runs.ts';
import { starsDuring } from '../../../rules/events/stars.ts';
import { keptByClient, keptByEvents } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

/** By activities: those for gold spent, … */
const spending: Record<number, EventLadder> = {
  [activityIds.spending]: new EventLadder({
    activity: activityIds.spending, name: '散玉有礼', total: ({ spent_on }, run) => sumDuring(spent_on, run),
    steps: [
      step(500, '1000050,0,10'), step(1500, '1000080,0,1'), step(3000, '1000120,0,1', '1002110,0,5'), step(6000, '1000080,0,2'),
      step(12_000, '1000120,0,2', '1000050,0,40'), step(20_000, '1002150,0,1'), step(30_000, '1002150,0,1', '1000080,0,4'),
    ],
  }),
};

/** … and those for yuan paid. */
const payments: Record<number, EventLadder> = {
  [activityIds.festivalPayments]: new EventLadder({
    activity: activityIds.festivalPayments, name: '累充有礼', total: ({ charged_on }, run) => sumDuring(charged_on, run),
    steps: [
      step(6, '1000080,0,1'), step(30, '1000080,0,1', '1000050,0,30'), step(98, '1000120,0,2', 'gold,200'), step(198, '1002150,0,1', '1000080,0,2'),
      step(328, '1002150,0,1', '1000120,0,4'), step(648, '1002150,0,3', '1000080,0,8'),
    ],
  }),
};

/** For raising the hero who is promised in its week. */
const risingStars = new EventLadder({
  activity: activityIds.risingStars, name: '升星有礼',
  total: (role, run, at, zone) => starsDuring(role, run).some(({ hero, star }) => star === at && hero === guestOf(zone, run.start_time * 1000).hero) ? at : 0,
  steps: [
    step(6, '1000080,0,2'), step(7, '1000080,0,3', '1000050,0,20'), step(8, '1000120,0,3'), step(9, '1002150,0,1'), step(10, '1002150,0,2'),
    step(11, '1002150,0,3', '1000080,0,10'),
  ],
});

const stars = keptByClient(19081, (role, zone) => {
  const { steps, status, end_time } = risingStars.describe(role, zone);
  const list = steps.map(({ at: star, ...one }) => ({ id: star, star, ...one }));
  return { activity_id: activityIds.risingStars, status, end_time, hero_base_id: guestOf(zone).hero, list };
});

const expenses = keptByEvents(19325, Object.keys(spending).map(Number), (role, activity_id, zone) => {
  const { steps, ...run } = spending[activity_id].describe(role, zone);
  return { activity_id, entrance: hallOf(role, activity_id, zone), ...run, acc_list: steps.map(({ at: cost, ...one }) => ({ cost, ...one })) };
});

const income = keptByEvents(19040, Object.keys(payments).map(Number), (role, activity_id, zone) => {
  const { steps, total: acc_charge, ...run } = payments[activity_id].describe(role, zone);
  return { activity_id, entrance: hallOf(role, activity_id, zone), ...run, acc_charge, acc_list: steps.map(({ at: money, ...one }) => ({ money, ...one })) };
});

/** Pays out a step, or says why not; the client marks what it has taken. */
export function take(command: AnswerNumber, role: Role, ladder: EventLadder | undefined, id: number, zone: Zone): { res: number; msg: string } {
  const gains = ladder?.take(role, id, zone) ?? '活动已结束';
  if (typeof gains === 'string') refuse(command, gains);
  reward(role, gains);
  return { res: 1, msg: '' };
}

const desk = {
  19325: (role, { activity_id }, zone) => expenses.list(role, activity_id, zone),
  19327: (role, { activity_id, cost }, zone) => ({ ...take(19327, role, spending[activity_id], cost, zone), activity_id, cost }),
  19040: (role, { activity_id }, zone) => income.list(role, activity_id, zone),
  19042: (role, { activity_id, money }, zone) => ({ ...take(19042, role, payments[activity_id], money, zone), activity_id, money }),
  19081: (role, _, zone) => stars.list(role, zone),
  19082: (role, { id }, zone) => ({ ...take(19082, role, risingStars, id, zone), id }),
} satisfies Desk;

/** Events that reward players for what they have spent, or paid, or for raising a hero. */
export const eventLadders = {
  desk,
  tell(role, zone) {
    expenses.tell(role, zone);
    income.tell(role, zone);
    stars.tell(role, zone);
  },
  beat(role, zone) {
    for (const ladder of [...Object.values({ ...spending, ...payments }), risingStars]) ladder.beat(role, zone);
  },
} satisfies Feature;
