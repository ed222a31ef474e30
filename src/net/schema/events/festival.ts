/** Festivals: draws, shops, sign-in, tasks. */
import { i32, i64, i8, text, u8 } from '../kinds.ts';
import { countedTask, itemNum, itemQuantity, runningActivity, shopBuyListVo, stageReward, stageTaken } from '../shapes.ts';

/** The reward of a day: 0 not reached yet, 1 claimable, 2 taken. */
const dayReward = { day: i8, status: i8, items: [itemQuantity] };

export const requests = {
  // ---- treasure draw, and the shop that belongs to it
  19055: { activity_id: i32 },
  /** Draws once or ten times. */
  19056: { times: u8 },
  /** Takes the reward for a number of draws. */
  19057: { stage: i32 },
  /** How often the goods of the shop were bought. */
  19058: {},
  19059: shopBuyListVo,

  // ---- tasks: raise a hero to a number of stars
  19140: {},
  19141: { id: i8 },

  // ---- sign-in for seven days
  19145: { activity_id: i32 },
  19146: { day: i8 },

  /** Rewards for recharging on several days. */
  19150: {},
  /** Takes the reward of a day. */
  19151: { day: i8 },
  /** Takes the reward of a stage. */
  19152: { day: i8 },

  // ---- tasks of a festival
  19155: { activity_id: i32 },
  19156: { id: i32 },
};

export const answers = {
  19055: {
    ...runningActivity,
    left_free_times: i32,
    /** When the free draw comes back, in seconds; 0 once it is there. */
    next_free_time: i32,
    /** Draws until a red silk bag is certain, and an orange one. */
    left_red_times: i32,
    left_orange_times: i32,
    /** Draws made. */
    cur_stage: i32,
    stage_list: [stageReward],
    /** A battle to watch. */
    record_id: i64,
  },
  19056: {
    res: i8,
    msg: text,
    left_free_times: i32,
    next_free_time: i32,
    left_red_times: i32,
    left_orange_times: i32,
    item_list: [itemNum],
    cur_stage: i32,
    stage_list: [stageReward],
  },
  19057: stageTaken,
  19058: { buy_list: [shopBuyListVo] },
  19059: { res: i8, msg: text, shop_id: i32, num: i32 },
  19140: { activity_id: i32, status: i8, end_time: i32, list: [{ id: i8, status: i8, star: u8, items: [itemQuantity] }] },
  19141: { res: i8, msg: text, id: i8 },
  19145: { activity_id: i32, entrance: i32, status: i8, end_time: i32, /** Today's number. */ day: i8, list: [dayReward] },
  19146: { res: i8, msg: text, day: i8 },
  19150: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    /** Days counted so far. */
    day: i8,
    /** 1 once today counts. */
    is_charge: i8,
    /** The stages: rewards for a number of days. */
    tar_list: [dayReward],
    /** The rewards of the single days. */
    list: [dayReward],
  },
  19151: { res: i8, msg: text, day: i8 },
  19152: { res: i8, msg: text, day: i8 },
  19155: {
    activity_id: i32,
    entrance: i32,
    status: i8,
    end_time: i32,
    list: [{ id: i32, value: i32, target_value: i32, status: i8, end_time: i32 }],
  },
  19156: { res: i8, msg: text, id: i32 },
  /** Tasks have moved on. */
  19157: { list: [countedTask] },
};
