/** Recharge, first charge, funds, and the realm levels that go with them. */
import { i16, i32, i8, type RecordOf, text, u16, u32, u8 } from './kinds.ts';
import { itemQuantity, result } from './shapes.ts';

/**
 * One fund as 12303 lists it. The order of the fields is their order on the wire, so a new one
 * can't be slotted in freely.
 */
const fundInfo = { id: u32, day: i16, reward_his: [{ reward_id: i32 }], active_time: i32, expire_time: i32 };
/**
 * Derived from the schema, so the two can't drift apart: `id` becomes a number and `reward_his` an
 * array of `{ reward_id: number }`.
 */
export type FundInfo = RecordOf<typeof fundInfo>;

/**
 * The element of the list in 12312. A record made empty has 0 for `type` and `time`, and an empty
 * array for `reward_ids`.
 */
const firstChargeInfo = { type: i8, time: i32, reward_ids: [{ reward_id: i32 }] };
export type FirstChargeInfo = RecordOf<typeof firstChargeInfo>;

/**
 * The element of the list in 12321. The two id lists are separate, so an id found in one says
 * nothing about the other; `is_buy` arrives as a number, not a boolean.
 */
const zhanLingVo = { term_id: i8, is_buy: i8, general_ids: [{ id: i16 }], advanced_ids: [{ id: i16 }], expire_time: i32 };
export type ZhanLingVo = RecordOf<typeof zhanLingVo>;

/**
 * Requests written as `{}` carry no fields; the number alone says what is asked. `vip_lev` is
 * signed in 12404 and unsigned in 12405, so 200 fits only the latter.
 */
export const requests = {
  12301: {},
  12302: { type: i8, reward_id: i32 },
  12303: {},
  12304: { reward_id: i32 },
  12305: {},
  12310: {},
  12311: {},
  12312: {},
  12313: { type: i8, reward_id: i32 },
  12321: { type: i8 },
  12322: { type: i8, term_id: i8 },
  12323: { gift_id: i32 },
  12325: {},
  12390: {},
  12401: {},
  12403: { task_id: i32 },
  12404: { vip_lev: i8 },
  12405: { vip_lev: u8 },
  12406: {},
  12407: {},
  12408: {},
  19328: {},
};

/**
 * Each request has an answer of its own number, while 12306, 12307, 12324, 12391 and 12402 answer
 * to no request number here. `progress` is 32 bits wide in 12401 but 16 in 12402, where 65535 is
 * the most it can hold, so the task lists can't share one schema.
 */
export const answers = {
  12301: { reward_his: [{ reward_id: i32 }], is_reward_dfc: i8, six_time: i32, hundred_time: i32 },
  12302: { res: u8, msg: text, reward_id: i32 },
  12303: { fund_list: [fundInfo], card_list: [{ id: i32 }], buy_start_time: i32, buy_end_time: i32 },
  12304: { res: u8, msg: text, reward_id: i32 },
  12305: { gift_list: [{ gift_id: i32, left_num: i32, expire_time: i32 }] },
  12306: { gift_id: i32 },
  12307: { res: u8, msg: text, gift_id: i32, left_num: i32 },
  12310: { is_show: i8, status: i8, record_id: i16, list: [{ item_id: i32, num: i32 }], is_alert: i8, end_time: u32 },
  12311: { res: u8, msg: text },
  12312: { list: [firstChargeInfo] },
  12313: { res: u8, msg: text, type: i8, reward_id: i32 },
  12321: { type: i8, val: i32, list: [zhanLingVo] },
  12322: { res: u8, msg: text, type: i8 },
  12323: { res: i8, msg: text, gift_id: i32 },
  12324: { type: i8, val: i32 },
  12325: { charge_list: [{ charge_id: i16, times: i16 }] },
  12390: { stat_list: [{ type: i16, today_num: i32, max: i32 }] },
  12391: { stat_list: [{ type: i16, today_num: i32, max: i32 }] },
  12401: { vip_lv: u8, task_list: [{ task_id: i32, progress: i32, status: u8 }], buy_list: [{ gift_id: i32 }] },
  12402: { task_list: [{ task_id: i32, progress: u16, status: u8 }] },
  12403: { res: i8, msg: text, task_id: i32 },
  12404: { res: i8, msg: text, vip_lev: i8 },
  12405: { res: i8, msg: text, vip_lev: u8 },
  12406: { reward_list: [{ id: i16 }] },
  12407: { vip_lv: i8, list: [{ vip_lv: i8 }], continue_day: i16, is_sign: i8 },
  12408: result,
  19328: {
    res: i8,
    msg: text,
    stutas: i8,
    end_time: i32,
    show_list: [{ gift_id: i32, gift_name: text, buy_num: i32, limit_num: i32, worth: i32, cost: i32, items: [itemQuantity] }],
  },
};
