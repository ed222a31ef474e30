import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { Desk, Feature } from '../../../desk.ts';
import { dayOf } from '../../../rules/calendar.ts';
import { hallOf } from '../../../rules/events/calendar.ts';
import { EventLadder, step } from '../../../rules/events/ladders.ts';
import { isDuring, runOf, sumDuring } from '../../../rules/events/runs.ts';
import { starsDuring } from '../../../rules/events/stars.ts';
import { gainOf } from '../../../rules/items.ts';
import { keptByClient, keptByEvents } from '../../../server/told.ts';
import { reward } from '../../items/bag.ts';
import { take } from './ladders.ts';

/** For each day on which the player comes. */
const signInFor = (activity: number, ...gains: string[]) => new EventLadder({
  activity, name: '签到好礼', total: ({ came_on }, run) => sumDuring(came_on, run), steps: gains.map((gain, index) => step(index + 1, gain)),
});

/** By activities. At festivals lanterns, treasures and wine; with the lucky beast invitations to the feast instead. */
const signIns: Record<number, EventLadder> = {
  [activityIds.signIn]: signInFor(activityIds.signIn, '54,0,20', '1000190,0,1', '1000290,0,1', '54,0,20', '1000190,0,1', '1000290,0,1', '1000190,0,1'),
  [activityIds.beastSignIn]: signInFor(activityIds.beastSignIn, '54,0,20', '1000190,0,1', '1000180,0,1', '54,0,20', '1000180,0,1', '1000190,0,1', '1000180,0,1'),
};

/** For the lucky beast, while guilds feed it. */
const coins = ['1000340,0,6'].map(gainOf);

/** A day counts on which so many yuan were paid. */
const enough = 88;
const daysOfWeek = 7;
/** Stages stand beside the days. */
const stageId = (day: number) => 100 + day;

const { rechargeDays: recharging, heroStars: raising } = activityIds;
const rechargeDays = new EventLadder({
  activity: recharging, name: '连充馈赠',
  total: ({ charged_on }, run) => Object.entries(charged_on).filter(([day, yuan]) => yuan >= enough && isDuring(Number(day), run)).length,
  steps: [
    ...Array.from({ length: daysOfWeek }, (_, index) => step(index + 1, '1000080,0,1', '1000120,0,1', 'gold,150')),
    ...[step(1, '1000080,0,1'), step(2, '1000120,0,2'), step(3, '1002150,0,1'), step(5, '1002150,0,1'), step(7, '1002150,0,2')].map(one => ({ ...one, id: stageId(one.at) })),
  ],
});

/** For heroes who reach a star while it runs. */
const heroStars = new EventLadder({
  activity: raising, name: '升星贺礼', total: (role, run, at) => starsDuring(role, run).some(({ star }) => star === at) ? at : 0,
  steps: [
    step(5, '1000050,0,10'), step(6, '1000120,0,1'), step(7, '1000080,0,1'), step(8, '1000080,0,2'), step(9, '1000080,0,3'), step(10, '1002150,0,1'),
    step(11, '1002150,0,2'), step(12, '1002150,0,3'),
  ],
});

const dayOfStep = ({ at: day, ...one }: ReturnType<EventLadder['describe']>['steps'][number]) => ({ day, ...one });

const signIn = keptByEvents(19145, Object.keys(signIns).map(Number), (role, activity_id, zone) => {
  const { steps, total: day, ...run } = signIns[activity_id].describe(role, zone);
  return { activity_id, entrance: hallOf(role, activity_id, zone), ...run, day, list: steps.map(dayOfStep) };
});

const recharges = keptByClient(19150, (role, zone) => {
  const { steps, total: day, ...run } = rechargeDays.describe(role, zone);
  const days = steps.map(dayOfStep);
  const is_charge = Number((role.charged_on[dayOf(zone.now())] ?? 0) >= enough);
  return { activity_id: recharging, entrance: hallOf(role, recharging, zone), ...run, day, is_charge, list: days.slice(0, daysOfWeek), tar_list: days.slice(daysOfWeek) };
});

const stars = keptByClient(19140, (role, zone) => {
  const { steps, status, end_time } = heroStars.describe(role, zone);
  return { activity_id: raising, status, end_time, list: steps.map(({ at: star, ...one }) => ({ id: star, star, ...one })) };
});

const desk = {
  19140: (role, _, zone) => stars.list(role, zone),
  19141: (role, { id }, zone) => ({ ...take(19141, role, heroStars, id, zone), id }),
  19145: (role, { activity_id }, zone) => signIn.list(role, activity_id, zone),
  19146: (role, { day }, zone) => {
    const ladder = Object.values(signIns).find(one => one.describe(role, zone).status);
    const answer = { ...take(19146, role, ladder, day, zone), day };
    if (runOf(role, activityIds.luckyBeast, zone)) reward(role, coins);
    return answer;
  },
  19150: (role, _, zone) => recharges.list(role, zone),
  19151: (role, { day }, zone) => ({ ...take(19151, role, day <= daysOfWeek ? rechargeDays : undefined, day, zone), day }),
  19152: (role, { day }, zone) => ({ ...take(19152, role, rechargeDays, stageId(day), zone), day }),
} satisfies Desk;

/** What festivals give to who comes, to who pays on several days, and, between them, to who raises his heroes. */
export const festivalPresents = {
  desk,
  tell(role, zone) {
    signIn.tell(role, zone);
    recharges.tell(role, zone);
    stars.tell(role, zone);
  },
  newDay(role, zone) {
    role.came_on[dayOf(zone.now())] = 1;
  },
  beat(role, zone) {
    for (const ladder of [...Object.values(signIns), rechargeDays, heroStars]) ladder.beat(role, zone);
  },
} satisfies Feature;
