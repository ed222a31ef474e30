import table from '../../../../resource/config/game/activity_new_hero_choose_data.json' with { type: 'json' };
import { ECjType } from '../../../../src/core/lists/RechargeConst.ts';
import { FAMOUS_ONCE_GOLD } from '../../../../src/core/lists/RecruitConst.ts';
import { activityIds, EEnterType } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { answer, type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { amount } from '../../../rules/amount.ts';
import { leftUntilCertain } from '../../../rules/draws.ts';
import { timesOf } from '../../../rules/events/calendar.ts';
import { EventDraws } from '../../../rules/events/eventDraws.ts';
import { guests } from '../../../rules/events/guests.ts';
import { gainOf } from '../../../rules/items.ts';
import { heroLinks } from '../../../rules/social/talk/notices.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';
import { drawHeroes, type HeroPool, heroStages, lotsOf } from './heroDraws.ts';

const activity_id = activityIds.chosenRecruit;
const timesFor = (role: Readonly<Role>, zone: Zone) => timesOf(role, activity_id, zone);
const [{ unique_id }] = Object.values(table[1]);

/** One of them is always favoured. */
const favouredBy = ({ favoured_hero }: Readonly<Role>) => (guests.find(({ hero }) => hero === favoured_hero) ?? guests[0]).hero;

const pool = { kind: ECjType.xbxjzm, certain: 60 };
const poolFor = (role: Readonly<Role>): HeroPool =>
  ({ ...pool, lots: lotsOf(Object.values(table[5]).filter(({ uphero_id }) => uphero_id === favouredBy(role))) });

const draws = new EventDraws({
  kind: 'chosen', name: '新将招募', token: 1000290, gold: FAMOUS_ONCE_GOLD, bonus: gainOf('hero_exp,5000'), stages: heroStages,
  startOf: (role, zone) => timesFor(role, zone)?.start_time ?? 0,
  nextFree: (role, zone) => timesFor(role, zone)!.end_time,
});

const describeDraws = (role: Role, zone: Zone) => ({ ...draws.describe(role, zone), left_up_times: leftUntilCertain(role, pool) });

const state = keptByClient(19340, (role, zone) => {
  const { start_time = 0, end_time = 0 } = timesFor(role, zone) ?? {};
  const up_list = guests.map(({ hero, record }) => ({ base_id: hero, status: Number(hero === favouredBy(role)), record_id: amount(record) }));
  return {
    activity_id, unique_id, entrance: EEnterType.midm, status: Number(end_time > 0), start_time, end_time, up_list, ...describeDraws(role, zone),
  };
});

/** Draws and claims don't tell of the stages themselves; beyond that the client counts along. */
function stages(role: Role, zone: Zone) {
  state.list(role, zone);
  return answer(19344, draws.describeStages(role));
}

const desk = {
  19340: (role, _, zone) => state.list(role, zone),
  19341: (role, { times }, zone) => {
    if (!timesFor(role, zone)) refuse(19341, '活动已结束');
    const drawn = drawHeroes(19341, role, times, draws, poolFor(role), heroLinks.chosen, zone);
    return [answer(19341, { ...drawn, ...describeDraws(role, zone) }), stages(role, zone)];
  },
  19342: (role, { base_id }, zone) => {
    if (!timesFor(role, zone)) refuse(19342, '活动已结束');
    if (!guests.some(({ hero }) => hero === base_id)) refuse(19342, '无法选择');
    role.favoured_hero = base_id;
    state.list(role, zone);
    return { res: 1, msg: '', base_id };
  },
  19343: (role, { stage }, zone) => {
    if (!timesFor(role, zone)) refuse(19343, '活动已结束');
    const gains = draws.take(role, stage);
    if (typeof gains === 'string') return refuse(19343, gains);
    reward(role, gains);
    return [answer(19343, { res: 1, msg: '' }), stages(role, zone)];
  },
} satisfies Desk;

/** Festivals draw heroes, too: the player himself chooses who is promised. */
export const chosenRecruit = { desk, tell: state.tell, beat: draws.beat } satisfies Feature;
