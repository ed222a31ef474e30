/** Arena, sword arena and rankings. */
import { i16, i32, i64, i8, type RecordOf, text, u32 } from './kinds.ts';
import { itemNum, lineupHero, look, place, result } from './shapes.ts';

/** One of the opponents that the arena offers; `order` is its place in the offer. */
const arenaEnemy = { order: i8, id: i64, name: text, point: i16, fc: u32, lev: i16, looks: [look] };

/** Who fought whom in the arena, and what it did to their points: `s_` the challenger, `t_` the one challenged. */
const arenaFight = {
  s_name: text,
  s_role_id: i64,
  s_lev: i16,
  s_looks: [look],
  s_point: i16,
  s_point_change: i16,
  t_name: text,
  t_role_id: i64,
  t_lev: i16,
  t_looks: [look],
  t_point: i16,
  t_point_change: i16,
};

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

/** An entry of a board. */
const rankListVo = {
  rank: i32,
  role_id: i64,
  name: text,
  lev: i16,
  looks: [look],
  realm_lev: i16,
  /** The value as a text; on the board of the guilds the name of the guild. */
  desc: text,
  /** The value that the board ranks by. */
  val1: i64,
  /** Combat power. */
  val2: u32,
};
export type RankListVo = RecordOf<typeof rankListVo>;

/** Who was the first to reach what the reward `id` asks for, and when, in seconds. */
const rankRewardRewardRoleInfo = { id: i8, role_id: i64, name: text, lev: i16, looks: [look], realm_lev: i16, time: i32 };
export type RankRewardRewardRoleInfo = RecordOf<typeof rankRewardRewardRoleInfo>;

export const requests = {
  // ---- the arena, among the players of one server
  /** The player's season: opponents, points, rank, score boxes, records. */
  14201: {},
  /** Challenges an opponent of the offer; the outcome comes as 14206. */
  14202: { order: i8, id: i64 },
  /** Other opponents, which come as 14204. */
  14203: {},
  /** Opens the score box for `num` challenges. */
  14205: { num: i16 },
  /** The player has seen the records. */
  14208: {},

  // ---- the sword arena, across servers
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

  // ---- rankings; `type` is the board
  /** A page of a board, with `num` entries. */
  15001: { type: i16, page: i8, num: i16 },
  /** The boards whose leader the player has worshipped today. */
  15005: {},
  /** Worships the leader of a board. */
  15006: { type: i16 },
  /** A board in short. */
  15008: { type: i16 },
  /** Who reached the milestones of a board first: from then on everybody can take their rewards. */
  15009: { type: i16 },
  /** Which of these rewards the player has taken. */
  15010: { type: i16 },
  /** Takes such rewards. */
  15011: { type: i16, ids: [{ id: i8 }] },
};

export const answers = {
  14201: {
    enemy_list: [arenaEnemy],
    /** Challenges in this season. */
    total_count: i32,
    /** Challenges ever. */
    his_total_count: i32,
    point: i16,
    /** The player's rank. */
    pos: i32,
    /** When the season ends, in seconds. */
    end_time: i32,
    log_list: [{
      record_id: i64,
      time: i32,
      /** For the player: 1 attack won, 2 attack lost, 3 defence won, 4 defence lost. */
      result: i8,
      ...arenaFight,
    }],
    /** The score boxes: challenges needed, and 0 not yet reached, 1 taken, 2 ready. */
    target_awards: [{ num: i16, status: i8 }],
    /** Free challenges left today. */
    free_count: i32,
    /** 0 there are unseen records, 1 all seen. */
    log_read_st: i8,
  },
  14202: result,
  14204: { enemy_list: [arenaEnemy] },
  14205: { res: i8, msg: text, num: i16, status: i8 },
  /** How the player's challenge went. */
  14206: { ...arenaFight, award: [itemNum] },
  /** There is a new record. */
  14207: {},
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
  15001: {
    type: i16,
    /** The player's own rank, 0 without one. */
    self_rank: i32,
    self_val1: i64,
    self_val2: u32,
    /** The player's own value as a text. */
    desc: text,
    /** 1 when the player has worshipped the leader today. */
    is_worship: i8,
    list: [rankListVo],
  },
  15005: { type_list: [{ type: i16 }] },
  15006: { res: i8, msg: text, type: i16 },
  /** Somebody has worshipped the player. */
  15007: { from_name: text },
  15008: { type: i16, list: [{ rank: i32, name: text, val1: i64 }], self_rank: i32, self_val1: i64 },
  15009: { type: i16, progress_list: [rankRewardRewardRoleInfo] },
  15010: { type: i16, ids: [{ id: i8 }] },
  15011: { res: i8, msg: text, type: i16, ids: [{ id: i8 }] },
};
