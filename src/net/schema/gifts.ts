/** Gift offers, and what returning players get. */
import { i32, i8, text, u16 } from './kinds.ts';
import { itemQuantity, result } from './shapes.ts';

const itemGifts = {
  gift_list: [{ gift_id: i32, expire: i32, consume_num: i32, item_list: [{ item_id: i32, item_num: i32 }] }],
};

const chargeGifts = {
  gift_list: [{
    gift_id: i32,
    charge_id: i32,
    price: i32,
    origin_price: i32,
    expire: i32,
    item_list: [{ item_id: i32, item_num: i32 }],
  }],
};

export const requests = {
  19350: { activity_id: i32 },
  19351: {},
  19352: { day: i8 },
  19354: { id: i32 },
  19355: { reward_num: u16 },
  19360: {},
  19361: {},
  20301: {},
  20303: { gift_id: i32 },
  20401: {},
  31601: {},
};

export const answers = {
  19350: {
    activity_id: i32,
    unique_id: i32,
    entrance: i32,
    start_time: i32,
    end_time: i32,
    task_end_time: i32,
    status: i8,
    is_reward: i8,
    return_gift: [itemQuantity],
    tips: text,
    login_list: [{ day: i8, status: i8, award: [itemQuantity] }],
    login_day: i32,
    task_list: [{ id: i32, name: text, progress: i32, max_progress: i32, status: i8, award: [itemQuantity], link: i32 }],
    finish_num: i32,
    finish_num_max: i32,
    treasure_list: [{ num: u16, status: i8, award: [itemQuantity] }],
  },
  19351: result,
  19352: result,
  19353: { id: i32, progress: i32, status: i8 },
  19354: result,
  19355: result,
  19360: { end_time: i32, status: i8, reward_status: i8, gift: [itemQuantity] },
  19361: result,
  20301: itemGifts,
  20302: itemGifts,
  20303: result,
  20401: chargeGifts,
  20402: chargeGifts,
  31601: { gift_list: [{ gift_id: i32, expire: i32, buy_times: i32 }] },
  31602: { gift_id: i32, expire: i32, buy_times: i32 },
};
