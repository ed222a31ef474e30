/** The idle campaign: stages, chapters, what idling earns, gifts for stages passed. */
import { i16, i32, i8, text, u16 } from '../kinds.ts';
import { itemNum, itemQuantity } from '../shapes.ts';

export const requests = {
  /** How far the player is. */
  14101: {},
  /** Challenges the boss of the current stage. */
  14102: {},
  /** Collects what idling has earned; what it was comes as 14106. */
  14103: {},
  /** Takes the award for a stage's boss. */
  14104: { id: i16 },
  /** Earns two hours of idling at once; what it was comes as 14106. */
  14105: {},
  /** Opens the next chapter, once the last stage of the one before is passed. */
  14108: { chapter_id: u16 },
  /** Takes the gifts of these stages. */
  14109: { ids: [{ id: i16 }] },
  /** What collecting would give now. */
  14110: {},
  /** The tasks that earn the opening gifts. */
  14120: {},
  14122: { id: i32 },
};

export const answers = {
  14101: {
    /** The stage to beat next. */
    cur_id: i16,
    /** Since when idling earns, in seconds … */
    last_time: i32,
    /** … and for how long at most. */
    max_minute: i32,
    /** The chapter that waits to be opened; 0 none. */
    need_to_active: u16,
    /** 1 when every stage is passed. */
    pass_all: i8,
    /** 1 while the player has the privilege of quick battles. */
    is_active: i8,
    /** 1 while the tasks of 14120 stand in for the gifts of the stages. */
    show_new_task: i8,
    /** How often 14105 is left today: for nothing, and for gold. */
    left_free_count: i32,
    left_buy_count: i32,
    next_cost: i32,
    /** Stages whose boss award is taken. */
    reward_ids: [{ id: i16 }],
    /** Chapters opened. */
    chapter_ids: [{ chapter_id: u16 }],
    /** Stages whose gift is taken. */
    ids: [{ id: i16 }],
    is_activity_open: i8,
  },
  /** `res`: 1 won, 0 lost, any other refused. */
  14102: { res: i8, msg: text, pass_all: i8, next_id: i16 },
  14103: { res: i8, msg: text, last_time: i32 },
  14104: { res: i8, msg: text, id: i16, reward_all: i8 },
  14105: { res: i8, msg: text, left_free_count: i32, left_buy_count: i32, next_cost: i32 },
  /** What was earned: by idling (type 1) or at once; `res` is the time that it covers, in seconds. */
  14106: { type: i8, res: i32, list: [itemNum] },
  /** Stages whose boss award can now be taken. */
  14107: { guard_ids: [{ id: i16 }] },
  14108: { res: i8, msg: text, next_id: i16 },
  14109: { res: i8, msg: text, ids: [{ id: i16 }] },
  14110: { list: [{ base_id: i32, bind: i8, num: i32 }] },
  14120: {
    /** In seconds. */
    end_time: i32,
    task_list: [{
      id: i32,
      name: text,
      progress: i32,
      max_progress: i32,
      /** 0 and 1 still open. */
      status: i8,
      award: [itemQuantity],
      show_type: i8,
      show_res: text,
      show_title: text,
      show_name: text,
      tips: text,
    }],
  },
  /** One of these tasks moved on. */
  14121: { id: i32, progress: i32, status: i8 },
};
