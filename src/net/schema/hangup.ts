/** The idle campaign. */
import { i16, i32, i8, text, u16 } from './kinds.ts';
import { itemNum, itemQuantity } from './shapes.ts';

/**
 * A number that stands here and in `answers` is a request with its reply: 14104 sends an `id` and
 * gets back `res`, `msg`, the `id` and `reward_all`. An empty record, as for 14101, carries no
 * fields. 14122 has no entry in the table of answers below.
 */
export const requests = {
  14101: {},
  14102: {},
  14103: {},
  14104: { id: i16 },
  14105: {},
  14108: { chapter_id: u16 },
  14109: { ids: [{ id: i16 }] },
  14110: {},
  14120: {},
  14122: { id: i32 },
};

/**
 * 14106, 14107 and 14121 have no request of their number here. 14105 repeats three counters of
 * 14101, and 14121 three fields of an entry in the `task_list` of 14120, so keep their names and
 * kinds alike.
 */
export const answers = {
  14101: {
    cur_id: i16,
    last_time: i32,
    max_minute: i32,
    need_to_active: u16,
    pass_all: i8,
    is_active: i8,
    show_new_task: i8,
    left_free_count: i32,
    left_buy_count: i32,
    next_cost: i32,
    reward_ids: [{ id: i16 }],
    ids: [{ id: i16 }],
    chapter_ids: [{ chapter_id: u16 }],
    is_activity_open: i8,
  },
  14102: { res: i8, msg: text, pass_all: i8, next_id: i16 },
  14103: { res: i8, msg: text, last_time: i32 },
  14104: { res: i8, msg: text, id: i16, reward_all: i8 },
  14105: { res: i8, msg: text, left_free_count: i32, left_buy_count: i32, next_cost: i32 },
  14106: { type: i8, res: i32, list: [itemNum] },
  14107: { guard_ids: [{ id: i16 }] },
  14108: { res: i8, msg: text, next_id: i16 },
  14109: { res: i8, msg: text, ids: [{ id: i16 }] },
  14110: { list: [{ base_id: i32, bind: i8, num: i32 }] },
  14120: {
    end_time: i32,
    task_list: [{
      id: i32,
      name: text,
      progress: i32,
      max_progress: i32,
      status: i8,
      award: [itemQuantity],
      show_type: i8,
      show_res: text,
      show_title: text,
      show_name: text,
      tips: text,
    }],
  },
  14121: { id: i32, progress: i32, status: i8 },
};
