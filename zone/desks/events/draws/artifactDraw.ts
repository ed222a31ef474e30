import table from '../../../../resource/config/game/activity_artifact_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { ECjType } from '../../../../src/core/lists/RechargeConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../../src/core/lists/RecruitConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { showRecords } from '../../../battle/shows.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { amount } from '../../../rules/amount.ts';
import { weekOf } from '../../../rules/calendar.ts';
import { draw, isWithinDay, leftUntilCertain, type Pool, tellCounter } from '../../../rules/draws.ts';
import { hallOf, timesOf } from '../../../rules/events/calendar.ts';
import { EventDraws } from '../../../rules/events/eventDraws.ts';
import { step } from '../../../rules/events/ladders.ts';
import { type Gain, joined } from '../../../rules/items.ts';
import { keptByEvents } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

/** The same draw, in the halls of the feast, of the festivals and of the lucky beast: one of them at a time. */
const activities = [activityIds.artifacts, activityIds.festivalArtifacts, activityIds.beastArtifacts];
const activityNow = (role: Readonly<Role>, zone: Zone) => activities.find(one => timesOf(role, one, zone));
const timesNow = (role: Readonly<Role>, zone: Zone) => timesOf(role, activityNow(role, zone) ?? 0, zone);

/** Each promises another artifact. They take turns by fortnights: so they do in each hall's weeks, or from hall to hall. */
const runs = Object.values(table[1]);
const turnOf = (zone: Zone) => Math.floor(weekOf(zone.now()) / 2) % runs.length;

/** As players read them: the promised one first. */
const pools: Pool<Gain>[] = runs.map(({ unique_id }) => ({
  kind: ECjType.sqbg, certain: 60,
  lots: Object.values(table[5]).filter(one => one.unique_id === unique_id)
    .map(({ item_id: base_id, number: num, prob }) => ({ weight: parseFloat(prob), prizes: [{ base_id, num }] })),
}));

/** What so many draws bring besides: a tenth of what they cost. */
const stages = [step(5, 'gold,120'), step(10, 'gold,130'), step(20, '1000270,0,1'), step(40, '1000270,0,2'), step(60, '1000270,0,3')];

const draws = new EventDraws({
  kind: 'artifacts', name: '神器宝阁', token: 1000270, gold: runs[0].single_gold_loss[0].num, bonus: runs[0].single_award[0], stages,
  startOf: (role, zone) => timesNow(role, zone)?.start_time ?? 0,
  nextFree: (role, zone) => timesNow(role, zone)!.end_time,
});

const describeDraws = (role: Role, zone: Zone) => ({ left_artifact_times: leftUntilCertain(role, pools[0]), ...draws.describe(role, zone) });

const state = keptByEvents(19071, activities, (role, activity_id, zone) => {
  const times = timesOf(role, activity_id, zone);
  return {
    activity_id, unique_id: runs[turnOf(zone)].unique_id, entrance: hallOf(role, activity_id, zone), status: Number(!!times), start_time: times?.start_time ?? 0,
    end_time: times?.end_time ?? 0, record_id: amount(showRecords.artifacts + turnOf(zone)), ...describeDraws(role, zone),
  };
});

/** The client counts along. */
const count = (role: Role, zone: Zone) => void state.list(role, activityNow(role, zone)!, zone);

const desk = {
  19071: (role, { activity_id }, zone) => state.list(role, activity_id, zone),
  19072: (role, { times }, zone) => {
    if (!timesNow(role, zone)) refuse(19072, '活动已结束');
    if (times !== 1 && times !== RECRUIT_TEN_COUNT) refuse(19072, '暂未开放');
    if (!isWithinDay(role, ECjType.sqbg, times, zone)) refuse(19072, '今日次数已用完，请明日再来');
    const extras = draws.pay(role, times, zone);
    if (typeof extras === 'string') return refuse(19072, extras);
    const drawn = Array.from({ length: times }, () => draw(role, pools[turnOf(zone)], zone));
    reward(role, joined([...drawn, ...extras]), NOTICE_TYPE.draw);
    tellCounter(role, ECjType.sqbg, zone);
    count(role, zone);
    return { res: 1, msg: '', item_list: drawn, ...describeDraws(role, zone) };
  },
  19073: (role, { stage }, zone) => {
    if (!timesNow(role, zone)) refuse(19073, '活动已结束');
    const gains = draws.take(role, stage);
    if (typeof gains === 'string') return refuse(19073, gains);
    reward(role, gains);
    count(role, zone);
    return { res: 1, msg: '', ...draws.describeStages(role) };
  },
} satisfies Desk;

/** Artifacts are drawn while an event is on: one of the finest is promised. */
export const artifactDraw = { desk, tell: state.tell, beat: draws.beat } satisfies Feature;
