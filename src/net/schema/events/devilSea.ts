/** The devil sea: an event with a sealed treasure board, a boss, tasks, gift packs and rewards for recharging. */
import { i32, i64, i8, type RecordOf, text } from '../kinds.ts';
import { itemNum } from '../shapes.ts';

/** An unsealed cell of the board, and what was found in it. */
const unlockedGrid = { id: i32, items: [itemNum] };

/** A reward cell around the board. */
const devilSeaGridAwardVo = { id: i32, /** 0 out of reach, 1 can be taken, 2 taken. */ state: i8, items: [itemNum] };
export type DevilSeaGridAwardVo = RecordOf<typeof devilSeaGridAwardVo>;

/** A task, and how far the player is with it. */
const taskInfoListVo = { id: i32, /** 0 in progress, 1 can be claimed, 2 claimed. */ status: i8, value: i32 };
export type TaskInfoListVo = RecordOf<typeof taskInfoListVo>;

export const requests = {
  /** The treasure board. */
  19370: {},
  /** Unseals 1 or 5 cells. */
  19371: { times: i8 },
  /** Takes the reward cells that are within reach. */
  19372: {},
  /** Takes the next box for unsealing. */
  19373: {},
  /** The damage that the player has done to the boss. */
  19375: {},
  /** Fights the boss. */
  19376: {},
  /** Takes the rewards for the damage done. */
  19377: {},
  /** What the player has recharged during the event. */
  19378: {},
  /** Takes the reward of a step of recharging. */
  19379: { id: i8 },
  /** The gift packs bought. */
  19380: {},
  /** The tasks of a group; the event has only group 1. */
  30040: { type: i8 },
  /** Claims a task. */
  30041: { type: i8, id: i32 },
};

export const answers = {
  19370: {
    /** Unsealings so far, which count towards the next box. */
    times: i32,
    /** The round of the board; the price of a cell hangs on it. */
    round: i32,
    /** Boxes taken. */
    get_times: i32,
    unlock_grid_list: [unlockedGrid],
    grid_award_list: [devilSeaGridAwardVo],
  },
  19371: { res: i8, msg: text, times: i32, unlock_grid_list: [unlockedGrid] },
  19372: { res: i8, msg: text, grid_id_list: [{ grid_id: i32 }] },
  19373: { res: i8, msg: text, times: i32, get_times: i32 },
  /** Reward cells have changed. */
  19374: { list: [{ id: i32, state: i8 }] },
  19375: {
    /** Today's damage, and the most ever done. */
    hurt: i64,
    his_hurt: i64,
    /** The damage rewards taken. */
    hurt_award_ids: [{ id: i32 }],
    /** The key of the rewards for the ranking. */
    unique_id: i32,
  },
  19376: { res: i8, msg: text, hurt: i64 },
  19377: { res: i8, msg: text, hurt_award_ids: [{ id: i32 }] },
  19378: { charge_money: i32, /** The steps whose reward was taken. */ ids: [{ id: i8 }] },
  19379: { res: i8, msg: text, id: i8 },
  19380: { buy_list: [{ gift_id: i32, buy_times: i32 }] },
  30040: { type: i8, task_list: [taskInfoListVo] },
  30041: { res: i8, msg: text, type: i8, id: i32 },
  /** A task has made progress. */
  30042: { type: i8, id: i32, status: i8, value: i32 },
};
