/** The year beast: a boss, fought for a score. */
import { i16, i32, i64, i8, text, u8 } from '../kinds.ts';
import { look, result } from '../shapes.ts';

export const requests = {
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
};

export const answers = {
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
};
