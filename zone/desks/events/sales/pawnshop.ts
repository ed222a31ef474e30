import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { hallOf } from '../../../rules/events/calendar.ts';
import { enterRun, runOf } from '../../../rules/events/runs.ts';
import { sell } from '../../../rules/events/shops.ts';
import { gainOf, nameOf } from '../../../rules/items.ts';
import { charge, costOf, owned } from '../../../rules/shops/costs.ts';
import { keptByClient } from '../../../server/told.ts';
import { reward } from '../../items/bag.ts';

const { pawnshop: activity_id } = activityIds;

/** Of each faction's heroes there is one whose pieces everybody has. */
const pieces = [4104010, 4204030, 4304010, 4404010];

/** What piles up, for what is never enough, so often in a festival. */
const pledges = ([
  ['hero_exp,2000000', '1000080,0,1', 3],
  ['exploit,1000', '54,0,20', 2],
  ['1000050,0,100', '1002110,0,5', 14],
  ...pieces.map(id => [`${id},0,10`, '54,0,5', 1] as const),
  ['1000160,0,20', '1000080,0,1', 3],
  ['1001210,0,20', '1001160,0,1', 4],
] as const).map(([cost, gain, limit], index) => ({ id: index + 1, cost: costOf(cost), given: gainOf(cost), gain: gainOf(gain), limit }));

const shop = keptByClient(19089, (role, zone) => {
  const run = runOf(role, activity_id, zone);
  const unlimited = { daily_limit: -1, daily_left: 0, server_limit: -1, server_left: 0 };
  return {
    activity_id, entrance: hallOf(role, activity_id, zone), status: Number(!!run), end_time: run?.end_time ?? 0, point: role.secret,
    list: pledges.map(({ id, cost, given, gain, limit }) => ({
      id, title: `${nameOf(cost)}换${nameOf(gain)}`, ...unlimited, personal_limit: limit, personal_left: limit - (run?.bought[id] ?? 0),
      consume_list: [given], exchange_list: [gain],
    })),
  };
});

const desk = {
  19089: (role, _, zone) => shop.list(role, zone),
  19090: (role, { id, num }, zone) => {
    const ware = pledges.find(one => one.id === id) ?? refuse(19090, '没有这项兑换');
    const { cost } = ware;
    const run = enterRun(role, activity_id, zone);
    const sold = sell(role, { run, ware: { ...ware, price: cost.num }, num, owned: owned(role, cost), currency: nameOf(cost) });
    if (typeof sold === 'string') refuse(19090, sold);
    charge(role, [cost], num);
    reward(role, [sold.gain]);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** At festivals a pawnshop takes what has piled up. */
export const pawnshop = { desk, tell: shop.tell } satisfies Feature;
