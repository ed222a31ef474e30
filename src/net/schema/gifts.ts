/** Gift offers that the server makes for a limited time, and what returning players get. */
import { i32, i8, text, u16 } from './kinds.ts';
import { itemQuantity, result } from './shapes.ts';

/** Offers paid with a currency of the game; the client shows the first. */
const currencyGifts = {
  gift_list: [{ gift_id: i32, expire: i32, /** The price. */ consume_num: i32, item_list: [{ item_id: i32, item_num: i32 }] }],
};

/** Offers paid with money; prices are in yuan. */
const chargeGifts = {
  gift_list: [{
    gift_id: i32,
    charge_id: i32,
    price: i32,
    /** What the content is worth. */
    origin_price: i32,
    expire: i32,
    item_list: [{ item_id: i32, item_num: i32 }],
  }],
};

/** A gift at a discount, paid with money; the tables say what it holds. */
const discountGift = { gift_id: i32, expire: i32, buy_times: i32 };

export const requests = {
  /** All that a returning player can get. */
  19350: { activity_id: i32 },
  /** Takes the gift for coming back. */
  19351: {},
  /** Takes the reward of a login day. */
  19352: { day: i8 },
  /** Takes the reward of a task. */
  19354: { id: i32 },
  /** Takes the box for finished tasks. */
  19355: { /** The box's `num`. */ reward_num: u16 },
  /** A gift to take once while its activity lasts. */
  19360: {},
  /** Takes it. */
  19361: {},
  /** The offer paid with a currency of the game. */
  20301: {},
  /** Buys it. */
  20303: { gift_id: i32 },
  /** The offers paid with money. */
  20401: {},
  /** The gift at a discount. */
  31601: {},
};

export const answers = {
  /** Status of days, tasks and boxes: 0 in progress, 1 claimable, 2 taken. */
  19350: {
    activity_id: i32,
    unique_id: i32,
    entrance: i32,
    start_time: i32,
    end_time: i32,
    task_end_time: i32,
    /** 0 closed, 1 open, 2 ended, 3 closed. */
    status: i8,
    /** 1 once the gift for coming back is taken. */
    is_reward: i8,
    return_gift: [itemQuantity],
    /** The words of welcome. */
    tips: text,
    login_list: [{ day: i8, status: i8, award: [itemQuantity] }],
    /** The player's login day in the activity, from 1. */
    login_day: i32,
    /** `link` names the item source that leads to the task. */
    task_list: [{ id: i32, name: text, progress: i32, max_progress: i32, status: i8, award: [itemQuantity], link: i32 }],
    finish_num: i32,
    finish_num_max: i32,
    treasure_list: [{ num: u16, status: i8, award: [itemQuantity] }],
  },
  19351: result,
  19352: result,
  /** A task has moved on. */
  19353: { id: i32, progress: i32, status: i8 },
  19354: result,
  19355: result,
  19360: { end_time: i32, status: i8, /** 1 once the gift is taken. */ reward_status: i8, gift: [itemQuantity] },
  19361: result,
  20301: currencyGifts,
  /** A new offer. */
  20302: currencyGifts,
  20303: result,
  20401: chargeGifts,
  /** Offers that join those of 20401. */
  20402: chargeGifts,
  31601: { gift_list: [discountGift] },
  /** A new offer. */
  31602: discountGift,
};
