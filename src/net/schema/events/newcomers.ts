/** What new and returning players get: login calendar, first tasks, gifts. */
import { i32, i8, text, u16, u32, u8 } from '../kinds.ts';
import { itemQuantity, result } from '../shapes.ts';

export const requests = {
  /** All that a returning player can get. */
  19350: { activity_id: i32 },
  /** Takes the gift for coming back. */
  19351: {},
  /** Takes the reward of a login day. */
  19352: { day: i8 },
  /** Takes the reward of a task. */
  19354: { id: i32 },
  /** Takes the box for finished tasks. */
  19355: { /** The box's `num`. */ reward_num: u16 },
  /** A gift to take once while its activity lasts. */
  19360: {},
  /** Takes it. */
  19361: {},

  // ---- gifts for the time that a new role is online
  30110: {},
  30111: { ol_gift_id: u32 },

  // ---- login calendar of a new role
  30801: {},
  /** Takes the reward of a day. */
  30802: { day: u8 },

  // ---- tasks of a new player
  31101: {},
  /** Takes the reward of a task. */
  31104: { id: i32 },
  /** Takes the final reward. */
  31105: {},
};

export const answers = {
  /** Status of days, tasks and boxes: 0 in progress, 1 claimable, 2 taken. */
  19350: {
    activity_id: i32,
    unique_id: i32,
    entrance: i32,
    start_time: i32,
    end_time: i32,
    task_end_time: i32,
    /** 0 closed, 1 open, 2 ended, 3 closed. */
    status: i8,
    /** 1 once the gift for coming back is taken. */
    is_reward: i8,
    return_gift: [itemQuantity],
    /** The words of welcome. */
    tips: text,
    login_list: [{ day: i8, status: i8, award: [itemQuantity] }],
    /** The player's login day in the activity, from 1. */
    login_day: i32,
    /** `link` names the item source that leads to the task. */
    task_list: [{ id: i32, name: text, progress: i32, max_progress: i32, status: i8, award: [itemQuantity], link: i32 }],
    finish_num: i32,
    finish_num_max: i32,
    treasure_list: [{ num: u16, status: i8, award: [itemQuantity] }],
  },
  19351: result,
  19352: result,
  /** A task has moved on. */
  19353: { id: i32, progress: i32, status: i8 },
  19354: result,
  19355: result,
  19360: { end_time: i32, status: i8, /** 1 once the gift is taken. */ reward_status: i8, gift: [itemQuantity] },
  19361: result,
  30110: {
    /** The gifts taken. */
    reward_id_list: [{ id: u32 }],
    login_time: i32,
    /** Seconds online before this login. */
    online_time: i32,
    /** The gift that comes next. */
    ol_gift_id: u32,
  },
  30111: { res: i8, msg: text, ol_gift_id: u32 },
  30801: {
    /** Which calendar the role has: 0 seven days, 1 eight. */
    is_new: i8,
    /** The present login day, from 1. */
    day: i32,
    /** The days taken. */
    day_list: [{ day: u8 }],
  },
  30802: { res: i8, msg: text, day: u8 },
  31101: {
    /** Status: 0 in progress, 1 claimable, 2 and 3 done. */
    task_list: [{ id: i32, status: i8, progress: i32 }],
    finish_num: i32,
    end_time: i32,
    /** Above 0 once the final reward is taken. */
    reward_extra: i8,
  },
  /** A task has moved on. */
  31102: { id: i32, progress: i32, status: i8 },
  /** The count of finished tasks has changed. */
  31103: { finish_num: i32 },
  31104: { res: i8, msg: text, id: i32 },
  31105: result,
};
