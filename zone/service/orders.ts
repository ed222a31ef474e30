import { randomUUID } from 'node:crypto';
import type { Service } from '../server/http.ts';
import { pay } from '../rules/shops/pay.ts';
import { passTime } from '../server/time.ts';

const [made, refused] = [1000, 1001];
/** So many are remembered of each player. */
const mostOrders = 100;

/** Orders for a channel, which has no till here: what was ordered counts as paid, at the price of the table. */
export const orders: Service = {
  '/order/Release': ({ form: { player_id, sub_type, rmb, time } }, zone) => {
    const found = zone.store.all().find(one => one.rid.isEqualNum(player_id));
    const role = found && zone.store.find(found.rid);
    if (!role) return { code: refused, msg: '角色不存在' };
    // It counts for the day on which it is paid.
    passTime(role, zone);
    // Clients that hear no answer ask again, maybe after a newer order.
    const order = `${time} ${sub_type}`;
    const fault = role.orders.includes(order) ? '' : pay(role, Number(sub_type), 'money', zone);
    if (fault) return { code: refused, msg: fault };
    role.orders = [...role.orders.filter(one => one !== order), order].slice(-mostOrders);
    const order_id = randomUUID();
    return { code: made, data: { order_id, order_expand: { action: 'pay', order_id, sub_type, rmb } } };
  },
};
