/**
 * The warlords contest, a knock-out tournament on which the others bet: 14240 to 14254 on one server, 14270 to 14294 across
 * servers. Up to 14283 the latter are the former plus 30, and say what zone a player is from.
 */
import { i16, i32, i64, i8, text, u32 } from '../kinds.ts';
import { lineupHero, look, place, result } from '../shapes.ts';

/** How far the contest is; times in seconds. */
const warlordsState = {
  /** 0 none, 1 running, 2 over, 3 announced; across servers 3 is the time for support, 4 the wait for Saturday. */
  status: i8,
  /** When the waiting of status 3 ends. */
  end_time: i32,
  /** 1 selection, 2 last 32, 3 last 16, 4 last 8, 5 last 4, 6 final. */
  stage: i8,
  /** The round of the selection. */
  trial_loop: i32,
  /** 1 preparation, 2 fight. */
  battle_status: i8,
  /** The bout of the match, 1 to 3. Bets are taken while the first is prepared. */
  battle_loop: i32,
  battle_status_end_time: i32,
};

const contestant = {
  name: text,
  lev: i16,
  fc: u32,
  result: i8,
  /** Bouts won in this match. */
  win: i32,
  looks: [look],
  pos_list: [place],
  hero_list: [lineupHero],
};

/** One side of a match. */
const warlord = { role_id: i64, ...contestant };

/** One side of a match across servers. */
const crossWarlord = { role_id: i64, zone_id: i32, ...contestant };

/** Where in the bracket an entry stands: one entry for every stage that a player has reached. */
const bracketPlace = {
  /** 2 last 32, 3 last 16, 4 last 8, 5 last 4, 6 final, 7 champion. */
  stage: i8,
  /** The quarter of the bracket, 1 to 4. */
  zone: i32,
  /** The part of that quarter, 1 to 4. */
  zone_s: i32,
  /** The side of a pairing among the last 32, 1 or 2. */
  group: i32,
  /** The place among the last 4 and in the final, 1 to 4. */
  c_group: i32,
  id: i64,
};

/** The bets that the player has made, each with both sides of the match. */
const bets = {
  list: [{
    id1: i64,
    zone_id1: i32,
    name1: text,
    looks1: [look],
    /** Coins bet on this side. */
    guess_coin1: i32,
    /** 1 when this side won. */
    res1: i8,
    id2: i64,
    zone_id2: i32,
    name2: text,
    looks2: [look],
    guess_coin2: i32,
    res2: i8,
    /** The player's coins before and after. */
    old_coin: i32,
    new_coin: i32,
    /** 1 when the bet was won. */
    result: i8,
    time: i32,
  }],
};

export const requests = {
  // ---- on one server
  /** How far the contest is. */
  14241: {},
  /** The player's own match. */
  14242: {},
  /** The match that takes bets. */
  14243: {},
  /** The bracket, from the last 32 on. */
  14244: {},
  /** Bets `num` coins on a player. */
  14245: { id: i64, num: i32 },
  /** The player's rank, and the best four of the last contest. */
  14246: {},
  /** Worships one of the best four, by place. */
  14247: { pos: i8 },
  /** The bouts of a player's match in a stage. */
  14248: { stage: i8, role_id: i64 },
  /** How the player did in the last contest. */
  14249: {},
  /** Rearranges the player's heroes between the bouts. */
  14253: { list: [place] },
  /** The player's bets. */
  14254: {},

  // ---- across servers
  14271: {},
  14272: {},
  14273: {},
  14274: {},
  14275: { id: i64, num: i32 },
  14276: {},
  14277: { pos: i8 },
  14278: { stage: i8, role_id: i64 },
  14279: {},
  14281: {},
  14283: { list: [place] },
  /** The three lists in which players give their support: one of players, two of zones. */
  14285: {},
  14286: {},
  14287: {},
  /** The ranking. */
  14288: {},
  /** Supports a player, or a zone of the second and of the third list. */
  14289: { role_id: i64 },
  14290: { zone_aid: i32 },
  14291: { zone_aid: i32 },
  /** Plays the record of a fight. */
  14292: { record_id: i64 },
  14293: {},
  /** The player's bets. */
  14294: {},
};

export const answers = {
  /** The contest begins. */
  14240: {},
  14241: warlordsState,
  14242: {
    /** The player's last fight, 0 without one. */
    record_id: i64,
    /** 1 when the player took part in the contest, even if out by now. */
    is_join: i8,
    list: [warlord],
  },
  14243: {
    /** The last fight of the match, 0 without one. */
    record_id: i64,
    /** Whom the player has bet on, 0 before the bet. */
    guess_tar_id: i64,
    /** The coins that the player has for bets. */
    guess_coin: i32,
    list: [warlord],
  },
  14244: {
    list: [{
      ...bracketPlace,
      name: text,
      lev: i16,
      /** 1 when this player won the match of the stage. */
      result: i8,
      /** Bouts won in it. */
      win: i32,
      looks: [look],
    }],
  },
  14245: { res: i8, msg: text, id: i64, guess_coin: i32 },
  14246: {
    /** 0 without one. */
    rank: i32,
    /** The best rank ever, 0 without one. */
    max_rank: i32,
    worship: i32,
    /** 0 when the player hasn't been shown yet how the last contest went. */
    is_recent_record: i8,
    top_list: [{
      pos: i8,
      name: text,
      /** How often this one was worshipped. */
      worship: i32,
      /** 1 when the player has done so. */
      is_worship: i8,
      looks: [look],
    }],
  },
  14247: { res: i8, msg: text, pos: i8 },
  14248: {
    his_list: [{
      /** The number of the bout. */
      loop: i32,
      record_id: i64,
      role_list: [{
        role_id: i64,
        name: text,
        fc: u32,
        /** 1 for the winner. */
        result: i8,
        pos_list: [place],
        hero_list: [lineupHero],
      }],
    }],
  },
  14249: { rank: i32, /** How often the player has taken part. */ join: i32, win: i32 },
  /** The sides of the match that takes bets have changed. */
  14250: { list: [warlord] },
  /** The contest is over; these are the best four. */
  14251: { top_list: [{ pos: i8, role_id: i64, name: text, lev: i16, fc: u32, looks: [look] }] },
  /** Coins paid out to the player. */
  14252: { coin: i32 },
  14253: result,
  14254: bets,
  14270: {},
  14271: warlordsState,
  14272: { record_id: i64, is_join: i8, list: [crossWarlord] },
  14273: { record_id: i64, guess_tar_id: i64, guess_coin: i32, list: [crossWarlord] },
  14274: { list: [{ ...bracketPlace, zone_id: i32, name: text, lev: i16, result: i8, win: i32, looks: [look] }] },
  14275: { res: i8, msg: text, id: i64, guess_coin: i32 },
  14276: {
    rank: i32,
    max_rank: i32,
    worship: i32,
    is_recent_record: i8,
    top_list: [{ pos: i8, zone_id: i32, name: text, worship: i32, is_worship: i8, looks: [look] }],
  },
  14277: { res: i8, msg: text, pos: i8 },
  14278: {
    his_list: [{
      loop: i32,
      record_id: i64,
      role_list: [{ role_id: i64, zone_id: i32, name: text, fc: u32, result: i8, pos_list: [place], hero_list: [lineupHero] }],
    }],
  },
  14279: { rank: i32, join: i32, win: i32 },
  14280: { list: [crossWarlord] },
  14281: { top_list: [{ pos: i8, role_id: i64, zone_id: i32, name: text, lev: i16, fc: u32, looks: [look] }] },
  14282: { coin: i32 },
  14283: result,
  /** `has_vote` and `is_vote`: 1 when the player has given the support of this list, and to whom; `vote`: support received. */
  14285: { has_vote: i8, list: [{ role_id: i64, is_vote: i8, vote: i32 }] },
  14286: { has_vote: i8, list: [{ zone_aid: i32, is_vote: i8, vote: i32 }] },
  14287: { has_vote: i8, list: [{ zone_aid: i32, is_vote: i8, vote: i32 }] },
  14288: { list: [{ pos: i32, role_id: i64, zone_id: i32, name: text, lev: i16, fc: u32, looks: [look] }] },
  14289: { res: i8, msg: text, role_id: i64 },
  14290: { res: i8, msg: text, zone_aid: i32 },
  14291: { res: i8, msg: text, zone_aid: i32 },
  14292: result,
  14293: { list: [{ id: i64 }] },
  14294: bets,
};
