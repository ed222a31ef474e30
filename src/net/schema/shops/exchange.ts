/** The exchange of coin: 1 free, 2 and 3 paid. */
import { i32, i8, text } from '../kinds.ts';

export const requests = {
  30701: {},
  30702: { type: i8 },
};

export const answers = {
  30701: {
    /** When the levies can be used anew, in seconds. */
    left_refresh_time: i32,
    tax_list: [{ type: i8, left_times: i32 }],
  },
  30702: { res: i8, msg: text, type: i8, left_times: i32 },
};
