/** The ladder; the type of a match is 1 in the regular contest, 2 in the top-tier contest. */
import { i16, i32, i64, i8, text, u16, u32, u8 } from '../kinds.ts';
import { itemNum, look, place, result } from '../shapes.ts';

/** A hero in a match of the ladder. */
const ladderHero = { id: i32, base_id: i32, lev: i16, star: u8, wake_lev: u8, dragon_vein_status: u8 };

/** What a player has reached in the ladder. */
const ladderRecord = {
  level: u8,
  max_level: u8,
  point: i32,
  max_point: i32,
  /** Wins in the regular contest … */
  regular_win: i32,
  regular_fail: i32,
  /** … and in the top-tier contest. */
  king_win: i32,
  king_fail: i32,
  /** The highest damage in one fight. */
  max_dmg: i64,
  max_win_streak: i32,
  fc_list: [{ fc: u32 }],
};

export const requests = {
  /** The season, and where the player stands in it. */
  14301: {},
  /** Looks for an opponent; `is_skip` 1 skips the show of the fight. */
  14302: { type: i8, is_skip: i8 },
  /** Both sides of the coming match, or the player alone while there is no opponent. */
  14303: {},
  /** Whether to skip the show of the fight. */
  14304: { is_skip: i8 },
  /** The latest matches of a type. */
  14307: { type: i8 },
  /** The bouts of one of them. */
  14308: { type: i8, id: i64 },
  /** The player's two teams, types 20 and 21. */
  14310: {},
  /** Saves them. */
  14311: { list: [{ type: i8, pos_list: [place] }] },
  /** Takes the reward for having reached a tier in this season. */
  14312: { level: u8 },
  /** Buys a match. */
  14313: {},
  /** The player's record over all seasons. */
  14314: {},
  /** The player's record in a season. */
  14315: { season_id: u16 },
  /** How many areas a season had. */
  14316: { season_id: u16 },
  /** The best players of an area in a season. */
  14317: { season_id: u16, area_id: u16 },
  /** Plays a bout, of the ladder or of the arena for several teams. */
  14318: { record_id: i64 },
  /** Begins the match without waiting for its time. */
  14319: {},
};

export const answers = {
  14301: {
    season_id: u16,
    area_id: u16,
    season_start_time: i32,
    season_end_time: i32,
    level: u8,
    /** The highest tier in this season. */
    max_level: u8,
    /** Experience within the tier. */
    level_exp: i32,
    /** Experience in reserve. */
    cache_exp: i32,
    /** 0 without one. */
    rank: i32,
    /** Matches left, and how many of them are free. */
    left_count: i32,
    free_count: i32,
    /** Matches that can still be bought today, and those that were. */
    left_buy_count: i32,
    today_buy_count: i32,
    /** The series for promotion so far, 1 won, 0 lost; empty while none runs. */
    adv_res_list: [{ res: i8 }],
    /** The tiers whose reward was taken. */
    level_rewards: [{ level: u8 }],
    /** 1 while an opponent is being looked for. */
    match_status: i8,
    is_skip: i8,
  },
  14302: result,
  14303: {
    type: i8,
    /** When the match begins, in seconds. */
    field_end_time: i32,
    is_skip: i8,
    /** The player first. */
    role_list: [{
      role_id: i64,
      name: text,
      zone_id: i32,
      level: u8,
      lev: i16,
      fc: u32,
      looks: [look],
      /** God animals. */
      ga_list: [{ base_id: i32 }],
      embattle_list: [{ fc: u32, hero_list: [ladderHero], pos_list: [place] }],
    }],
  },
  14304: { res: i8, msg: text, is_skip: i8 },
  /** How a match went, and the bouts to show. */
  14306: {
    match_type: i8,
    /** 1 won. */
    result: i8,
    old_level: u8,
    new_level: u8,
    old_exp: i32,
    new_exp: i32,
    new_cache_exp: i32,
    old_point: i32,
    new_point: i32,
    record_ids: [{ id: i64 }],
    adv_res_list: [{ res: i8 }],
    award: [itemNum],
  },
  14307: {
    type: i8,
    list: [{
      id: i64,
      time: i32,
      role_list: [{ zone_id: i32, name: text, lev: i16, level: u8, rank: i32, /** 1 won. */ result: i8, looks: [look] }],
    }],
  },
  14308: {
    his_list: [{
      /** The number of the bout. */
      loop: i32,
      time: i32,
      record_id: i64,
      role_list: [{
        name: text,
        zone_id: i32,
        /** 1 won. */
        result: i8,
        fc: u32,
        /** Which of the player's teams fought. */
        index: i8,
        looks: [look],
        hero_list: [ladderHero],
        pos_list: [place],
      }],
    }],
  },
  /** 1 when the search for an opponent begins, 0 when it ends. */
  14309: { match_status: i8 },
  14310: { list: [{ type: i8, pos_list: [place] }] },
  14311: result,
  14312: result,
  14313: result,
  14314: ladderRecord,
  14315: { season_id: u16, ...ladderRecord },
  14316: { season_id: u16, max_area_id: u16 },
  14317: {
    season_id: u16,
    area_id: u16,
    rank_list: [{ name: text, zone_id: i32, lev: i16, level: u8, fc: u32, looks: [look] }],
  },
  14318: { res: i8, msg: text, record_id: i64 },
  14319: result,
};
