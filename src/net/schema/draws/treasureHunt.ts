/** The treasure hunt, in two layers: 1 outer, 2 inner. */
import { i32, i8, text } from '../kinds.ts';

/** What a player has won in the treasure hunt, and in which layer. */
const huntRecord = { type: i8, name: text, base_id: i32 };

export const requests = {
  30601: {},
  /** Explores a layer: num_type 1 once, 2 in a batch. */
  30602: { type: i8, num_type: i8 },
  /** Claims a luck reward. */
  30603: { luck_id: i32 },
  /** Fills the ring of a layer anew. */
  30604: { type: i32 },
};

export const answers = {
  30601: {
    /** The luck in the outer and in the inner layer, up to 1000. */
    luck_val: i32,
    advance_luck_val: i32,
    /** When their rings can next be filled for free, in seconds; 0 now. */
    left_luck_time: i32,
    left_advance_time: i32,
    /** The luck rewards claimed. */
    luck_list: [{ luck_id: i32 }],
    /** The ring of each layer; `is_reward` is 1 until the box is won. */
    treasure_list: [{ type: i8, item_list: [{ base_id: i32, is_reward: i8, num: i32, box_index: i32 }] }],
    /** The oldest first. */
    record_list: [huntRecord],
  },
  30602: {
    res: i8,
    msg: text,
    type: i8,
    luck: i32,
    /** The `box_index` at which the lamp stops. */
    stop_base_id: i32,
    /** The boxes won. */
    item_list: [{ box_index: i32 }],
    record_list: [huntRecord],
  },
  30603: { res: i8, msg: text, luck_id: i32, luck: i32, luck_list: [{ luck_id: i32 }] },
  30604: {
    res: i8,
    msg: text,
    type: i32,
    /** When it can next be filled for free, in seconds. */
    next_time: i32,
    item_list: [{ base_id: i32, num: i32, box_index: i32 }],
  },
};
