/** The guild boss: first everybody attacks it for score, then players snatch score from each other. */
import { i16, i32, i64, i8, text, u32 } from '../kinds.ts';
import { lineupHero, place } from '../shapes.ts';

/** A player tried to take score from another in the plunder phase of the guild boss. */
const snatch = {
  /** 1 succeeded. */
  result: i8,
  /** Who tried. */
  name: text,
  /** Whose score it was. */
  name2: text,
  score: i64,
};

export const requests = {
  /** The phases of the day, and what the player has used. */
  31201: {},
  /** The ranking of the guilds. */
  31202: {},
  /** The ranking of the players. */
  31203: {},
  /** Attacks the boss. */
  31204: {},
  /** The players from whom score can be snatched. */
  31205: {},
  /** Fights one of them for it. */
  31206: { id: i64 },
  /** What the rank rewards of the guilds depend on. */
  31207: {},
  /** The player's rank, for the rank rewards of the players. */
  31208: {},
  /** The snatches of the day. */
  31210: {},
  /** The damage done to the boss today. */
  31211: {},
  /** The player's own snatches, and those against the player. */
  31213: {},
};

export const answers = {
  31201: {
    /** What the boss looks like. */
    figure_id: i32,
    /** When the phases start and end, in seconds. */
    challenge_stime: i32,
    challenge_etime: i32,
    snatch_stime: i32,
    snatch_etime: i32,
    /** Attacks and snatches used today. */
    boss_times: i32,
    snatch_times: i32,
    /** From when the next ones are allowed, in seconds. */
    next_boss_time: i32,
    next_snatch_time: i32,
  },
  31202: {
    /** `num` members take part; `nth` is the rank. */
    rank_list: [{ name: text, num: i32, nth: i32, score: i64 }],
    self_guild_nth: i32,
    self_guild_score: i64,
    /** Of the player's guild, like its name. */
    num: i32,
    name: text,
  },
  31203: {
    rank_list: [{ name: text, nth: i32, vip_lev: i8, boss_score: i64, snatch_score: i64 }],
    self_nth: i32,
    self_boss_score: i64,
    self_snatch_score: i64,
  },
  /** Refused when `res` is 0; otherwise the battle report follows. */
  31204: { res: i8, msg: text, damage: i64, get_boss_score: i64 },
  31205: {
    snatch_list: [{
      id: i64,
      vip_lev: i8,
      name: text,
      boss_score: i64,
      snatch_score: i64,
      nth: i32,
      realm_lev: i16,
      fc: u32,
      guild_name: text,
      pos_list: [place],
      hero_list: [lineupHero],
    }],
    self_nth: i32,
    self_boss_score: i64,
    self_snatch_score: i64,
  },
  31206: { res: i8, msg: text, get_snatch_score: i64 },
  31207: { world_lv: i16, /** The boss. */ unit_id: i32, self_guild_nth: i32 },
  31208: { self_nth: i32 },
  /** Somebody has just tried to snatch score. */
  31209: snatch,
  31210: { list: [snatch] },
  31211: { list: [{ name: text, damage: i64 }] },
  /** Somebody has just attacked the boss. */
  31212: { name: text, damage: i64 },
  31213: {
    log_list: [{
      month: i8,
      day: i8,
      day_log_list: [{
        /** The player's snatch: 1 succeeded, 2 failed; a snatch against the player: 3 succeeded, 4 failed. */
        log_type: i8,
        /** The other player. */
        name: text,
        vip: i16,
        score: i64,
        /** In seconds. */
        time: i32,
      }],
    }],
  },
};
