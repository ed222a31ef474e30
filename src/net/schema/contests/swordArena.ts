/** The sword arena, across servers. */
import { i16, i32, i64, i8, text, u32 } from '../kinds.ts';
import { itemNum, lineupHero, look, place, result } from '../shapes.ts';

/** A player, or a robot, on the ladder of the sword arena. */
const swordPlayer = {
  index: i64,
  rank: i32,
  is_robot: i8,
  id: i64,
  name: text,
  zone_id: i32,
  guild_name: text,
  lev: i16,
  fc: u32,
};

export const requests = {
  /** The player's rank and challenges, and when the arena is open. */
  14211: {},
  /** Challenges an opponent of 14214; the outcome comes as 14219. */
  14212: { index: i64, id: i64 },
  14213: {},
  /** The ranking. */
  14215: {},
  /** The best three, whom players can like. */
  14216: {},
  /** Records of fights: type 1 the player's own, 2 those of the best players. */
  14217: { type: i8 },
  /** Likes one of the best three. */
  14218: { index: i64, rank: i16, id: i64 },
  /** An opponent's line-up. */
  14220: { id: i64 },
  /** Buys a challenge. */
  14221: {},
  /** Sweeps all remaining challenges at once. */
  14222: {},
  /** The player has seen the records. */
  14224: {},
};

export const answers = {
  14211: {
    res: i8,
    msg: text,
    /** The player's rank, 0 without one. */
    my_rank_lev: i32,
    /** Challenges left. */
    remain_count: i32,
    /** Challenges that can still be bought. */
    remain_buy_count: i32,
    /** When the arena opens, in seconds. */
    next_time: i32,
    /** When it closes. */
    end_time: i32,
    can_challenge: i8,
  },
  14212: result,
  14213: result,
  /** The player's opponents. */
  14214: { res: i8, msg: text, enemy_list: [{ ...swordPlayer, looks: [look] }] },
  14215: {
    res: i8,
    msg: text,
    my_rank: i32,
    my_max_rank: i32,
    my_fc: u32,
    my_name: text,
    my_guild_name: text,
    my_lev: i16,
    my_looks: [look],
    rank_list: [{ ...swordPlayer, realm_lev: i16, looks: [look] }],
  },
  14216: {
    res: i8,
    msg: text,
    top_rank_list: [{
      index: i64,
      rank: i16,
      is_robot: i8,
      id: i64,
      name: text,
      zone_id: i32,
      guild_name: text,
      lev: i16,
      fc: u32,
      /** Likes received. */
      thumb_num: i32,
      /** 1 when the player likes this one already. */
      is_thumb: i8,
      looks: [look],
    }],
  },
  14217: {
    res: i8,
    msg: text,
    type: i8,
    my_list: [{
      record_id: i64,
      time: i32,
      is_atk_win: i8,
      atk_id: i64,
      atk_name: text,
      atk_zone_id: i32,
      atk_rank: i32,
      atk_looks: [look],
      def_id: i64,
      def_name: text,
      def_zone_id: i32,
      def_rank: i32,
      def_looks: [look],
    }],
  },
  14218: { res: i8, msg: text, rank: i16 },
  /** How the player's challenge went: `s_` the player, `t_` the opponent. */
  14219: {
    res: i8,
    msg: text,
    s_name: text,
    s_role_id: i64,
    s_lev: i16,
    s_looks: [look],
    s_rank: i32,
    s_rank_change: i32,
    t_name: text,
    t_role_id: i64,
    t_lev: i16,
    t_looks: [look],
    t_rank: i32,
    t_rank_change: i32,
    award: [itemNum],
  },
  14220: {
    res: i8,
    rid: i64,
    zone_id: i32,
    name: text,
    lev: i16,
    fc: u32,
    guild_name: text,
    rank: i32,
    is_robot: i8,
    hero_list: [lineupHero],
    pos_list: [place],
    /** God animals. */
    ga_list: [{ base_id: i32, lev: i16, star: i8 }],
    looks: [look],
    /** The levels of the guild skills, by the career that they strengthen. */
    guild_skill_list: [{ career: i8, lev: i16 }],
  },
  14221: result,
  14222: result,
  /** There is a new record. */
  14223: result,
  /** The sword arena has changed: the client asks for 14211 again. */
  14225: {},
};
