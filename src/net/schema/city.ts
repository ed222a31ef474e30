/** The home city: the guide's progress, names, buttons that come and go. */
import { i16, i32, i8, text } from './kinds.ts';
import { result } from './shapes.ts';

/**
 * Keyed by message number; 11204 and 31005 have no entry under the same number in `answers`, so no
 * reply to them is described there.
 */
export const requests = {
  11201: {},
  11202: { id: i32 },
  11203: {},
  11204: { type: i16 },
  12071: { name: text, sex: i8 },
  19229: { activity_id: i32 },
  19230: {},
  31005: { type: i8 },
};

/**
 * 12075 has no counterpart in `requests`; 11202 returns an `id` beside `res` and `msg`, while
 * 12071 and 19230 use the shared `result` alone.
 */
export const answers = {
  11201: { id: i32 },
  11202: { res: i8, msg: text, id: i32 },
  11203: { type_list: [{ type: i16, msg: text }] },
  12071: result,
  12075: { old_lev: i16, new_lev: i16 },
  19229: {
    res: i8,
    msg: text,
    activity_id: i32,
    unique_id: i32,
    entrance: i32,
    status: i8,
    start_time: i32,
    end_time: i32,
    is_show: i8,
    is_reward: i8,
    module_id: i32,
    greetings: text,
  },
  19230: result,
};
