/** Festivals: their hall, the lucky beast, the boss, the dice board, the tax levy. */
import { i16, i32, i64, i8, text, u8 } from './kinds.ts';
import {
  countedTask, itemNum, itemQuantity, look, result, runningActivity, shopBuyListVo, stageReward, stageTaken,
} from './shapes.ts';

/** The reward of a day: 0 not reached yet, 1 claimable, 2 taken. */
const dayReward = { day: i8, status: i8, items: [itemQuantity] };

/** The treasure for a level of the lucky beast: 0 not reached yet, 1 claimable, 2 taken. */
const levelTreasure = { lev: i32, treasure_status: i8 };

export const requests = {
  // ---- treasure draw, and the shop that belongs to it
  19055: { activity_id: i32 },
  /** Draws once or ten times. */
  19056: { times: u8 },
  /** Takes the reward for a number of draws. */
  19057: { stage: i32 },
  /** How often the goods of the shop were bought. */
  19058: {},
  19059: shopBuyListVo,

  // ---- lucky beast: raised by the donations of a guild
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

  // ---- tasks: raise a hero to a number of stars
  19140: {},
  19141: { id: i8 },

  // ---- sign-in for seven days
  19145: { activity_id: i32 },
  19146: { day: i8 },

  /** Rewards for recharging on several days. */
  19150: {},
  /** Takes the reward of a day. */
  19151: { day: i8 },
  /** Takes the reward of a stage. */
  19152: { day: i8 },

  // ---- tasks of a festival
  19155: { activity_id: i32 },
  19156: { id: i32 },

  // ---- boss, fought for a score
  19201: {},
  /** Drops a buff from its slot (0) or puts one in (1). */
  19202: { opera_type: i8, buff_id: i32 },
  /** Begins a fight, with the buffs in the order of their slots; 0 for an empty one. */
  19203: { buff_list: [{ id: i32 }] },
  /** Takes the next box for the score. */
  19205: {},
  /** The ranking. */
  19206: {},
  /** The player's own rank, for the list of rank rewards. */
  19207: {},
  /** Buys a fight. */
  19208: {},

  // ---- dice board
  20501: {},
  /** Throws the die. */
  20502: {},
  /** Begins the next round. */
  20503: {},

  // ---- tax levy: 1 free, 2 and 3 paid
  30701: {},
  30702: { type: i8 },
};

export const answers = {
  19055: {
    ...runningActivity,
    left_free_times: i32,
    /** When the free draw comes back, in seconds; 0 once it is there. */
    next_free_time: i32,
    /** Draws until a red silk bag is certain, and an orange one. */
    left_red_times: i32,
    left_orange_times: i32,
    /** Draws made. */
    cur_stage: i32,
    stage_list: [stageReward],
    /** A battle to watch. */
    record_id: i64,
  },
  19056: {
    res: i8,
    msg: text,
    left_free_times: i32,
    next_free_time: i32,
    left_red_times: i32,
    left_orange_times: i32,
    item_list: [itemNum],
    cur_stage: i32,
    stage_list: [stageReward],
  },
  19057: stageTaken,
  19058: { buy_list: [shopBuyListVo] },
  19059: { res: i8, msg: text, shop_id: i32, num: i32 },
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
  19140: { activity_id: i32, status: i8, end_time: i32, list: [{ id: i8, status: i8, star: u8, items: [itemQuantity] }] },
  19141: { res: i8, msg: text, id: i8 },
  19145: { activity_id: i32, entrance: i32, status: i8, end_time: i32, /** Today's number. */ day: i8, list: [dayReward] },
  19146: { res: i8, msg: text, day: i8 },
  19150: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    /** Days counted so far. */
    day: i8,
    /** 1 once today counts. */
    is_charge: i8,
    /** The stages: rewards for a number of days. */
    tar_list: [dayReward],
    /** The rewards of the single days. */
    list: [dayReward],
  },
  19151: { res: i8, msg: text, day: i8 },
  19152: { res: i8, msg: text, day: i8 },
  19155: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    list: [{ id: i32, value: i32, target_value: i32, status: i8, end_time: i32 }],
  },
  19156: { res: i8, msg: text, id: i32 },
  /** Tasks have moved on. */
  19157: { list: [countedTask] },
  19201: {
    res: i8,
    msg: text,
    unique_id: i32,
    /** 0 closed, 1 open, 2 ended and settling, 3 closed. */
    activity_status: i8,
    /** When the fights end, in seconds. */
    end_time: i32,
    /** When the event closes, in seconds. */
    close_time: i32,
    score: i32,
    difficulty_lev: i32,
    /** Fights left. */
    remain_enter_num: i32,
    /** Fights that can still be bought today. */
    remain_buy_num: i32,
    /** The highest box taken; 0 for none. */
    box_type: i32,
    /** The buff in each slot; 0 for an empty one. */
    buff_list: [{ id: i32 }],
  },
  19202: result,
  19203: result,
  /** How the fight went. */
  19204: {
    res: i8,
    msg: text,
    is_win: u8,
    /** The difficulty after the fight. */
    difficulty_lev: i32,
    /** How much it rose. */
    add_lev: i32,
    add_score: i32,
    unlock_buff_list: [{ id: i32 }],
  },
  19205: result,
  19206: {
    res: i8,
    msg: text,
    /** 0 for a player without a rank. */
    my_rank: i32,
    my_score: i32,
    rank_list: [{ rank: i32, role_id: i64, name: text, lev: i16, score: i32, looks: [look] }],
  },
  19207: { res: i8, msg: text, my_rank: i32 },
  19208: result,
  20501: {
    /** The map. */
    maze_id: i32,
    round: i32,
    /** Rounds that today allows. */
    max_round: i32,
    /** The cell that the player stands on. */
    index: i32,
    /** How much of the map is explored. */
    percent: i32,
    left_free_times: i32,
    /** Paid throws so far. */
    buy_times: i32,
    /** 1 asks for the notice that the map is complete. */
    is_show: i8,
    /** The cells; status 1 once the treasure is collected. */
    treasure_list: [{ index: i32, status: i8 }],
  },
  20502: {
    res: i8,
    msg: text,
    /** What the die shows. */
    point: i32,
    /** The cell reached. */
    index: i32,
    left_free_times: i32,
    buy_times: i32,
    percent: i32,
    is_show: i8,
    /** What each cell on the way gave. */
    reward_list: [{ index: i32, item_list: [{ item_id: i32, num: i32 }] }],
    /** All that the map has given. */
    acc_list: [itemNum],
  },
  20503: result,
  30701: {
    /** When the levies can be used anew, in seconds. */
    left_refresh_time: i32,
    tax_list: [{ type: i8, left_times: i32 }],
  },
  30702: { res: i8, msg: text, type: i8, left_times: i32 },
};
