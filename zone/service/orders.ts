import { randomUUID } from 'node:crypto';
import type { Service } from '../http.ts';

/** Payments: an order is made for the channel, which has no till here, so that nobody pays. */
export const orders: Service = {
  '/order/Release': ({ form: { sub_type, rmb } }) => {
    const order_id = randomUUID();
    return { code: 1000, data: { order_id, order_expand: { action: 'pay', order_id, sub_type, rmb } } };
  },
};
