/** The exploration; `index` is a cell. */
import { guard } from './maze.ts';
import { i16, i32, i64, i8, text, u8 } from '../kinds.ts';
import { itemNum, look, result } from '../shapes.ts';

/** A cell of the exploration. */
const cell = {
  /** From 1. */
  index: i16,
  /** 1 and 5 fights, 6 the way to the next floor. */
  event_type: i8,
  /** 0 can't be opened, 1 and 2 can, 3 open, 4 cleared. */
  status: i8,
};

export const requests = {
  /** The whole floor. */
  20601: {},
  /** Chooses the difficulty. */
  20603: { /** 0 easy, 1 hard. */ diff: u8 },
  /** Chooses the reward to play for. */
  20604: { /** Its `type`. */ select_award: u8 },
  20605: { index: i16, /** 1 opens the cell, 2 fights its guard, 3 goes to the next floor. */ op_type: i8 },
  /** Uses an eye. */
  20607: {},
  /** The guard of a cell. */
  20608: { index: i16 },
  /** Starts over, in one of three ways. */
  20609: { reset_type: i8 },
  /** The ranking by floors. */
  20610: {},
  /** What the ranks pay. */
  20611: {},
  /** The shop. */
  20612: {},
  /** Buys there. */
  20613: { shop_id: i32, num: i32 },
  /** Attributes that the trigrams give. */
  20614: {},
  /** Any answer opens the window of a finished run. */
  20615: {},
};

export const answers = {
  20601: {
    res: i8,
    msg: text,
    end_time: i32,
    layer: i32,
    /** 0 closed, 1 open, 2 ended but still to be seen. */
    is_activity_open: u8,
    /** 1 once the difficulty is chosen, and the reward. */
    is_set_mod: i8,
    is_set_award: i8,
    diff: u8,
    trigrams_num: i32,
    eyes_num: i32,
    /** Points of item 79, and how many there can be. */
    gualing_num: i32,
    max_galing_num: i32,
    /** The currency of the shop. */
    trigrams_money: i32,
    reset_diff_cost: i32,
    /** The floor that `next_award_list` is about; the present one when it is the last. */
    next_layer: i32,
    /** What a box holds on this floor and on the next. */
    cur_box_award: i32,
    next_box_award: i32,
    /** Trigrams found on this floor, and how many it has. */
    had_trigrams_num: i32,
    layer_trigrams_num: i32,
    reset_layer_bid: i32,
    reset_layer_num: i32,
    event_list: [cell],
    /** The rewards to choose from. */
    award_type: [{ type: u8, base_id: i32, num: i32 }],
    next_award_list: [itemNum],
  },
  /** Counts of 20601 that have changed. */
  20602: { res: i8, msg: text, trigrams_num: i32, eyes_num: i32, gualing_num: i32, trigrams_money: i32, had_trigrams_num: i32 },
  20603: { res: i8, msg: text, diff: u8 },
  20604: result,
  20605: { res: i8, msg: text, index: i16, op_type: i8 },
  /** Cells that have changed. */
  20606: { res: i8, msg: text, event_list: [cell] },
  20607: result,
  20608: { ...guard, award_list: [itemNum] },
  20609: result,
  20610: {
    res: i8,
    msg: text,
    my_rank: i32,
    my_layer: i32,
    my_looks: [look],
    rank_list: [{ rank: i32, name: text, layer: i32, zone_id: i32, id: i64, lev: i16, looks: [look] }],
  },
  20611: { res: i8, msg: text, my_rank: i32, rank_list: [{ rank_min: i32, rank_max: i32, award_list: [itemNum] }] },
  20612: {
    res: i8,
    msg: text,
    end_time: i32,
    /** 0 closed. */
    status: i8,
    buy_list: [{
      shop_id: i32,
      cost_bid: i32,
      cost_num: i32,
      gain_bid: i32,
      gain_num: i32,
      /** The level and the floor that the player must have reached. */
      min_lev: i32,
      buy_layer: i32,
      /** 0 without a limit. */
      limit_num: i32,
      limit_type: i8,
      /** How often it was bought. */
      had_num: i32,
    }],
  },
  20613: { res: i8, msg: text, shop_id: i32, /** Bought so far. */ num: i32 },
  20614: {
    res: i8,
    msg: text,
    base_attr: [{ desc: text }],
    /** `key` is how many trigrams an attribute needs. */
    ext_attr: [{ key: i32, desc: text }],
    trigrams_num: i32,
  },
  20615: result,
};
