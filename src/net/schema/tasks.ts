/** Tasks, achievements, targets of the first days, battle passes, the restriction mountain. */
import { i16, i32, i8, type RecordOf, text, u16, u32, u8 } from './kinds.ts';
import { countedTask, itemQuantity, result } from './shapes.ts';

/** A daily task. */
const dailyTask = { task_id: i32, progress: i32, /** 0 in progress, 1 can be claimed, 2 claimed. */ status: i8 };

/** The boxes for the day's activity, in their order. */
const activityBox = { /** 0 out of reach, 1 can be claimed, 2 claimed. */ status: i8 };

/** Which rewards of a level of the battle pass were taken: the free ones, and those of the paid tier. */
const passLevel = { lev: i16, is_reward: i8, is_adv_reward: i8 };

/** The same for a number of wins on the ladder … */
const passWins = { win_num: i16, is_reward: i8, is_adv_reward: i8 };

/** … and for a number of things collected on the restriction mountain. */
const passCount = { count: i16, is_reward: i8, is_adv_reward: i8 };

/** A target of the first days. */
const severnTargetTaskItemVo = { task_id: i32, progress: i32, /** 0 in progress, 1 can be claimed, 2 claimed. */ status: i8 };
export type SevernTargetTaskItemVo = RecordOf<typeof severnTargetTaskItemVo>;

/** A gift of the first days, and how often it can still be had. */
const severnTargetGiftItemVo = { gift_id: i32, remain_num: i32 };
export type SevernTargetGiftItemVo = RecordOf<typeof severnTargetGiftItemVo>;

/** What one of the first days offers. */
const severnTargetDayItemVo = { task_list: [severnTargetTaskItemVo], gift_list: [severnTargetGiftItemVo] };
export type SevernTargetDayItemVo = RecordOf<typeof severnTargetDayItemVo>;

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

  // ---- the battle pass of the ranked ladder
  19158: {},
  /** Takes the rewards for a number of wins. */
  19160: { win_num: i16 },

  // ---- the restriction mountain: tools, put into slots, bring products to collect; with a battle pass of its own
  20101: {},
  /** Puts a tool into a slot. */
  20102: { shovel_id: u32, id: u8 },
  /** Finishes the work in a slot at once. */
  20103: { id: u8 },
  /** Collects the product of a slot. */
  20104: { id: u8 },
  20105: {},
  /** Collects all products. */
  20106: {},
  /** The battle pass. */
  20110: {},
  /** Takes the rewards for a number of things collected. */
  20112: { count: i16 },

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

  // ---- targets of the first days
  /** The targets of a period: 1 the first week, 2 the second. */
  30901: { type: i8 },
  /** Claims a target. */
  30904: { task_id: i32 },
  /** Takes a box for the number of targets reached. */
  30905: { treasure_id: i32 },
  /** Takes a free gift, or buys one with items. */
  30906: { gift_id: i32 },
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
  19158: {
    /** The season; 0 between two. */
    id: i32,
    end_time: i32,
    /** 1 while the season runs. */
    status: i8,
    win_num: i16,
    /** 1 once the paid tier was bought. */
    is_adv: i8,
    win_num_award: [passWins],
  },
  /** Rewards were taken. */
  19159: { lev_award: [passWins] },
  19160: result,
  /** The ladder's pass has news: its red dot lights up. */
  19161: {},
  20101: {
    res: i8,
    msg: text,
    /** 1 while the player holds the privilege that some slots need. */
    is_active_privilege: i8,
    /** 1 when finishing a slot's work at once costs nothing. */
    is_free: i8,
    privilege_expire_time: i32,
    /** The slots: the product, the tool (0 in an empty slot), and when its work is done. */
    list: [{ id: u8, item_id: i32, shovel_id: u32, end_time: i32 }],
  },
  20102: result,
  20103: result,
  20104: result,
  20105: result,
  20106: result,
  20110: {
    res: i8,
    msg: text,
    /** The season. */
    id: i32,
    /** Above 0 once the paid tier was bought. */
    is_adv: i8,
    end_time: i32,
    /** 1 while the season runs. */
    status: i8,
    /** How many things the player has collected. */
    count: i16,
    count_award: [passCount],
  },
  /** Rewards were taken. */
  20111: { count_award: [passCount] },
  20112: result,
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
  30901: {
    type: i8,
    /** How many targets were reached. */
    finish_num: i32,
    end_time: i32,
    /** The boxes taken. */
    treasure_list: [{ treasure_id: i32 }],
    day_list: [severnTargetDayItemVo],
    deprecate_task_list: [{ task_id: i32 }],
  },
  /** More targets were reached. */
  30902: { type: i8, finish_num: i32 },
  /** A target has made progress. */
  30903: { task_id: i32, progress: i32 },
  30904: { res: i8, msg: text, task_id: i32 },
  30905: { res: i8, msg: text, treasure_id: i32 },
  30906: { res: i8, msg: text, gift_id: i32, remain_num: i32 },
};
