/*
 * Sells goods for mirror pieces in several exchange activities. Purchases are counted in the run
 * of the activity, while the pieces lie on the role and serve all of these shops. Because of that,
 * they are dropped only when none of the shops has a run left.
 */
import table from '../../../resource/config/game/activity_exchange_data.json' with { type: 'json' };
import { activityStatus } from '../../../src/core/lists/GlobalConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import { enterRun, runOf } from '../../rules/events/runs.ts';
import { exchanges } from '../../rules/events/shards.ts';
import { type Gain, gainOf } from '../../rules/items.ts';
import { keptByEvents } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const shops = Object.values(table[1]);
const goods: Record<string, { award: string[]; price: number; purchase_times: number; level: number } | undefined> = table[2];

const shop = keptByEvents(19024, exchanges, (role, activity_id, zone) => {
  const run = runOf(role, activity_id, zone);
  // No run at all counts as closed. With an end_time of 1000 the shop is open at second 999 and
  // ended at 1000, though its run is still there.
  const status = !run ? activityStatus.close2 : zone.seconds < run.end_time ? activityStatus.open : activityStatus.end;
  const buy_list = Object.entries(run?.bought ?? {}).map(([id, num]) => ({ shop_id: Number(id), num }));
  return { activity_id, status, item_num: role.mirror_piece, end_time: run?.end_time ?? 0, buy_list };
});

/** Goods are paid for; answers what they are. */
function sell(role: Role, activity: number, id: number, num: number, zone: Zone): Gain {
  const run = enterRun(role, activity, zone) ?? refuse(19025, '活动已结束');
  const row = goods[id];
  // The list is split into whole ids, so 1 isn't found in a list that only holds 11.
  if (!row || !shops.some(one => one.activity_id === activity && one.list.split(',').includes(`${id}`)) || role.lev < row.level) refuse(19025, '没有这件商品');
  const count = (run.bought[id] ?? 0) + num;
  // A number below 1 would lower the price to nothing or turn it into a gift of pieces.
  // purchase_times of 0 sets no limit; with a limit of 5 and 3 bought, 2 more pass and 3 are
  // refused.
  if (num < 1 || row.purchase_times && count > row.purchase_times) refuse(19025, '购买次数已用完');
  if (role.mirror_piece < row.price * num) refuse(19025, '穹衡碎片不足');
  // Nothing has been changed on the counts and pieces up to here, so a refusal leaves both as they
  // were.
  role.mirror_piece -= row.price * num;
  run.bought[id] = count;
  const { base_id, num: each } = gainOf(row.award[0]);
  // An award of 10 bought three times gives 30.
  return { base_id, num: each * num };
}

const desk = {
  19024: (role, { activity_id }, zone) => shop.list(role, activity_id, zone),
  19025: (role, { activity_id, shop_id, num }, zone) => {
    reward(role, [sell(role, activity_id, shop_id, num, zone)]);
    // sell has entered the run and counted the purchase, so both are there to be read.
    return { res: 1, msg: '', activity_id, shop_id, num: role.events[activity_id]!.bought[shop_id], item_num: role.mirror_piece };
  },
} satisfies Desk;

/** Shops that take what idling finds. What is left when the last one closes is lost. */
export const exchangeShops = {
  desk, tell: shop.tell,
  beat(role, zone) {
    // A shop whose time is over but whose run still exists keeps the pieces alive.
    if (!role.mirror_piece || exchanges.some(id => runOf(role, id, zone))) return;
    role.mirror_piece = 0;
    zone.store.touch(role);
  },
} satisfies Feature;
