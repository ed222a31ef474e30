/** Targets of the first days. */
import { i32, i8, type RecordOf, text } from '../kinds.ts';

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
