/** Recruitment of heroes, magic weapons and spirit animals. */
import { i16, i32, i8, text, u8 } from '../kinds.ts';

export const requests = {
  // ---- heroes
  /** Free draws, tokens and the guarantee. */
  30401: {},
  /** Draws once or ten times, for 1 war tokens, 2 friendship, 3 famous tokens or gold, 4 recruit points. */
  30402: { type: u8, times: u8 },

  // ---- magic weapons
  30403: {},
  /** Draws so many times: 1 or 10. */
  30404: { type: u8 },
  /** Chooses the weapon that the guarantee leads to: an item, or 0 for three rows of the optional pool. */
  30405: { option: i32, ids: [{ id: i32 }] },

  // ---- spirit animals, on a wheel
  30406: {},
  /** Draws so many times: 1 or 10. */
  30407: { type: u8 },
  /** Chooses the featured cell of the wheel. */
  30408: { grid: i8 },

  // ---- the card draw: each card is a group of heroes, and one card can be taken
  30420: {},
  /** Draws a card. */
  30421: { draw_id: i16 },
  /** Puts the new card in the place of another, or throws it away (0). */
  30422: { draw_id: i16, group_id: i8 },
  /** Takes a card. */
  30423: { draw_id: i16, group_id: i8 },
};

export const answers = {
  30401: {
    /** Free draws that the player has now. */
    free_war: i32,
    free_famous: i32,
    /** Seconds until the next free ones. */
    next_war_time: i32,
    next_famous_time: i32,
    war_item_count: i32,
    famous_item_count: i32,
    /** 0 the mark of the guarantee shows. */
    flag: i8,
    /** Famous draws until the guaranteed one. */
    init_left_times: i32,
  },
  30402: {
    type: u8,
    res: i8,
    msg: text,
    /** The heroes drawn. */
    change_list: [{ base_id: i32 }],
    next_war_time: i32,
    next_famous_time: i32,
    flag: i8,
    init_left_times: i32,
  },
  30403: {
    /** When the term ends, in seconds. */
    update_time: i32,
    term_id: i32,
    /** How far the guarantee has come. */
    progress: i32,
    max_progress: i32,
    /** The weapon it leads to; 0 the three in `ids`, or none chosen. */
    option: i32,
    left_times: i32,
    /** Rows of the optional pool. */
    ids: [{ id: i32 }],
  },
  30404: { res: i8, msg: text, left_times: i32, progress: i32, max_progress: i32 },
  30405: { res: i8, msg: text, option: i32, ids: [{ id: i32 }] },
  30406: {
    /** When the wheel changes, in seconds. */
    update_time: i32,
    /** The featured cell, 0 none. */
    grid: i8,
    /** 1000 fills the ring. */
    lucky_val: i32,
  },
  30407: { res: i8, msg: text, /** The cells won. */ grid_list: [{ grid: i8 }], lucky_val: i32 },
  30408: { res: i8, msg: text, grid: i8 },
  30420: {
    draw_list: [{
      draw_id: i16,
      /** When the draw ends, in seconds; 0 it ends at `close_time`. */
      refresh_time: i32,
      close_time: i32,
      /** 1 a card was taken. */
      status: i8,
      /** 1 the gift of the draw was bought. */
      buy_status: i8,
      /** Draws left. */
      count: i32,
      /** The cards; 0 is a new one that waits for its place. */
      group_list: [{ group_id: i8, ids: [{ base_id: i32 }] }],
    }],
  },
  30421: { res: i8, msg: text, draw_id: i16, count: i32, group_id: i8, ids: [{ base_id: i32 }] },
  30422: { res: i8, msg: text, draw_id: i16, group_id: i8 },
  30423: { res: i8, msg: text, draw_id: i16, group_id: i8 },
};
