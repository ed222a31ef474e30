/** The hall of recorded battles; `id` is the list that the player looks at. */
import { i16, i32, i64, i8, text, u32, u8 } from '../kinds.ts';

export const requests = {
  14040: { id: i16 },
  /** Likes a record. */
  14041: { id: i16, record_id: i64 },
  /** Puts a record among the favourites (type 1) or takes it out (2). */
  14042: { id: i16, type: i8, record_id: i64 },
  /** Counts a record as shared, once the chat has it. */
  14043: { id: i16, record_id: i64 },
  /** Plays a record. */
  14044: { id: i16, record_id: i64 },
  /** Plays a record that somebody shared in the chat. */
  14045: { record_id: i64 },
  /** How many likes the player has left today. */
  14046: {},
};

export const answers = {
  14040: {
    res: i8,
    msg: text,
    id: i16,
    record_list: [{
      record_id: i64,
      /** The page of the hall that it belongs to, from 1. */
      type: i8,
      /** Of the ranked ladder: 1 the regular season, any other the contest of the best. */
      combat_type: i8,
      /** When it was fought, in seconds. */
      time: i32,
      round_now: i32,
      max_round: i32,
      /** Which of the two fighters won: 1 or 2. */
      result: i8,
      play_num: i32,
      share_num: i32,
      like_num: i32,
      had_liked: i8,
      had_stored: i8,
      fighter_list: [{
        role_id_1: i64,
        name_1: text,
        zone_id_1: i32,
        lev_1: i16,
        fc_1: u32,
        /** 0 without a rank. */
        rank_1: i32,
        /** The tier on the ranked ladder. */
        dan: u8,
        hero_list_1: [{ pos: u8, base_id: i32, lev: i16, star: u8, wake_lev: u8 }],
        ga_list_1: [{ pos: u8, base_id: i32 }],
      }],
    }],
  },
  14041: { res: i8, msg: text, id: i16, record_id: i64, new_like_num: i32 },
  14042: { res: i8, msg: text, id: i16, type: i8, record_id: i64 },
  14043: { res: i8, msg: text, id: i16, record_id: i64, share_num: i32 },
  14044: { res: i8, msg: text, id: i16, record_id: i64, play_num: i32 },
  14046: { res: i8, msg: text, like_num: i32 },
};
