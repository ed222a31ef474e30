/** Red envelopes of the chat. */
import { i16, i32, i64, i8, text } from '../kinds.ts';
import { look, result } from '../shapes.ts';

export const requests = {
  /** One envelope, and who has got how much from it. */
  31700: { id: i64 },
  /** All envelopes. */
  31701: {},
  /** Takes a share of an envelope. */
  31702: { id: i64, /** As in the list of 31701. */ type: i8 },
  31703: {},
  /** Hands out an envelope from the bag, with a few words. */
  31704: { item_id: i32, mark: text },
  /** The luck list: who got how much. */
  31705: {},
};

export const answers = {
  31700: {
    id: i64,
    type: i8,
    send_id: i64,
    send_name: text,
    looks: [look],
    /** Shares in all, and those still to be had. */
    total_num: i32,
    left_num: i32,
    mark: text,
    /** `item_bid` is the currency, `cash` the amount. */
    get_list: [{ role_id: i64, name: text, item_bid: i32, cash: i32, get_time: i32, item_type: i8, looks: [look] }],
  },
  31701: {
    /** How many more envelopes of a kind the player may open today. */
    remain_num_list: [{ item_type: i8, remain_num: i32 }],
    list: [{
      id: i64,
      type: i8,
      send_id: i64,
      send_name: text,
      mark: text,
      /** 0 can be opened, 1 the player has a share, 2 can't be opened any more. */
      status: i8,
      /** 1 New Year, 2 anniversary, 3 returning players. */
      item_type: i8,
    }],
  },
  31702: { res: i8, msg: text, id: i64 },
  31703: {
    id: i64,
    total_cash: i64,
    num: i32,
    luck_num: i32,
    got_list: [{
      hongbao_id: i64,
      type: i8,
      send_id: i64,
      send_name: text,
      is_luck: i8,
      got_cash: i32,
      send_img: i32,
      send_career: i8,
      send_sex: i8,
      send_guild_postion: i32,
      get_time: i32,
    }],
  },
  31704: result,
  31705: { luck_list: [{ role_id: i64, name: text, role_lev: i16, item_bid: i32, cash: i32, get_time: i32, looks: [look] }] },
};
