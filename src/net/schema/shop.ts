/** Shops. */
import { i16, i32, i8, text } from './kinds.ts';

/**
 * `num` is a signed 16-bit number, so one 12101 can ask for at most 32767. `type` is 8 bits wide
 * in 12110 and 16 in the others.
 */
export const requests = {
  12100: { type: i16 },
  12101: { type: i16, id: i32, num: i16, use_type: i8 },
  12110: { type: i8 },
  12111: { type: i16, pos: i8 },
  12112: { type: i16 },
};

/**
 * 12101 brings new counts without their maxima, so those from 12100 must be kept. It has no `res`
 * either, unlike 12111 and 12112.
 */
export const answers = {
  12100: {
    type: i16,
    goods: [{
      id: i32,
      today_buy_count: i32,
      today_buy_count_max: i32,
      total_buy_count: i32,
      total_buy_count_max: i32,
      week_buy_count: i32,
      week_buy_count_max: i32,
      check_cond: i8,
    }],
  },
  12101: { type: i16, id: i32, num: i16, today_buy_count: i32, total_buy_count: i32, week_buy_count: i32, use_type: i8 },
  12110: {
    type: i8,
    list: [{ pos: i16, base_id: i32, bind: i8, num: i32, lable: text, price: i32, discount: i8, is_buy: i16 }],
    refresh_count_left: i16,
    total_refresh: i16,
    free__count_left: i16,
    total_free_refresh: i16,
    free_refresh_time: i16,
  },
  12111: { res: i8, code: i32, type: i16, pos: i8 },
  12112: { res: i8, code: i32 },
  12199: { code: i32 },
};
