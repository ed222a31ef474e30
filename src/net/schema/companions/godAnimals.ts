/** God animals. */
import { i16, i32, i8, text, u8 } from '../kinds.ts';
import { result } from '../shapes.ts';

export const requests = {
  /** Which animal is deployed where. */
  31301: {},
  /** The handbook. */
  31302: {},
  /** Raises the level of an animal. */
  31303: { id: i32 },
  /** Raises its star. */
  31304: { id: i32 },
  /** Breaks animals down into materials. */
  31305: { list: [{ id: i32 }] },
  /** Takes an animal back to its beginnings. */
  31306: { id: i32 },
  /** Deploys an animal. */
  31307: { id: i32, pos: i32 },
  /** Activates an entry of the handbook. */
  31308: { id: i32 },
  /** Withdraws a deployed animal. */
  31309: { id: i32 },
  /** The state of the draw. */
  31401: {},
  /** Draws once or ten times. */
  31402: { type: u8, times: u8 },
};

export const answers = {
  31301: { list: [{ id: i32, pos: i32 }] },
  31302: {
    handbook_list: [{
      handbood_id: i32,
      /** 0 incomplete, 1 ready to be activated, otherwise activated. */
      status: i8,
      /** The two animals of the entry, each once the player has collected it. */
      god_animal_1: i32,
      god_animal_2: i32,
    }],
  },
  31303: { res: i8, msg: text, id: i32 },
  31304: { res: i8, msg: text, id: i32, /** The new star. */ lev: i16 },
  31305: result,
  31306: result,
  31307: result,
  31308: result,
  31309: result,
  31401: {
    left_free_times: i32,
    /** When the free draws come back, in seconds. */
    next_free_time: i32,
    /** Draws for gold left today. */
    left_buy_times: i32,
    /** 1: the player has the discount. */
    active: i8,
  },
  31402: { res: i8, msg: text, left_free_times: i32, next_free_time: i32, left_buy_times: i32, item_list: [{ base_id: i32 }] },
};
