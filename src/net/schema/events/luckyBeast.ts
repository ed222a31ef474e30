/** The lucky beast: raised by the donations of a guild. */
import { i32, i8, text } from '../kinds.ts';
import { shopBuyListVo } from '../shapes.ts';

/** The treasure for a level of the lucky beast: 0 not reached yet, 1 claimable, 2 taken. */
const levelTreasure = { lev: i32, treasure_status: i8 };

export const requests = {
  19060: {},
  /** Donates: 2 silver, 3 copper, 1 the item that has no limit. */
  19062: { type: i8, num: i8 },
  /** The lucky bag, open from time to time. */
  19063: {},
  /** Takes it. */
  19064: {},
  /** Takes the treasure of a level. */
  19065: { lev: i32 },
  /** The shop for the score of donations. */
  19066: { activity_id: i32 },
  19067: shopBuyListVo,
};

export const answers = {
  19060: {
    activity_id: i32,
    /** 1 running, 2 ended but still shown, others closed. */
    activity_status: i8,
    unique_id: i32,
    end_time: i32,
    /** 1 for a player who takes part. */
    join_flag: i8,
    beast_lev: i32,
    /** Experience within the level. */
    beast_exp: i32,
    buy_list: [levelTreasure],
    /** Donations made, for the limits. */
    devote_silver_num: i32,
    devote_copper_num: i32,
  },
  /** The beast has grown. */
  19061: { beast_lev: i32, beast_exp: i32, buy_list: [levelTreasure] },
  19062: {
    res: i8,
    msg: text,
    type: i8,
    /** What the donation earned. */
    score: i32,
    devote_silver_num: i32,
    devote_copper_num: i32,
  },
  19063: {
    /** 1 open, 2 taken, others closed. */
    gift_status: i8,
    /** When the next bag opens and when the open one closes, in seconds; 0 for never. */
    gift_next_time: i32,
    gift_end_time: i32,
  },
  19064: { res: i8, msg: text, gift_next_time: i32, gift_end_time: i32 },
  19065: { res: i8, msg: text, lev: i32 },
  19066: { /** Which goods the tables offer. */ id: i32, end_time: i32, shop_list: [{ shop_id: i32, buy_num: i32 }] },
  19067: { res: i8, msg: text, shop_id: i32, num: i32 },
};
