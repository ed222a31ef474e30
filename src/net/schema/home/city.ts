/** The home city: reminders, the red envelope. */
import { i16, i32, i8, text } from '../kinds.ts';
import { result, runningActivity } from '../shapes.ts';

export const requests = {
  /** What the city reminds the player of: 1 chat, 2 collecting, 3 sword arena, 4 arena, 5 multi-team arena. */
  11203: {},
  /** The player has seen a reminder. */
  11204: { type: i16 },
  /** The red envelope of the day. */
  19229: { /** Always 3701. */ activity_id: i32 },
  /** Takes it. */
  19230: {},
  31005: { type: i8 },
};

export const answers = {
  11203: { type_list: [{ type: i16, msg: text }] },
  /** Its `status`: 1 open, 2 and 3 hidden. */
  19229: {
    res: i8,
    msg: text,
    ...runningActivity,
    /** 1 while it can be taken. */
    is_show: i8,
    /** 1 once it is taken today. */
    is_reward: i8,
    /** The skeleton that its window shows. */
    module_id: i32,
    greetings: text,
  },
  19230: result,
};
