/** The arena for several teams; the type of a set of teams is 1 for attack, 2 for defence. */
import { i16, i32, i64, i8, text, u32, u8 } from '../kinds.ts';
import { look, place, result } from '../shapes.ts';

/** One of the opponents that the arena offers. */
const teamsEnemy = { index: i8, id: i64, is_robot: i8, name: text, zone_id: i32, point: i32, fc: u32, looks: [look] };

/** A hero in a team of the arena, and where it stands. */
const teamsHero = { base_id: i32, lev: i16, star: u8, skin_id: i8, wake_lev: u8, dragon_vein_status: u8, pos: u8 };

/** One of a player's teams: type 26 to 28 for attack, 29 to 31 for defence. */
const teamsLineup = {
  type: i8,
  fc: u32,
  /** 1 when opponents may not see it. */
  is_hide: i8,
  s_hero_list: [{ id: i32, ...teamsHero }],
};

export const requests = {
  /** The season, the player's standing, opponents. */
  31801: {},
  /** Challenges an opponent; the outcome comes as 31803. */
  31802: { order: i8, id: i64 },
  /** Other opponents, which come as 31805. */
  31804: {},
  /** Opens the daily box for `num` challenges. */
  31806: { num: i16 },
  /** The player has seen the records. */
  31808: {},
  /** The records of the player's matches. */
  31809: {},
  /** The bouts of one of them. */
  31810: { id: i64 },
  /** The best three, whom players can worship. */
  31811: {},
  /** Worships one of them. */
  31812: { rank: i16, id: i64 },
  /** The ranking. */
  31813: {},
  /** Which heroes stand where in the player's teams. */
  31814: { type: i8 },
  /** Saves the teams of a set. */
  31815: { type: i8, list: [{ type: i8, pos_list: [place], is_hide: i8 }] },
  /** Swaps two teams. */
  31817: { type1: i8, type2: i8 },
  /** The teams of both sides, before a challenge. */
  31819: { order: i8, id: i64 },
  /** The player's teams with their heroes and their power. */
  31820: { type: i8 },
};

export const answers = {
  31801: {
    /** 0 when there are unseen records. */
    log_read_st: i8,
    point: i32,
    /** The best rank ever. */
    history_top_pos: i32,
    /** 0 without one. */
    my_rank_lev: i32,
    /** 0 before the arena opens, 1 while it is open. */
    status: i8,
    open_time: i32,
    end_time: i32,
    /** Challenges made today. */
    total_num: i32,
    enemy_list: [teamsEnemy],
    /** The daily boxes: challenges needed, and 0 not yet reached, 1 taken, 2 ready. */
    target_awards: [{ num: i16, status: i8 }],
  },
  31802: result,
  /** How a match went: `s_` the challenger, `t_` the one challenged. */
  31803: {
    s_role_id: i64,
    s_name: text,
    s_lev: i16,
    s_looks: [look],
    s_point: i32,
    s_point_change: i32,
    t_role_id: i64,
    t_name: text,
    t_lev: i16,
    t_looks: [look],
    t_point: i32,
    t_point_change: i32,
    /** 1 when the challenger won, -1 when the other did. */
    all_result: i8,
    award: [{ base_id: i32, bind: i8, num: i32 }],
    combat_list: [{
      index: i8,
      record_id: i64,
      /** 1 when the challenger won the bout, 2 when the other did. */
      result: i8,
      fighter_list: [{ /** 1 the challenger. */ group_1: i8, name_1: text, hero_list_1: [teamsHero] }],
    }],
  },
  31804: result,
  31805: { enemy_list: [teamsEnemy] },
  31806: { res: i8, msg: text, num: i16, status: i8 },
  /** There is a new record. */
  31807: {},
  31809: {
    list: [{
      id: i64,
      time: i32,
      /** For the player: 1 attack won, 2 attack lost, 3 defence won, 4 defence lost. */
      result: i8,
      role_list: [{
        zone_id: i32,
        name: text,
        lev: i16,
        point: i32,
        change_point: i32,
        /** 1 won. */
        result: i8,
        looks: [look],
      }],
    }],
  },
  31810: {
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
        looks: [look],
        hero_list: [{ id: i32, base_id: i32, lev: i16, star: u8, wake_lev: u8 }],
        pos_list: [place],
      }],
    }],
  },
  31811: {
    top_rank_list: [{
      index: i8,
      rank: i16,
      id: i64,
      name: text,
      zone_id: i32,
      fc: u32,
      /** How often this one was worshipped. */
      thumb_num: i32,
      /** 1 when the player has done so. */
      is_thumb: i8,
      looks: [look],
    }],
  },
  31812: { res: i8, msg: text, rank: i16 },
  31813: {
    res: i8,
    msg: text,
    my_rank: i32,
    my_max_rank: i32,
    my_fc: u32,
    my_name: text,
    my_guild_name: text,
    my_point: i32,
    my_lev: i16,
    my_looks: [look],
    rank_list: [{ rank: i32, id: i64, name: text, zone_id: i32, guild_name: text, lev: i16, fc: u32, point: i32, looks: [look] }],
  },
  31814: { list: [{ type: i8, pos_list: [place] }] },
  31815: { res: i8, msg: text, type: i8 },
  /** Challenges made today. */
  31816: { total_num: i32 },
  31817: result,
  31819: {
    id: i64,
    order: i8,
    combat_list: [{
      /** 0 for a robot. */
      role_id: i64,
      /** 2 for the one who is challenged. */
      is_atk: i8,
      name: text,
      zone_id: i32,
      lev: i16,
      point: i32,
      looks: [look],
      embattle_list: [teamsLineup],
    }],
  },
  31820: { type: i8, embattle_list: [teamsLineup] },
  /** The player's points and rank have changed. */
  31821: { point: i32, my_rank_lev: i32 },
};
