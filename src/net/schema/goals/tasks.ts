/** Tasks, achievements, the battle pass. */
import { i16, i32, i8, text, u16, u8 } from '../kinds.ts';
import { countedTask, itemQuantity, result } from '../shapes.ts';

/** A daily task. */
const dailyTask = { task_id: i32, progress: i32, /** 0 in progress, 1 can be claimed, 2 claimed. */ status: i8 };

/** The boxes for the day's activity, in their order. */
const activityBox = { /** 0 out of reach, 1 can be claimed, 2 claimed. */ status: i8 };

/** Which rewards of a level of the battle pass were taken: the free ones, and those of the paid tier. */
const passLevel = { lev: i16, is_reward: i8, is_adv_reward: i8 };

export const requests = {
  // ---- achievements
  12501: {},
  /** Claims an achievement. */
  12503: { id: i32 },

  // ---- the battle pass
  /** The season: its time, the player's level, the free rewards of all levels. */
  19121: {},
  /** The rewards taken, and the tasks of the week and the month. */
  19122: {},
  19126: { num: u16 },
  19127: {},
  19128: {},
  19129: { lev: i16 },
  19130: { id: i32 },
  19131: { id: i32 },

  // ---- tasks and chapter tasks that the server offers and no screen uses
  30002: { task_id: i32 },
  30004: {},
  30007: {},
  30011: {},
  30013: { chapter_id: i8 },
  30015: { chapter_id: i8 },
  30017: { task_id: i32, rate: i8 },
  30018: { task_id: i32, type: i8 },
  30019: { task_id: i32, type: i8 },
  30020: { task_id: i32, type: i8 },
  30024: {},
  30031: { id: i16 },
  30032: {},
  30033: { task_id: i32, item_ids: [{ id: i32 }] },

  // ---- daily tasks
  30501: {},
  /** Claims a daily task. */
  30503: { task_id: i32 },
  /** Claims a box for the day's activity; the first is 1. */
  30504: { index: u8 },
};

export const answers = {
  12501: { achieve_list: [{ id: i32, progress: i32, /** 0 in progress, 1 can be claimed. */ status: u8 }] },
  /** An achievement has made progress, or is new. */
  12502: { id: i32, progress: i32 },
  12503: { res: i8, msg: text, id: i32 },
  19121: {
    /** The kind of pass, 1 to 3. */
    id: i32,
    /** 1 once the paid tier was bought. */
    is_adv: i8,
    start_time: i32,
    end_time: i32,
    /** 1 once this week's gift of the paid tier was taken. */
    is_reward_week: i8,
    lev: i16,
    exp: i32,
    /** 1 while the season runs. */
    status: i8,
    week_end_time: i32,
    lev_award_list: [{ lev: i16, award: [itemQuantity] }],
  },
  19122: {
    id: i32,
    status: i8,
    lev: i16,
    is_adv: i8,
    lev_award: [passLevel],
    week_tasks: [countedTask],
    month_tasks: [countedTask],
  },
  /** Rewards were taken … */
  19123: { lev_award: [passLevel] },
  /** … tasks of the week have changed … */
  19124: { week_tasks: [countedTask] },
  /** … or of the month. */
  19125: { month_tasks: [countedTask] },
  19126: result,
  19127: result,
  19128: result,
  19129: result,
  19130: result,
  19131: result,
  /** The ladder's pass has news: its red dot lights up. */
  19161: {},
  30501: {
    task_list: [dailyTask],
    active_list: [activityBox],
    /** Today's activity points, and their maximum. */
    active: i32,
    max_active: i32,
  },
  /** A daily task has made progress. */
  30502: { task_id: i32, progress: i32 },
  30503: { res: i8, msg: text, task_id: i32 },
  30504: { res: i8, msg: text, index: u8 },
  /** The day's activity has grown. */
  30505: { active: i32, max_active: i32, active_list: [activityBox] },
};
