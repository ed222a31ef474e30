import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { hallOf } from '../../rules/events/calendar.ts';
import { enterRun, runOf } from '../../rules/events/runs.ts';
import { type Gain, gainOf, nameOf } from '../../rules/items.ts';
import { charge, costOf, missing } from '../../rules/shops/costs.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const { pawnshop: activity_id } = activityIds;

/** Of each faction's heroes there is one whose pieces everybody has. */
const pieces = [4104010, 4204030, 4304010, 4404010];

/** What piles up, for what is never enough, so often in a festival. */
const pledges = ([
  ['hero_exp,2000000', '1000080,0,1', 3],
  ['exploit,1000', '54,0,20', 2],
  ['1000050,0,100', '1002110,0,5', 7],
  ...pieces.map(id => [`${id},0,10`, '54,0,5', 1] as const),
] as const).map(([cost, gain, limit], index) => ({ id: index + 1, cost: costOf(cost), gives: gainOf(cost), gets: gainOf(gain), limit }));

const shop = keptByClient(19089, (role, zone) => {
  const run = runOf(role, activity_id, zone);
  const unlimited = { daily_limit: -1, daily_left: 0, server_limit: -1, server_left: 0 };
  return {
    activity_id, entrance: hallOf(role, activity_id, zone), status: Number(!!run), end_time: run?.end_time ?? 0, point: role.secret,
    list: pledges.map(({ id, cost, gives, gets, limit }) => ({
      id, title: `${nameOf(cost)}换${nameOf(gets)}`, ...unlimited, personal_limit: limit, personal_left: limit - (run?.bought[id] ?? 0),
      consume_list: [gives], exchange_list: [gets],
    })),
  };
});

/** Takes something in so many times; answers what is given for it. */
function exchange(role: Role, id: number, count: number, zone: Zone): Gain {
  const run = enterRun(role, activity_id, zone) ?? refuse(19090, '活动已结束');
  const pledge = pledges.find(one => one.id === id);
  if (!pledge || count < 1) refuse(19090, '没有这项兑换');
  const before = run.bought[id] ?? 0;
  if (before + count > pledge.limit) refuse(19090, '兑换次数已用完');
  const { cost, gets: { base_id, num } } = pledge;
  if (missing(role, [cost], count)) refuse(19090, `${nameOf(cost)}不足`);
  charge(role, [cost], count);
  run.bought[id] = before + count;
  return { base_id, num: num * count };
}

const desk = {
  19089: (role, _, zone) => shop.list(role, zone),
  19090: (role, { id, num }, zone) => {
    reward(role, [exchange(role, id, num, zone)]);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** At festivals a pawnshop takes what has piled up. */
export const pawnshop = { desk, tell: shop.tell } satisfies Feature;
