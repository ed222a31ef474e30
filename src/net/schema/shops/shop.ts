/** Shops: those with fixed goods, and those whose goods the server draws anew. */
import { i16, i32, i8, text } from '../kinds.ts';

export const requests = {
  /** How often the goods of a shop were bought, and how often they can be. */
  12100: { type: i16 },
  /** Buys goods; a refusal comes as 12199. */
  12101: { type: i16, id: i32, num: i16, /** Always 0. */ use_type: i8 },
  /** The goods of a shop that is drawn anew: 1 heroes, 2 treasure, 3 spirits, 4 weapons, 5 kits. */
  12110: { type: i8 },
  /** Buys the goods at a position of such a shop. */
  12111: { type: i16, pos: i8 },
  /** Draws its goods anew; they come as 12110. */
  12112: { type: i16 },
};

export const answers = {
  12100: {
    type: i16,
    goods: [{
      id: i32,
      today_buy_count: i32,
      /** Here and below: 0 no limit. */
      today_buy_count_max: i32,
      total_buy_count: i32,
      total_buy_count_max: i32,
      week_buy_count: i32,
      week_buy_count_max: i32,
      /** 0 the player does not meet the condition for buying it. */
      check_cond: i8,
    }],
  },
  12101: { type: i16, id: i32, num: i16, today_buy_count: i32, total_buy_count: i32, week_buy_count: i32, use_type: i8 },
  12110: {
    type: i8,
    list: [{
      pos: i16,
      base_id: i32,
      bind: i8,
      num: i32,
      /** The currency of the price, by its field in the role. */
      lable: text,
      price: i32,
      /** Shown as so many 折; 0 none. */
      discount: i8,
      /** 1 bought. */
      is_buy: i16,
    }],
    refresh_count_left: i16,
    total_refresh: i16,
    free__count_left: i16,
    total_free_refresh: i16,
    /** Seconds until the next free one. */
    free_refresh_time: i16,
  },
  12111: { res: i8, code: i32, type: i16, pos: i8 },
  12112: { res: i8, code: i32 },
  /** A shop has refused something: the number of the error. */
  12199: { code: i32 },
};
