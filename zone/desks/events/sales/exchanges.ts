import table from '../../../../resource/config/game/activity_exchange_data.json' with { type: 'json' };
import { activityStatus } from '../../../../src/core/lists/GlobalConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import { enterRun, runOf } from '../../../rules/events/runs.ts';
import { sell, type Ware } from '../../../rules/events/shops.ts';
import { exchanges } from '../../../rules/events/shards.ts';
import { gainOf } from '../../../rules/items.ts';
import { keptByEvents } from '../../../server/told.ts';
import { reward } from '../../items/bag.ts';

const shops = Object.values(table[1]);
const wares = Object.values(table[2]).map(({ id, award, price, purchase_times: limit, level: lev }): Ware => ({ id, gain: gainOf(award[0]), price, limit, lev }));
const isSoldIn = (activity: number, id: number) => shops.some(one => one.activity_id === activity && one.list.split(',').includes(`${id}`));

const shop = keptByEvents(19024, exchanges, (role, activity_id, zone) => {
  const run = runOf(role, activity_id, zone);
  const status = !run ? activityStatus.close2 : zone.seconds < run.end_time ? activityStatus.open : activityStatus.end;
  const buy_list = Object.entries(run?.bought ?? {}).map(([id, num]) => ({ shop_id: Number(id), num }));
  return { activity_id, status, item_num: role.mirror_piece, end_time: run?.end_time ?? 0, buy_list };
});

const desk = {
  19024: (role, { activity_id }, zone) => shop.list(role, activity_id, zone),
  19025: (role, { activity_id, shop_id, num }, zone) => {
    const run = enterRun(role, activity_id, zone);
    const ware = wares.find(({ id }) => id === shop_id && isSoldIn(activity_id, id));
    const sold = sell(role, { run, ware, num, owned: role.mirror_piece, currency: '穹衡碎片' });
    if (typeof sold === 'string') return refuse(19025, sold);
    role.mirror_piece -= sold.price;
    reward(role, [sold.gain]);
    return { res: 1, msg: '', activity_id, shop_id, num: run!.bought[shop_id], item_num: role.mirror_piece };
  },
} satisfies Desk;

/** Shops that take what idling finds. What is left when the last one closes is lost. */
export const exchangeShops = {
  desk, tell: shop.tell,
  beat(role, zone) {
    if (!role.mirror_piece || exchanges.some(id => runOf(role, id, zone))) return;
    role.mirror_piece = 0;
    zone.store.touch(role);
  },
} satisfies Feature;
