/*
 * Answers a client that looks at the feast, draws heroes in it or takes the reward of a stage.
 * Which activity and which dates hold is worked out anew from role and zone, and the week's turn
 * picks the hero pool. One EventDraws takes payment and keeps the stages, while drawHeroes does
 * the checks and the draw itself. After a draw or a taken stage the kept state is listed again.
 */
import table from '../../../../resource/config/game/activity_famous_call_data.json' with { type: 'json' };
import { ECjType } from '../../../../src/core/lists/RechargeConst.ts';
import { FAMOUS_ONCE_GOLD } from '../../../../src/core/lists/RecruitConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { amount } from '../../../rules/amount.ts';
import { endOfDay } from '../../../rules/calendar.ts';
import { leftUntilCertain } from '../../../rules/draws.ts';
import { hallOf, timesOf } from '../../../rules/events/calendar.ts';
import { EventDraws } from '../../../rules/events/eventDraws.ts';
import { guestOf, runs, turnOf } from '../../../rules/events/guests.ts';
import { during } from '../../../rules/events/weeks.ts';
import { heroLinks } from '../../../rules/social/talk/notices.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';
import { drawHeroes, type HeroPool, heroStages, lotsOf } from './heroDraws.ts';

/** In the weeks of the lucky beast it's another activity, in that one's hall. */
const activityFor = (role: Readonly<Role>, zone: Zone) => during('beast')(role, zone) ? activityIds.beastFeast : activityIds.feast;
/**
 * Without dates the activity isn't running; drawing and taking a stage both refuse on that before
 * anything else.
 */
const timesFor = (role: Readonly<Role>, zone: Zone) => timesOf(role, activityFor(role, zone), zone);

/**
 * Keeps the order of runs, so that pools[turnOf(zone)] belongs to runs[turnOf(zone)]. parseFloat
 * reads the number a chance starts with and drops any text after it.
 */
const pools = runs.map((run): HeroPool =>
  ({ kind: ECjType.xszm, certain: 60, lots: lotsOf(Object.values(table[5]).filter(({ unique_id }) => unique_id === run)) }));

const draws = new EventDraws({
  kind: 'feast', name: '群贤宴', token: 1000180, gold: FAMOUS_ONCE_GOLD, stages: heroStages,
  startOf: (role, zone) => timesFor(role, zone)?.start_time ?? 0,
  nextFree: (_, zone) => endOfDay(zone.seconds, 1),
});

/**
 * Any of the pools would do for the countdown: they share kind and certain, and only their lots
 * differ.
 */
const describeDraws = (role: Role, zone: Zone) => ({ ...draws.describe(role, zone), left_up_times: leftUntilCertain(role, pools[0]) });

const state = keptByClient(19036, (role, zone) => {
  const activity = activityFor(role, zone);
  const times = timesOf(role, activity, zone);
  return {
    activity_id: activity, unique_id: runs[turnOf(zone)], entrance: hallOf(role, activity, zone), status: Number(!!times), start_time: times?.start_time ?? 0,
    end_time: times?.end_time ?? 0, record_id: amount(guestOf(zone).record), ...describeDraws(role, zone),
  };
});

const desk = {
  19036: (role, { activity_id }, zone) => activity_id === activityFor(role, zone) ? state.list(role, zone) : refuse(12096, '活动已结束'),
  19037: (role, { times }, zone) => {
    if (!timesFor(role, zone)) refuse(19037, '活动已结束');
    // drawHeroes refuses a wrong number of draws, too little room or a spent day before it takes
    // payment. With 95 heroes and room for 100, ten draws would make 105 and are refused.
    const drawn = drawHeroes(19037, role, times, draws, pools[turnOf(zone)], heroLinks.feast, zone);
    // The client counts along.
    state.list(role, zone);
    return { ...drawn, ...describeDraws(role, zone) };
  },
  19039: (role, { stage }, zone) => {
    if (!timesFor(role, zone)) refuse(19039, '活动已结束');
    const gains = draws.take(role, stage);
    // A string is the reason for a refusal, anything else the gains; refuse doesn't return, so
    // nothing is handed out after it.
    if (typeof gains === 'string') refuse(19039, gains);
    reward(role, gains);
    state.list(role, zone);
    return { res: 1, msg: '', ...draws.describeStages(role) };
  },
} satisfies Desk;

/** The feast, where heroes are recruited: each week it promises another one. */
export const feast = { desk, tell: state.tell, beat: draws.beat } satisfies Feature;
