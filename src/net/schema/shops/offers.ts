/** Gifts that the server offers for a limited time. */
import { i32 } from '../kinds.ts';
import { result } from '../shapes.ts';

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
