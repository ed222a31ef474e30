import table from '../../../resource/config/game/activity_famous_call_data.json' with { type: 'json' };
import { ECjType } from '../../../src/core/lists/RechargeConst.ts';
import { FAMOUS_ONCE_GOLD, RECRUIT_TEN_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import { activityIds, EEnterType } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { goalStatus } from '../../../src/features/events/activityHall/goals.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { showRecords } from '../../battle/shows.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { amount } from '../../rules/amount.ts';
import { dayOf, endOfDay, weekOf } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { draw, isWithinDay, leftUntilCertain, type Pool, tellCounter } from '../../rules/draws.ts';
import { timesOf } from '../../rules/events/calendar.ts';
import { kinds } from '../../rules/heroes/handbook.ts';
import { roomOf } from '../../rules/heroes/roster.ts';
import { type Gain, gainOf, joined } from '../../rules/items.ts';
import { sendLetter } from '../../rules/letters.ts';
import { announceHero, heroLinks } from '../../rules/social/talk/notices.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const token = 1000180;
const { feast: activity } = activityIds;

/** Each promises another hero. They change with the weeks. */
const runs = Object.keys(table[1]).map(Number);
const chances = Object.values(table[5]);
const turnOf = (zone: Zone) => weekOf(zone.now()) % runs.length;

/** As players read them: the promised hero first. */
const pools: Pool<number>[] = runs.map(run => ({
  kind: ECjType.xszm, certain: 60,
  lots: chances.filter(({ unique_id }) => unique_id === run).map(({ hero_id, prob }) => ({ weight: parseFloat(prob), prizes: [hero_id] })),
}));

/** What so many draws bring besides: a tenth of what they cost. */
const stages = [[5, 'gold,120'], [10, 'gold,130'], [20, '1000080,0,1'], [40, '1000080,0,2'], [60, '1000080,0,2']]
  .map(([stage, gain]) => ({ stage: Number(stage), gain: gainOf(`${gain}`) }));

const isDue = ({ feast: { draws, taken } }: Readonly<Role>, stage: number) => draws >= stage && !taken.includes(stage);

const describeStages = (role: Readonly<Role>) => ({
  cur_stage: role.feast.draws,
  stage_list: stages.map(({ stage, gain: { base_id, num: quantity } }) => ({
    stage, status: role.feast.taken.includes(stage) ? goalStatus.taken : isDue(role, stage) ? goalStatus.due : goalStatus.open, items: [{ base_id, quantity }],
  })),
});

const isFree = ({ feast }: Readonly<Role>, zone: Zone) => feast.free_day !== dayOf(zone.now());

const describeDraws = (role: Role, zone: Zone) => ({
  left_free_times: Number(isFree(role, zone)), next_free_time: isFree(role, zone) ? 0 : endOfDay(zone.seconds, 1),
  left_up_times: leftUntilCertain(role, pools[0]), ...describeStages(role),
});

const state = keptByClient(19036, (role, zone) => {
  const times = timesOf(role, activity, zone);
  return {
    activity_id: activity, unique_id: runs[turnOf(zone)], entrance: EEnterType.swing, status: Number(!!times), start_time: times?.start_time ?? 0,
    end_time: times?.end_time ?? 0, record_id: amount(showRecords.feast + turnOf(zone)), ...describeDraws(role, zone),
  };
});

/** Pays for draws: one a day is free, then tokens, then gold. */
function pay(role: Role, times: number, zone: Zone): boolean {
  if (times === 1 && isFree(role, zone)) {
    role.feast.free_day = dayOf(zone.now());
  } else if (role.count(token) >= times) {
    role.spend(token, times);
  } else {
    if (role.gold < FAMOUS_ONCE_GOLD * times) return false;
    role.spendGold(FAMOUS_ONCE_GOLD * times);
  }
  return true;
}

/** A run begins for a player, or is over: what he has earned and not taken comes by letter. */
function turn(role: Role, zone: Zone) {
  const start = timesOf(role, activity, zone)?.start_time ?? 0;
  if (role.feast.start === start) return;
  const gains: Gain[] = stages.filter(({ stage }) => isDue(role, stage)).map(({ gain }) => gain);
  if (gains.length) sendLetter(role, { title: '群贤宴奖励', text: '群贤宴已散，道友尚有招募奖励未领，特此奉上。', gains: joined(gains) }, zone);
  Object.assign(role.feast, { start, draws: 0, taken: [] });
  zone.store.touch(role);
}

const desk = {
  19036: (role, { activity_id }, zone) => activity_id === activity ? state.list(role, zone) : refuse(12096, '活动已结束'),
  19037: (role, { times }, zone) => {
    if (!timesOf(role, activity, zone)) refuse(19037, '活动已结束');
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(19037, '暂未开放');
    if (role.heroes.length + times > roomOf(role)) refuse(19037, '修士纳戒剩余空间不足');
    if (!isWithinDay(role, ECjType.xszm, times, zone)) refuse(19037, '今日次数已用完，请明日再来');
    if (!pay(role, times, zone)) refuse(19037, '仙玉不足');
    const drawn = Array.from({ length: times }, () => draw(role, pools[turnOf(zone)], zone));
    role.feast.draws += times;
    role.recruit(drawn);
    for (const id of new Set(drawn)) if (kinds[id].star === 5) announceHero(role, kinds[id].name, zone, heroLinks.feast);
    for (const kind of [EType.hStH, EType.hStH1, EType.hStH2]) did(role, kind, times);
    tellCounter(role, ECjType.xszm, zone);
    // The client counts along.
    state.list(role, zone);
    return { res: 1, msg: '', times, hero_list: drawn.map(base_id => ({ base_id })), ...describeDraws(role, zone) };
  },
  19039: (role, { stage }, zone) => {
    const found = stages.find(one => one.stage === stage);
    if (!timesOf(role, activity, zone)) refuse(19039, '活动已结束');
    if (!found || !isDue(role, stage)) refuse(19039, role.feast.taken.includes(stage) ? '奖励已领取' : '招募次数不足');
    role.feast.taken.push(stage);
    reward(role, [found.gain]);
    state.list(role, zone);
    return { res: 1, msg: '', ...describeStages(role) };
  },
} satisfies Desk;

/** The feast, where heroes are recruited: each week it promises another one. */
export const feast = { desk, tell: state.tell, beat: turn } satisfies Feature;
