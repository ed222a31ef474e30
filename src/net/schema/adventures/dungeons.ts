/** Daily dungeons, fairyland, towers. */
import { i16, i32, i64, i8, text, u32, u8 } from '../kinds.ts';
import { heroCard, look } from '../shapes.ts';

/** The clear of a floor with the lowest combat power so far, and the player's own clear. */
const weakestClear = {
  dungeon_id: i32,
  minfc_role_id: i64,
  minfc_role_name: text,
  minfc_value: u32,
  /** The replay of that clear; 0 when nobody has cleared the floor. */
  minfc_record_id: i64,
  minfc_looks: [look],
  lev: i16,
  vip_lev: i8,
  self_record_id: i64,
};

/** A hero in the middle of a run, with the health it has left. */
export const runHero = { ...heroCard, hp: u32, hp_max: u32 };

export const requests = {
  /** Fights in a daily dungeon, the fairyland or the tower of heaven. */
  11001: { dungeon_id: i32 },
  /** Sweeps all daily dungeons: 0 with the free attempts, 1 with all that can still be bought, at their price. */
  11002: { type: i16 },
  /**
   * How the dungeons of a kind stand: 1 the tower of heaven, 2 spirit stones, 3 experience, 4 cultivators, 5 magic weapons,
   * 7 the fairyland, 8 to 11 the camp towers.
   */
  11004: { type: i16 },
  /** Sweeps a dungeon that was cleared before. */
  11005: { dungeon_id: i32 },
  /** Takes the reward for passing a floor of the tower of heaven. */
  11006: { dungeon_id: i32 },
  /** Buys an attempt; `type` says what follows it: 0 nothing, 1 a fight, 2 a sweep, 3 the sweep of all. */
  11007: { dungeon_type: i16, dungeon_id: i32, type: u8 },
  /** Whether the player holds the privilege of the fairyland. */
  11008: {},
  /** Takes the reward box that clearing a daily dungeon has opened. */
  11009: { dungeon_id: i32 },
  /** The clear of a floor with the lowest combat power. */
  11015: { dungeon_id: i32 },
  /** Fights in a camp tower, with the hero that `assist_role_id` has lent, or 0. Not answered; 11099 tells a failure. */
  11020: { id: i32, assist_role_id: i64, assist_pos: i8 },
  /** How far the player has come in the camp towers, and which are open today. */
  11021: {},
  /** As 11015, without the heroes. */
  11022: { dungeon_id: i32 },

  // ---- a dungeon with guards, blessings and incense; the server offers it, no screen uses it
  11041: {},
  11042: { diff: i8 },
  11043: { assist_role_id: i64, assist_pos: i8, id: i8 },
  11044: { id: i8 },
  11046: { type: u8 },
  11047: { type: u8, id: i32 },
  11048: {},
};

export const answers = {
  11001: { res: u8, msg: text },
  11002: { res: u8, msg: text },
  11004: {
    type: i16,
    /** The dungeons of the fairyland that are open today. */
    dungeon_list: [{ dungeon_id: i32 }],
    /** The dungeons cleared so far; their rewards: 0 can be taken, 1 taken. */
    his_list: [{ dungeon_id: i32, count: i16, first_time: i32, is_pass_award: i8, is_stage_award: i8 }],
    /** Attempts used today … */
    enter_count: i16,
    /** … bought today … */
    buy_count: i16,
    /** … and how many may be bought today. */
    total_buy_count: i16,
    /** Floors cleared today. */
    today_pass: i16,
  },
  11005: { res: u8, msg: text },
  11006: { res: u8, msg: text, dungeon_id: i32 },
  11007: { res: u8, msg: text, dungeon_type: i16, dungeon_id: i32, type: u8 },
  11008: { is_active: i8 },
  11009: { res: u8, msg: text, dungeon_id: i32 },
  11015: { ...weakestClear, hero_list: [{ base_id: i32, lev: i16, stage: u8, star: u8, pos: u8 }] },
  11021: {
    dungeon_list: [{ type: i16, enter_count: i16, buy_count: i16, /** Floors cleared. */ pass: i16, is_open: i8 }],
  },
  11022: weakestClear,
  11041: {
    cur_id: i8,
    cur_diff: i8,
    reward_guard_ids: [{ id: i8 }],
    pass_diff_list: [{ diff: i8 }],
    self_hero_list: [{ rid: i64, id: i32, hp: u32 }],
    guard_list: [{
      id: i8,
      diff: i8,
      is_fin: i8,
      role_id: i64,
      role_name: text,
      role_fc: u32,
      role_lev: i16,
      role_looks: [look],
      enemy_hero_list: [{ ...runHero, pos: u8 }],
    }],
    bless_buffs: [{ id: i32, num: u8 }],
    incense: u8,
    is_activity_open: u8,
  },
  11042: { res: u8, msg: text },
  11043: { res: u8, msg: text, is_win: u8, id: i8 },
  11044: { res: u8, msg: text, id: i8 },
  11045: { bless_buffs: [{ id: i32, num: u8 }], incense: u8 },
  11046: { type: u8, hero_list: [runHero] },
  11047: { res: u8, msg: text, type: u8, id: i32 },
  11048: { res: u8, msg: text, buff_id: i32 },
  /** Something in a dungeon or in the trial went wrong. */
  11099: { res: u8, msg: text },
  /** A new day has begun. */
  12031: {},
};
