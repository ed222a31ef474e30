import { randomUUID } from 'node:crypto';
import type { Service } from '../server/http.ts';
import { pay } from '../rules/shops/pay.ts';

const [made, refused] = [1000, 1001];

/** Orders for a channel, which has no till here: what was ordered counts as paid, at the price of the table. */
export const orders: Service = {
  '/order/Release': ({ form: { player_id, sub_type, rmb, time } }, zone) => {
    const found = zone.store.all().find(one => one.rid.isEqualNum(player_id));
    const role = found && zone.store.find(found.rid);
    if (!role) return { code: refused, msg: '角色不存在' };
    // Clients that hear no answer ask again.
    const isNew = role.last_order !== time;
    const fault = isNew ? pay(role, Number(sub_type), 'money', zone) : '';
    if (fault) return { code: refused, msg: fault };
    role.last_order = time;
    const order_id = randomUUID();
    return { code: made, data: { order_id, order_expand: { action: 'pay', order_id, sub_type, rmb } } };
  },
};
