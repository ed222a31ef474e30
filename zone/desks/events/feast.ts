/*
 * Recruits heroes at the feast and hands out rewards for the number of draws made. The activity
 * and its dates are derived from role and zone, and the week's turn selects the guest and the
 * matching pool. A draw passes its checks, is paid for, adds the heroes to the role and then
 * reports deeds, announcements and counters. The kept state is listed last, so that it holds what
 * the draw has changed.
 */
import table from '../../../resource/config/game/activity_famous_call_data.json' with { type: 'json' };
import { ECjType } from '../../../src/core/lists/RechargeConst.ts';
import { FAMOUS_ONCE_GOLD, RECRUIT_TEN_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { amount } from '../../rules/amount.ts';
import { endOfDay } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { draw, isWithinDay, leftUntilCertain, type Pool, tellCounter } from '../../rules/draws.ts';
import { hallOf, timesOf } from '../../rules/events/calendar.ts';
import { EventDraws } from '../../rules/events/eventDraws.ts';
import { guestOf, runs, turnOf } from '../../rules/events/guests.ts';
import { during } from '../../rules/events/weeks.ts';
import { kinds } from '../../rules/heroes/handbook.ts';
import { roomOf } from '../../rules/heroes/roster.ts';
import { gainOf } from '../../rules/items.ts';
import { announceHero, heroLinks } from '../../rules/social/talk/notices.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** In the weeks of the lucky beast it's another activity, in that one's hall. */
const activityFor = (role: Readonly<Role>, zone: Zone) => during('beast')(role, zone) ? activityIds.beastFeast : activityIds.feast;
/**
 * Used as the test of whether the feast runs, and as the source of its start for the draws.
 */
const timesFor = (role: Readonly<Role>, zone: Zone) => timesOf(role, activityFor(role, zone), zone);

/**
 * Rows of all runs together; each pool picks its own by unique_id. Their order matters, as the
 * promised hero has to be the first lot.
 */
const chances = Object.values(table[5]);

/** As players read them: the promised hero first. */
const pools: Pool<number>[] = runs.map(run => ({
  kind: ECjType.xszm, certain: 60,
  lots: chances.filter(({ unique_id }) => unique_id === run).map(({ hero_id, prob }) => ({ weight: parseFloat(prob), prizes: [hero_id] })),
}));

/**
 * Steps are written as pairs and turned into objects. As the pairs mix numbers and strings, both
 * halves are converted: [5, 'gold,120'] becomes at 5 with that one gain.
 */
const draws = new EventDraws({
  kind: 'feast', name: '群贤宴', token: 1000180, gold: FAMOUS_ONCE_GOLD,
  // A tenth of what these draws cost.
  stages: [[5, 'gold,120'], [10, 'gold,130'], [20, '1000080,0,1'], [40, '1000080,0,2'], [60, '1000080,0,2']]
    .map(([at, gain]) => ({ at: Number(at), gains: [gainOf(`${gain}`)] })),
  startOf: (role, zone) => timesFor(role, zone)?.start_time ?? 0,
  // The next free draw comes when the current day ends, so there's one a day at most.
  nextFree: (_, zone) => endOfDay(zone.seconds, 1),
});

/**
 * The first pool stands for all of them, as kind and the 60 draws of the promise are the same in
 * each.
 */
const describeDraws = (role: Role, zone: Zone) => ({ ...draws.describe(role, zone), left_up_times: leftUntilCertain(role, pools[0]) });

/**
 * Is also answered when the feast isn't running: status and both times are then 0.
 */
const state = keptByClient(19036, (role, zone) => {
  const activity = activityFor(role, zone);
  const times = timesOf(role, activity, zone);
  return {
    activity_id: activity, unique_id: runs[turnOf(zone)], entrance: hallOf(role, activity, zone), status: Number(!!times), start_time: times?.start_time ?? 0,
    end_time: times?.end_time ?? 0, record_id: amount(guestOf(zone).record), ...describeDraws(role, zone),
  };
});

const desk = {
  // A client may ask only for the activity that suits the current week, not for the other one in
  // the other hall.
  19036: (role, { activity_id }, zone) => activity_id === activityFor(role, zone) ? state.list(role, zone) : refuse(12096, '活动已结束'),
  19037: (role, { times }, zone) => {
    if (!timesFor(role, zone)) refuse(19037, '活动已结束');
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(19037, '暂未开放');
    // Room is needed for the whole batch: 95 heroes and ten draws make 105, too many for a room of
    // 100.
    if (role.heroes.length + times > roomOf(role)) refuse(19037, '修士纳戒剩余空间不足');
    if (!isWithinDay(role, ECjType.xszm, times, zone)) refuse(19037, '今日次数已用完，请明日再来');
    // The last step that can refuse. It comes after the checks on number, room and day, so that
    // none of those refusals costs anything.
    const paid = draws.pay(role, times, zone);
    if (typeof paid === 'string') refuse(19037, paid);
    // Holds a hero as often as he was drawn, and recruit gets them all, repeats included.
    const drawn = Array.from({ length: times }, () => draw(role, pools[turnOf(zone)], zone));
    role.recruit(drawn);
    // The set keeps a hero drawn twice in one batch from being announced twice.
    for (const id of new Set(drawn)) if (kinds[id].star === 5) announceHero(role, kinds[id].name, zone, heroLinks.feast);
    // One batch counts towards three kinds of deeds, each by its number of draws.
    for (const kind of [EType.hStH, EType.hStH1, EType.hStH2]) did(role, kind, times);
    tellCounter(role, ECjType.xszm, zone);
    // The client counts along.
    state.list(role, zone);
    return { res: 1, msg: '', times, hero_list: drawn.map(base_id => ({ base_id })), ...describeDraws(role, zone) };
  },
  19039: (role, { stage }, zone) => {
    if (!timesFor(role, zone)) refuse(19039, '活动已结束');
    // Answers the gains of a stage, or a string with the reason why it can't be taken. The rewards
    // follow only after that is sorted out.
    const gains = draws.take(role, stage);
    if (typeof gains === 'string') refuse(19039, gains);
    reward(role, gains);
    state.list(role, zone);
    return { res: 1, msg: '', ...draws.describeStages(role) };
  },
} satisfies Desk;

/** The feast, where heroes are recruited: each week it promises another one. */
export const feast = { desk, tell: state.tell, beat: draws.beat } satisfies Feature;
