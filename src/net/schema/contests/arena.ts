/** The arena, among the players of one server. */
import { i16, i32, i64, i8, text, u32 } from '../kinds.ts';
import { itemNum, look, result } from '../shapes.ts';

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

export const requests = {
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
};
